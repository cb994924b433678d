/** The deal with one pedlar: what he wants and pays, a price rise for energy, and the way to send him off. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { placeBeside, type View } from '../../gui/index.ts'
import { peopleData } from '../../map/people/peopleData.ts'
import { UI_PedlarWin } from '../../ui/Pedlar/UI_PedlarWin.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { CardData } from '../card/CardData.ts'
import { CSTriggerPoint, GOLDUP_PATH } from '../card/cardDefine.ts'
import { launchSkills } from '../card/launchSkills.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import type { LackItemGrid } from '../common/LackItemGrid.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { AdType, EXP_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { PedlarCtrl } from './PedlarCtrl.ts'
import { PedlarData } from './PedlarData.ts'
import { PEDLAR_IMAGE_PATH, PedlarEventStatus } from './PedlarDefine.ts'
import { getPedlarTalkingConf, getPeopleConf } from './pedlarTables.ts'
import { showEnergy } from './showEnergy.ts'

/** A moving portrait shows the whole figure: the counter hides its legs. */
const PORTRAIT = { scale: 0.6, drop: 32 }
/** The page of the tip that shows only words. */
const WORDS_ONLY = 3
const [RED, WHITE] = ['#ffd0c2', '#fffdf5']

/**
 * The pedlar is not stored: the getter looks him up by params.pID each time, so every user of it
 * must cope with his being gone. Refusing and raising the price only send a request, and the
 * answer comes back through onUpdate. A granted rise goes from there to onRaised, then either
 * through the card's skill show and onSkillShown or straight to showRise, which plays the coins
 * and draws the new price.
 */
export class PedlarWin extends BaseWindow<WinType.Pedelar, UI_PedlarWin> {
  /** Once a deal has been tried, arrows point at the goods. */
  private showArrow = false
  /** A raised price waits to be shown until the card's skill show is over. */
  private awaitsShow = false
  private portrait?: SpineNode
  /**
   * Held so that the next rise, or the closing of the window, can end coins that are still in the
   * air.
   */
  private risingCoins?: SpineNode

  protected override doInitRes() {
    this.initRes(UI_PedlarWin.URL)
  }

  protected override doInit() {
    const view = UI_PedlarWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnDeal.onTap = singleTap(this, () => this.deal())
    view.m_btnRefuse.onTap = singleTap(this, () => this.refuse())
    view.m_btnGoldUp.onTap = singleTap(this, () => this.raisePrice())
    view.m_btnAD.onTap = () => UIManager.openWin(WinType.PedlarEnergyWin)
    view.m_listItem.renderItem = (index, cell) => this.showWish(cell, index)
    view.m_loaderGold.url = view.m_loaderGold2.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
    view.m_loaderExp.url = mainData.getItemSmallIcon(EXP_ITEM_ID)
    this.explainOnPress(view.m_loaderTouch, tip => this.explainEnergy(tip))
  }

  protected override doShown() {
    const { pID } = this.params
    this.showArrow = false
    this.awaitsShow = false
    PedlarData.showingId = pID
    // Comes before the sounds and the events, so that nothing is played or registered for a pedlar
    // who has already gone.
    if (!this.pedlar) return this.hide(true)
    SoundManager.stopAllEffect()
    const voice = SoundManager.getCfg(PedlarData.getPedlarSound(pID) ?? '')
    if (voice) SoundManager.playCfg(voice)
    EventManager.regEvent(EventType.PedlarUpdate, this.onUpdate, this)
    EventManager.regEvent(EventType.LaunchSkill, this.onSkillShown, this)
    // The stock decides which goods are lacking, so a change in storehouse or bag has to draw the
    // wishes again.
    for (const event of [EventType.updateStorehouseData, EventType.UpdataBagItem])
      EventManager.regEvent(event, this.refresh, this)
    this.refresh()
  }

  /** The pedlar may have been replaced by another, who has the same place. */
  protected override doRefresh() {
    // A rise that still waits for its show is dropped, or the coins could later rise for a pedlar
    // who came after.
    this.awaitsShow = false
    if (this.pedlar) this.refresh()
    else this.hide()
  }

  protected override doHide() {
    this.risingCoins?.destroy()
  }

  private get pedlar() {
    const pedlar = PedlarData.getPedlarData(this.params.pID)
    if (!pedlar) Log.log('pedlar is not exist, id is ', this.params.pID)
    return pedlar
  }

  private refresh() {
    const { pedlar, contentPane: view } = this
    if (!pedlar) return
    view.m_txt1.visible = PedlarData.getExpireCountDown(pedlar.id) > 0
    view.m_txtDesc.text = ''
    TimeManager.countdown(view.m_txtDesc, this, pedlar.expire, 1, undefined, () => this.hide())
    this.showPortrait()
    this.showTerms(pedlar)
    this.showTalk(pedlar)
    showEnergy(view.m_sliderEnergy)
    this.showCost()
  }

