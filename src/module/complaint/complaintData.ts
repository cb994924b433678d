/** The model of the complaints. It is empty: the text lives in its window until the server has it. */
export const complaintData = {
  init() {},
}
