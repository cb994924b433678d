/** One set of the album: its levels are claimed here, and each brings a chapter of the story. */
import { reachesSetLevel, setLevelId } from '../../../rules/card.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_FetterWin } from '../../ui/StampAlbum/UI_FetterWin.ts'
import type { UI_fetterItem } from '../../ui/StampAlbum/UI_fetterItem.ts'
import { CardData } from '../card/CardData.ts'
import { getCardPartnerConf, getCardPartnerUpgradeConf } from '../card/cardTables.ts'
import { toast } from '../common/toast.ts'
import { StampCtrl } from './StampCtrl.ts'
import { LEVELS, STAMP_PIC, StampData } from './StampData.ts'

/**
 * Draws one set from its table rows and from the claims kept in `StampData`, with the set's id in
 * `params`. A tap on a level goes through `stateOf` to `StampCtrl`, and the window does not change
 * by itself: the accepted claim is announced by `UpdateCollectId`, which leads back to
 * `doRefresh`. The states a level can have are worked out afresh at each drawing and each tap, not
 * stored.
 */
enum LevelState {
  /**
   * The numbers go straight into `m_state.selectedIndex`, so they must keep matching the order of
   * that controller's pages.
   */
  Locked = 0,
  Ready = 1,
  Claimed = 2,
}

export class FetterWin extends BaseWindow<WinType.FetterWin, UI_FetterWin> {
  protected override doInitRes() {
    this.initRes(UI_FetterWin.URL)
  }

  protected override doInit() {
    const view = UI_FetterWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_icon.onTap = () => UIManager.openWin(WinType.FetterInfoWin, this.params)
    view.m_titleList.renderItem = (index, line) => this.showLevel(line, LEVELS[index])
    view.m_titleList.onItemTap = (_line, index) => this.claim(LEVELS[index])
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateCollectId, this.doRefresh, this)
    this.doRefresh()
    // When `comesBack` is set, both lists are left where the player had scrolled them.
    if (this.comesBack) return
    this.contentPane.m_titleList.scrollTo(0)
    this.contentPane.m_txtList.scrollTo(0)
  }

  protected override doRefresh() {
    const view = this.contentPane
    const set = getCardPartnerConf(this.params)
    if (!set) return
    const tips = set.tips.split('&')
    // One text holds all three lines, parted by `&`. With only two parts the third field is
    // emptied, so nothing stays from a set shown before.
    for (const [index, text] of [view.m_desc1, view.m_desc2, view.m_desc3].entries()) text.text = tips[index] ?? ''
    view.m_fetterName.text = set.name
    view.m_icon.url = STAMP_PIC + set.pic_big
    view.m_titleList.numItems = LEVELS.length
    const story = this.storySoFar(set.story)
    // Set at each refresh, because it holds on to the `story` of that refresh, and before
    // `numItems`, so that lines drawn by the new count find the new text.
    view.m_txtList.renderItem = (index, line) => {
      line.m_txt.text = story[index]
    }
    view.m_txtList.numItems = story.length
  }

  private stateOf(level: number) {
    const set = getCardPartnerConf(this.params)
    // Asked first: a claimed level can still meet its condition and would otherwise be offered
    // again.
    if (StampData.getIsGetRewardById(setLevelId(this.params, level))) return LevelState.Claimed
    return set && reachesSetLevel(set, level, CardData.getOwnStars()) ? LevelState.Ready : LevelState.Locked
  }

  private showLevel(line: UI_fetterItem, level: number) {
    const row = getCardPartnerUpgradeConf(setLevelId(this.params, level))
    // A level without an upgrade row shows empty texts, as does the number of a row without a
    // reward.
    line.m_titleName.text = row?.chapter ?? ''
    line.m_reward.text = row?.reward[0]?.num ?? ''
    line.m_state.selectedIndex = this.stateOf(level)
  }

  /** The beginning, and as many chapters as levels are claimed. */
  private storySoFar(beginning: string) {
    // The number of claims decides, not which levels they are: with levels 1 and 3 claimed, the
    // count is 2 and the chapters of levels 1 and 2 appear.
    const count = StampData.getCollectFinishCount(this.params)
    const chapters = LEVELS.slice(0, count).map(
      level => getCardPartnerUpgradeConf(setLevelId(this.params, level))?.story ?? '',
    )
    // The hint that more can be unlocked stands last until all five levels are claimed.
    const more = count < LEVELS.length ? [CommonText.Card.fetterUnlock] : []
    // Every line of text becomes a list item of its own: a beginning of two lines, one chapter of
    // three and the hint make six.
    return [beginning, ...chapters].flatMap(text => text.split('\n')).concat(more)
  }

  private claim(level: number) {
    // A claimed level matches neither case, so a tap on it does nothing.
    const state = this.stateOf(level)
    if (state === LevelState.Locked) toast(CommonText.Card.unlockTips)
    if (state === LevelState.Ready) once(this, () => StampCtrl.CardDrawCollection(setLevelId(this.params, level)))
  }
}
