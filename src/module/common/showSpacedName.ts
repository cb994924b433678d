/** Writes a name on a plaque, one cell a character: short names spread out, long ones close up. */
import type { Component, List, TextView } from '../../gui/index.ts'

const GAP_BY_LENGTH: Record<number, number> = { 2: 20, 3: 5, 4: -15, 5: -15 }

export function showSpacedName(list: List<Component & { m_txt: TextView }>, name: string) {
  const letters = [...name]
  list.renderItem = (index, cell) => {
    cell.m_txt.text = letters[index] ?? ''
  }
  list.columnGap = GAP_BY_LENGTH[letters.length] ?? list.columnGap
  list.numItems = letters.length
}
