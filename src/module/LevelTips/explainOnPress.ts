/** Tells an item's name and use while a finger rests on its picture. */
import { placeBeside, type View } from '../../gui/index.ts'
import type { UI_LevelTipsDesc } from '../../ui/LevelTips/UI_LevelTipsDesc.ts'
import { mainData } from '../main/mainData.ts'

export function explainOnPress(picture: View, tip: UI_LevelTipsDesc, itemNo: number) {
  const hide = () => {
    tip.visible = false
  }
  picture.onRelease = picture.onRollOut = hide
  picture.onPress = () => {
    const item = mainData.getItemConf(itemNo)
    if (!item) return
    tip.m_txtName.text = item.name
    tip.m_txtDesc.text = item.tips
    tip.visible = true
    placeBeside(tip, picture, 'above')
  }
}