  private showPortrait() {
    const { m_loaderHalfPhoto } = this.contentPane
    // refresh also runs when the stock changes, so the old figure must go first or a second would
    // be laid over it. Clearing the field also serves the pedlars who have only a still picture.
    this.portrait?.destroy()
    this.portrait = undefined
    const person = PedlarData.getPedlarTalkPeople(this.params.pID) ?? 0
    this.contentPane.m_txtTitle.text = getPeopleConf(person)?.name ?? ''
    // A moving figure needs the pedlar's flag, a person other than 0 and an animation for that
    // person. If one of them is missing, the still picture is loaded instead.
    const moving = PedlarData.isSpineHalfNode(this.params.pID) && person && peopleData.getDisplayAni(person)
    m_loaderHalfPhoto.url = moving ? '' : PEDLAR_IMAGE_PATH + PedlarData.getPedlarHalfPhoto(this.params.pID)
    if (!moving) return
    this.portrait = new SpineNode(moving.res, node => node.play('animation', true))
    this.portrait.setScale(PORTRAIT.scale)
    // With a loader 400 high, y is -200 - 32 = -232.
    this.portrait.setPosition(0, -m_loaderHalfPhoto.height / 2 - PORTRAIT.drop)
    m_loaderHalfPhoto.node.addChild(this.portrait)
  }

  private showTerms({ id, exp, goldUp, itemList }: Proto.Pedlar.Pedlar) {
    const view = this.contentPane
    const { price, bonus, riseTimes, riseEnergy } = PedlarData.getDealTerms(id)
    view.m_ctrlDiscount.selectedPage = goldUp > 0 ? 'discountAfter' : 'discountBefore'
    view.m_txtGold.text = bonus > 0 ? `${formatNumber(price)}（+${formatNumber(bonus)}）` : formatNumber(price)
    view.m_txtExp.text = exp
    // Rounded to one decimal: 1.25 becomes 12.5, then 13, and is shown as x1.3, while 2 is shown
    // as x2.
    view.m_txtTimes.text = `x${Math.round(riseTimes * 10) / 10}`
    view.m_txtEnergy.setValues({ energy: riseEnergy })
    // A goldUp of 0 means that the price has not been raised yet; after a rise the button stays
    // grey and takes no touch.
    view.m_btnGoldUp.touchable = goldUp === 0
    view.m_btnGoldUp.grayed = goldUp > 0
    view.m_listItem.numItems = itemList.length
  }

  /** The button names the usual cost; the text beside it what a rise takes with the card's help. */
  private showCost() {
    const { m_btnGoldUp, m_btnAD } = this.contentPane
    const usual = setting('pedlarRiseEnergy')
    m_btnGoldUp.m_txtCount.text = `-${usual}`
    m_btnGoldUp.m_txtCount.color = PedlarData.energy < usual ? RED : WHITE
    m_btnAD.grayed = PedlarData.isEnergyFull
    m_btnAD.enabled = !PedlarData.isEnergyFull
  }

  private showTalk({ talkId, goldUp }: Proto.Pedlar.Pedlar) {
    const { m_txtTalk, m_txtMyTalk, m_headGrid } = this.contentPane
    const talk = getPedlarTalkingConf(talkId)
    if (!talk) return Log.log("can't find pedlarTalking conf, talkid is ", talkId)
    m_txtTalk.text = goldUp > 0 ? talk.talk2 : talk.talk
    m_txtMyTalk.text = talk.talk3
    m_headGrid.headId = mainData.playerInfo.icon.value
    m_headGrid.setLevelVisible(false)
  }

  private showWish(cell: LackItemGrid, index: number) {
    const wish = this.pedlar?.itemList[index]
    if (!wish) return
    const { itemNo, itemNum } = wish
    // Holding exactly the number wanted is enough: of 5 wanted, 5 held is not lacking and 4 is.
    // The callback below keeps this answer until the cell is drawn again.
    const isLacking = mainData.getMyItemCount(itemNo) < itemNum
    cell.setItem(itemNo, itemNum, false, true, mainData.getItemConf(itemNo)?.name)
    cell.visibleArrow(this.showArrow)
    cell.clickCallback = () => isLacking && this.offerToBuy(itemNo, itemNum)
    // A lacking good answers a tap with the offer to buy. Handlers left from an earlier draw, when
    // there was enough of it, are taken off so that a press doesn't open the bubble as well.
    if (isLacking) cell.onPress = cell.onRelease = cell.onRollOut = undefined
    else this.explainOnPress(cell, tip => tip.setItemNo(itemNo))
  }

