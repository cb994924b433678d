/** The season pass. Nothing asks the server for a season yet, so none runs. */
export const passData = {
  isOpen: () => false,
}
