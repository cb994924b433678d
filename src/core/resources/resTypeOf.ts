/** The kind of a request; `None` for what cannot be loaded on demand. */
import {
  type Asset,
  type AssetClass,
  AtlasAsset,
  PictureAsset,
  PrefabAsset,
  SkeletonAsset,
  SoundAsset,
} from '../../engine/index.ts'
import { ResType } from './ResType.ts'

export function resTypeOf(path: string, assetClass: AssetClass<Asset>) {
  if (assetClass === PictureAsset) return ResType.Texture
  if (assetClass === SkeletonAsset) return ResType.Spine
  if (assetClass === SoundAsset) return ResType.Audio
  if (assetClass === PrefabAsset) return ResType.Prefab
  if (assetClass === AtlasAsset && path.startsWith('atlas')) return ResType.Atlas
  if (assetClass === AtlasAsset && path.startsWith('anim')) return ResType.Anim
  return ResType.None
}
