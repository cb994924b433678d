/** The class of every <loader>: the game's pictures come through the cache, so they are still there next time. */
import { Assets, PictureAsset } from '../engine/index.ts'
import { Loader } from '../gui/index.ts'
import { ResManager } from './ResManager.ts'

export class LoaderEx extends Loader {
  protected override loadExternal(url: string) {
    if (!Assets.has(url)) return super.loadExternal(url)
    return new Promise<PictureAsset>((resolve, reject) =>
      ResManager.loadRes(url, PictureAsset, (error, picture) => (picture ? resolve(picture) : reject(error))),
    )
  }
}
