/** What players change about themselves (name, signature, head, photos, the tutorial's step), and what others see of it. */

import { TUTORIAL_DONE } from '../../rules/ids.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { isPlainText, LONGEST_NAME, LONGEST_SIGN, typedLength } from '../../rules/profile.ts'
import { WordFilter } from '../../rules/WordFilter.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { Refusal } from '../Refusal.ts'
import type { RoleRecord } from '../store/Role.ts'
import { ownPeopleOf } from './card/cards.ts'
import { findVillager } from './friend/villagers.ts'
import { loverIdOf } from './love/hearts.ts'

/**
 * Each field that a player sends passes its own check before it is written to the role record, and
 * a failed check throws a `Refusal`. Name and signature share `checkedText`, which uses a word
 * filter built once, when the module loads. The view of another role reads that role's record and
 * adds the lover's name.
 */
const NAME_PRICE = setting('renamingPrice')
const forbidden = new WordFilter(Object.values(tables.SensitiveWord).map(row => row.word))

/**
 * The filter hands back a text without forbidden words unchanged, so any difference means that it
 * found one.
 */
export const isForbiddenText = (text: string) => forbidden.mask(text) !== text

export const profile: Feature = {
  handlers: {
    // The conditions test whether a field was sent, not its value, so a 0 or an empty string still
    // reaches its check. `photos` is a plain list: empty means no change.
    ChangeRoleData(player, { nickName, sign, icon, iconFrame, guideStep, photos }) {
      const { record } = player.role
      if (nickName) rename(player, nickName.value)
      if (sign) record.sign = checkedText(sign.value, sign.value.length > LONGEST_SIGN)
      if (icon) setHead(record, icon.value)
      if (iconFrame) setFrame(record, iconFrame.value)
      if (guideStep) setGuideStep(record, guideStep.value)
      if (photos.length > 0)
        setPhotos(
          player,
          photos.map(photo => photo.value),
        )
      return {}
    },

    GameRoleSimple(player, { roleId }) {
      const other = player.player(roleId)
      if (!other) throw new Refusal('nobody')
      const { nickName, icon, level, sign, photos } = other.role.record
      // Stays undefined when no villager is found for the lover's id.
      const loveName = findVillager(player, loverIdOf(player, roleId))?.nickName
      return { roleId, nickName, icon, level, sign, loveName, photos: photos.map(value => ({ value })) }
    },
  },
}

function rename({ role: { record }, take }: Player, name: string) {
  // So a request that arrives twice is paid once.
  if (name === record.nickName) throw new Refusal('sameName')
  if (name === '') throw new Refusal('characters')
  record.nickName = checkedText(name, typedLength(name) > LONGEST_NAME)
  // The first change is free, as `changeCount` is still 0 then; each later one costs `NAME_PRICE`
  // diamonds.
  if (record.changeCount > 0) take([{ itemNo: DIAMOND_ITEM_ID, itemNum: NAME_PRICE }], { orRefuse: 'diamonds' })
  record.changeCount++
}

/**
 * The caller measures the length, because names go by `typedLength` and signatures by `length`.
 */
function checkedText(text: string, isTooLong: boolean): string {
  if (isTooLong) throw new Refusal('tooLong')
  if (!isPlainText(text)) throw new Refusal('characters')
  if (isForbiddenText(text)) throw new Refusal('badWord')
  return text
}

function setHead(record: RoleRecord, icon: number) {
  const head = tables.HeadIcon[icon]
  // A head that unlocks at level 5 is refused at level 4 and allowed from 5 on.
  if (!head || head.Unlock_level > record.level) throw new Refusal('head')
  record.icon = icon
}

/** No table lists frames: the number is only carried. */
function setFrame(record: RoleRecord, iconFrame: number) {
  if (iconFrame < 0) throw new Refusal('head')
  record.iconFrame = iconFrame
}

function setGuideStep(record: RoleRecord, step: number) {
  const exists = step in tables.Guide || step === TUTORIAL_DONE
  // The step may be repeated but never goes back.
  if (!exists || step < record.guideStep) throw new Refusal('step')
  record.guideStep = step
}

function setPhotos(player: Player, people: number[]) {
  const { record } = player.role
  const own = ownPeopleOf(player)
  // 0 stands for an empty place, so it needs no owner.
  const areOwn = people.every(id => id === 0 || own.has(id))
  if (!areOwn || people.length > record.photos.length) throw new Refusal('photo')
  // The number of places stays the same: with three places, `[7]` becomes `[7, 0, 0]`, which
  // clears the other two.
  record.photos = record.photos.map((_, place) => people[place] ?? 0)
}
