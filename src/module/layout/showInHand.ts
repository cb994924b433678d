/** Fills the layout editor for the building under the preview: its name, what can be done with it, and the warnings. */

import { buildData } from '../../map/build/buildData.ts'
import { placementFits } from '../../map/ui/layout/placementFits.ts'
import type { UI_LayoutWin } from '../../ui/Layout/UI_LayoutWin.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import type { InHand } from './LayoutRequests.ts'
import { missingCosts } from './missingCosts.ts'

export function showInHand(view: UI_LayoutWin, hand?: InHand) {
  const fits = placementFits(hand?.placement)
  view.m_hand.selectedPage = hand ? 'full' : 'empty'
  view.m_name.text = hand?.row.name ?? ''
  view.m_layout_op.visible = !!hand
  view.m_tips.visible = !fits
  view.m_ok.grayed = view.m_create.grayed = view.m_takeout.grayed = !fits
  view.m_lack_tips.visible = hand?.buildId === 0 && missingCosts(hand.row.id).some(({ plan }) => plan)
  if (hand) showButtons(view, hand)
}

function showButtons(view: UI_LayoutWin, { buildId, row }: InHand) {
  const isOnMap = !!buildData.getBuildData(buildId)
  const isStored = buildmakeData.isBuildInStore(buildId)
  view.m_ok.visible = isOnMap
  view.m_create.visible = !isOnMap && !isStored
  view.m_takeout.visible = isStored
  view.m_store.visible = isOnMap && row.is_destroy === 1 && !buildData.isBuildingBusy(buildId)
  view.m_flip.visible = buildData.getBuildingDescConf(row.building)?.is_spin === 1
}
