/** Something loaded by path. Whoever shows or plays it holds a reference; when the last one goes, it is freed. */

/** Assets whose count has fallen to 0. They are freed at the end of the frame unless somebody takes them up again. */
export const unusedAssets = new Set<Asset>()

export abstract class Asset {
  /** When a holder last let it go, by the device's clock: a cache tells by it what is no longer wanted. */
  modify_time = Date.now()
  #refCount = 0

  /** `parts` are the assets that it is made of: it holds a reference on each. */
  constructor(
    readonly path: string,
    private readonly parts: readonly Asset[] = [],
  ) {
    for (const part of parts) part.addRef()
  }

  get refCount() {
    return this.#refCount
  }

  addRef() {
    this.#refCount++
    unusedAssets.delete(this)
    return this
  }

  decRef() {
    this.modify_time = Date.now()
    if (this.#refCount > 0) this.#refCount--
    if (this.#refCount === 0) unusedAssets.add(this)
  }

  /** Gives back what the garbage collector cannot, such as textures. */
  protected free() {}

  /** For `Assets`. */
  dispose() {
    this.free()
    for (const part of this.parts) part.decRef()
  }
}

/** A kind of asset is its class. */
export interface AssetClass<Kind extends Asset> {
  prototype: Kind
  load(path: string): Promise<Kind>
}
