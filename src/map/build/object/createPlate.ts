/** The plate that stands for a building in the base view, with the letter of its kind. */
import { SpriteNode } from '../../../core/SpriteNode.ts'
import { uiCtrl } from '../../ui/uiCtrl.ts'
import { UIType } from '../../ui/uiDefine.ts'

export function createPlate(path: string, buildNo: number) {
  const plate = new SpriteNode(path)
  const label = uiCtrl.createUI(UIType.BuildBaseUI, buildNo)
  if (label) plate.addChild(label).name = 'baseui'
  return plate
}
