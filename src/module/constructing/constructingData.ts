/** The model of the list of building sites. It holds nothing: the records are those of buildings and areas. */
export const constructingData = {
  init() {},
}
