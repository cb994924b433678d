/** Puts a skeleton into a <skeleton> of a screen, through the cache. It plays the animation that is set there. */
import { type Skeleton, SkeletonAsset } from '../../engine/index.ts'
import type { Fit, Loader, SkeletonLoader } from '../../gui/index.ts'
import { ResComp } from '../ResComp.ts'
import { ResManager } from '../ResManager.ts'

/** Another loader to copy it from, or the settings themselves. */
type Layout = Loader | SkeletonLoader | { center?: boolean; fill?: Fit }

/** A row that is reused shows what was asked for last, not what arrives last. */
const wantedPaths = new WeakMap<SkeletonLoader, string>()

export function initLoader3D(
  loader: SkeletonLoader,
  path: string,
  onLoaded?: (content: Skeleton) => void,
  layout?: Layout,
) {
  if (layout) layOut(loader, layout)
  wantedPaths.set(loader, path)
  ResManager.loadRes(path, SkeletonAsset, (_error, asset) => {
    if (!asset || loader.destroyed || wantedPaths.get(loader) !== path) return
    loader.asset = asset
    const holder = loader.node.getComponent(ResComp) ?? loader.node.addComponent(ResComp)
    holder.resetAsset(asset)
    onLoaded?.(loader.skeleton)
  })
}

function layOut(loader: SkeletonLoader, layout: Layout) {
  if ('align' in layout) {
    loader.align = layout.align
    loader.fit = layout.fit
  } else {
    if (layout.center) loader.align = [0.5, 0.5]
    loader.fit = layout.fill ?? (loader.fit === 'shrink' ? 'inside' : loader.fit)
  }
}
