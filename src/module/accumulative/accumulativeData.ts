/** The gifts for accumulated payments. Nothing asks the server for its activities yet, so none runs. */
export const accumulativeData = {
  isOpenGift: () => false,
}
