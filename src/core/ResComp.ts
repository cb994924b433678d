/** Holds one asset with a reference for as long as its node lives. */
import { type Asset, Component } from '../engine/index.ts'

export class ResComp extends Component {
  private asset?: Asset

  /** Lets go of the one before. */
  resetAsset(asset?: Asset | null) {
    this.asset?.decRef()
    this.asset = this.isValid ? asset?.addRef() : undefined
  }

  override onDestroy() {
    this.resetAsset()
  }
}
