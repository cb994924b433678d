/** The album: the sets of cards with their claimed levels, and the collection of all cards ever held. `CardCtrl` fills it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { type CardRank, noteInCollection, reachesSetLevel, setLevelId } from '../../../rules/card.ts'
import type { CardPartnerRow } from '../../../tables/generated/Tables.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { CardData } from '../card/CardData.ts'
import { getCardConf, getCardPartnerConf } from '../card/cardTables.ts'

/** The folder of the sets' pictures. */
export const STAMP_PIC = 'texture/stamp/'
/**
 * The levels of every set, in rising order; counts, lists and reward checks all run over these.
 */
export const LEVELS = [1, 2, 3, 4, 5]

/**
 * Joins the sets from the tables with the claims and the collection handed in by the `init`
 * methods. Claims are plain level ids that name set and level in one number, so no list per set is
 * needed.
 */
class Album {
  /**
   * Empty until `getStampListKey` or `getRedPoint` has run; `getStampList` does not fill it.
   */
  private shownSets: CardPartnerRow[] = []
  private collectId: number[] = []
  private collection: Proto.Card.CardCollection[] = []

  /**
   * Does two things: it gathers the sets marked to be shown and returns their ids as texts. The
   * ids and `getStampList` have the same order, so an index fits both.
   */
  getStampListKey() {
    this.shownSets = Object.values(getCardPartnerConf() ?? {}).filter(set => set.show === 1)
    return this.shownSets.map(set => String(set.id))
  }

  /** As `getStampListKey` last found them. */
  getStampList() {
    return this.shownSets
  }

  initCollectId(levelIds: number[]) {
    // The array is kept, not copied, and `updateCollectId` later pushes into it.
    this.collectId = levelIds
  }

  initCollection(collection: Proto.Card.CardCollection[]) {
    this.collection = collection
  }

  getCollectId() {
    return this.collectId
  }

  getCollection() {
    return this.collection
  }

  updateCollectId(levelId: number) {
    // An id already there is not added twice.
    if (!this.getIsGetRewardById(levelId)) this.collectId.push(levelId)
  }

  updateCollection(card: CardRank) {
    noteInCollection(this.collection, card)
  }

  isFirstGet(cardId: number) {
    return !this.collection.some(entry => entry.cardId === cardId)
  }

  getCollectMaxStar(cardId: number) {
    // 0 means that the card was never held, as it has no entry.
    return this.collection.find(entry => entry.cardId === cardId)?.maxStar ?? 0
  }

  getMaxLvByCardId(cardId: number) {
    // The map is rebuilt from the current cards first, so that the lookup below does not read an
    // old grouping.
    CardData.setSameCardMap(CardData.getCardList())
    // The 0 in front answers for a card with no copies; `Math.max` without arguments would give
    // minus infinity.
    return Math.max(0, ...CardData.getSameCardList(cardId).map(card => card.cardLv))
  }

  getCollectFinishCount(setId: number) {
    return LEVELS.filter(level => this.getIsGetRewardById(setLevelId(setId, level))).length
  }

  getIsGetRewardById(levelId: number) {
    return this.collectId.includes(levelId)
  }

  /** Whether a level of the set can be claimed. */
  getRedPointByFetterId(setId: number | string) {
    const set = getCardPartnerConf(Number(setId))
    return !!set && this.hasReward(set, CardData.getOwnStars())
  }

  getRedPoint() {
    const stars = CardData.getOwnStars()
    // Gathers the shown sets anew, so that this works before the album was opened, and hidden sets
    // do not count.
    this.getStampListKey()
    return this.shownSets.some(set => this.hasReward(set, stars))
  }

  updateRedPoint() {
    RedPointManager.update(RedPointType.StampAlbum, this.getRedPoint())
  }

  /** All cards of the game, held or not, the best quality first. */
  getCardIdListByQuality() {
    const cards = Object.values(getCardConf()).map(({ id, quality }) => ({
      id,
      star: this.getCollectMaxStar(id),
      lv: this.getMaxLvByCardId(id),
      quality,
    }))
    // The set drops repeats before sorting: qualities 3, 5, 3 become 5, 3, one group each. Within
    // a group the cards keep their order from the table.
    const qualities = [...new Set(cards.map(card => card.quality))].sort((a, b) => b - a)
    return qualities.map(quality => ({ quality, card: cards.filter(card => card.quality === quality) }))
  }

  /**
   * One level that is reached but not yet claimed is enough. The stars are passed in, so
   * `getRedPoint` fetches them once for all sets.
   */
  private hasReward(set: CardPartnerRow, ownStars: ReadonlyMap<number, number>) {
    return LEVELS.some(
      level => !this.getIsGetRewardById(setLevelId(set.id, level)) && reachesSetLevel(set, level, ownStars),
    )
  }
}

export const StampData = new Album()