  private offerToBuy(id: number, num: number) {
    UIManager.openWin(WinType.LackMaterialWin, {
      materials: [{ id, num }],
      finishCB: () => {
        // Counted when the player confirms, not when the window was opened, as the stock may have
        // changed meanwhile. Of 10 wanted with 4 held, 6 are bought; with 10 held the window just
        // closes.
        const missing = num - mainData.getMyItemCount(id)
        const close = () => UIManager.closeWin(WinType.LackMaterialWin)
        // Until the answer the stock is old, and a second tap would buy the same again.
        if (missing > 0) once(`buy ${id}`, () => BagCtrl.reqPackBuyItem(id, missing, close))
        else close()
      },
    })
  }

  private deal() {
    const { pedlar } = this
    if (!pedlar) return
    if (PedlarData.checkLackMaterials(pedlar.id)) {
      this.showArrow = true
      // Setting the same count again makes the list draw its cells anew, which is how they learn
      // of showArrow.
      this.contentPane.m_listItem.numItems = pedlar.itemList.length
      return toast(CommonText.Pedlar.item)
    }
    // The window closes without waiting for the answer, unlike after a refusal, where it stays
    // until onUpdate hears of it.
    PedlarCtrl.requestPedlarDeal(pedlar.id)
    this.hide()
  }

  private refuse() {
    if (this.pedlar) PedlarCtrl.requestPedlarRefuse(this.pedlar.id)
  }

  private raisePrice() {
    const { pedlar } = this
    if (!pedlar || pedlar.goldUp > 0) return
    // This is the cost with the card's help, not the usual one named on the button. If the usual
    // cost is 20 and riseEnergy is 15, an energy of 17 is enough to send the request.
    if (PedlarData.energy < PedlarData.getDealTerms(pedlar.id).riseEnergy) {
      UIManager.openWin(WinType.PedlarEnergyWin)
      return toast(CommonText.Pedlar.energy)
    }
    SoundManager.play('Tips', 'reward')
    PedlarCtrl.requestPedLarGoldUp(pedlar.id)
  }

  private onUpdate({ status }: { status: PedlarEventStatus }) {
    if (status === PedlarEventStatus.Deal || status === PedlarEventStatus.Refuse) this.hide()
    else if (status === PedlarEventStatus.GoldUp) this.onRaised()
    else if (status === PedlarEventStatus.Energy) {
      // Here the bar glides for a second to its new value, while refresh sets it at once.
      showEnergy(this.contentPane.m_sliderEnergy, 1)
      this.showCost()
    }
  }

  /** Only a rise that the server has granted is celebrated, first of all by the card that helped. */
  private onRaised() {
    const buildId = PedlarData.getCurPedlarBuildData()?.buildId ?? 0
    const card = CardData.getCardByBuildId(buildId)
    const skillList = CardData.getCurBuildingSkills(buildId, CSTriggerPoint.Pedlar).map(skill => skill.id)
    if (card && skillList.length > 0) {
      // Raised before the launch, so that the flag is already up whenever the LaunchSkill event
      // comes.
      this.awaitsShow = true
      launchSkills(card, skillList)
    } else this.showRise()
  }

  private onSkillShown() {
    // LaunchSkill is a general event; without the flag a show that has nothing to do with this
    // rise would set off the coins.
    if (!this.awaitsShow) return
    this.awaitsShow = false
    this.showRise()
  }

  private showRise() {
    this.risingCoins?.destroy()
    // Played once, after which the node destroys itself.
    this.risingCoins = new SpineNode(`${GOLDUP_PATH}spine`, node => node.play('animation', false, () => node.destroy()))
    this.contentPane.m_goldUpAni.node.addChild(this.risingCoins)
    this.refresh()
  }

  private explainOnPress(target: View, fill: (tip: CommonItemDesc) => void) {
    const tip = this.contentPane.m_desc
    target.onPress = () => {
      // Filled before it is placed, because its size can depend on what it says.
      fill(tip)
      tip.visible = true
      placeBeside(tip, target, 'above')
    }
    // A finger that slides off the target counts as a release; otherwise the bubble would stay
    // open.
    target.onRelease = target.onRollOut = () => {
      tip.visible = false
    }
  }

  private explainEnergy(tip: CommonItemDesc) {
    const seconds = setting('pedlarSecondsPerEnergy')
    const { count, total } = SdkManager.getAdCount(AdType.PedelarEnergy)
    tip.m_ctrlType.selectedIndex = WORDS_ONLY
    // The goods use the same bubble, so a name left from one of them has to be cleared.
    tip.m_txtName.text = ''
    // Whole minutes, rounded down: 330 seconds are given as 5.
    tip.m_txtDesc.text = CommonText.Pedlar.energyTips.format(Math.floor(seconds / 60), count, total)
  }
}
