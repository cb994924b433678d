/** The windows that wait to open by themselves when no dialogue shows. */
import type { WinType } from '../../../core/Define.ts'
import type { WinAutoIndex } from '../mainDefine.ts'

export interface AutoOpenEntry {
  win: WinType
  params: unknown
  sort: WinAutoIndex
}

export class AutoOpenQueue {
  private readonly entries: AutoOpenEntry[] = []

  /** Equal priorities keep their order of arrival; nothing is merged. */
  add(win: WinType, given: unknown, sort: WinAutoIndex) {
    const params = given ?? {}
    if (typeof params === 'object') Object.assign(params, { autoOpen: true })
    this.entries.push({ win, params, sort })
    this.entries.sort((a, b) => a.sort - b.sort)
  }

  has(win?: WinType) {
    return this.entries.some(entry => entry.win === (win ?? entry.win))
  }

  take() {
    return this.entries.shift()
  }
}
