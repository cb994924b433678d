/** Why an asset could not be loaded, in words that name it. */
export class AssetError extends Error {
  override name = 'AssetError'

  constructor(
    readonly path: string,
    reason: string,
    cause?: unknown,
  ) {
    super(`Cannot load "${path}": ${reason}`, { cause })
  }
}
