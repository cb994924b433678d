/** Fills the bar of the pedlars' energy; over `seconds` when it has changed. */
import type { UI_PedlarSlider } from '../../ui/Pedlar/UI_PedlarSlider.ts'
import { PedlarData } from './PedlarData.ts'

export function showEnergy(bar: UI_PedlarSlider, seconds = 0) {
  const [energy, cap] = [PedlarData.energy, PedlarData.getSuperriorLimitEnergy()]
  bar.max = cap
  bar.m_txtValue.text = `${energy}/${cap}`
  if (seconds > 0) bar.moveTowards(energy, seconds)
  else bar.value = energy
}
