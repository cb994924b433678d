/** Letters are emptied once, and the settings reach the server. */
import { expect, test } from 'vitest'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { sendMail } from '../../server/features/mail.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const COINS = [{ itemNo: GOLD_ITEM_ID, itemNum: 700 }]

test('a letter is read and emptied, the rest at once, and then all are deleted', async () => {
  const { player, role } = await enterVillage({
    items: { [GOLD_ITEM_ID]: 0 },
    arrange: each => {
      sendMail(each, 2, COINS)
      sendMail(each, 3, COINS)
    },
  })
  const coins = () => role(each => each.count(GOLD_ITEM_ID))
  await player.open('MailWin')
  await player.tap('MailWin', 'listMail.[1]')
  await player.reads('奖励随信送到')
  await player.tapTwice('MailContentWin', 'btnGet')
  await player.sees('RewardTips')
  expect(await coins()).toBe(700)
  await player.open('MailWin')
  await player.tapTwice('MailWin', 'btnGet')
  await player.sees('RewardTips')
  expect(await coins()).toBe(1400)
  await player.open('MailWin')
  await player.tap('MailWin', 'btnRedDel')
  await player.tap('NotifyWin', 'sure')
  await player.reads('信箱空着')
})

test('name, sentence, villagers, switches and gift codes', async () => {
  const { player, role } = await enterVillage({
    cards: [301, 401],
    items: { [DIAMOND_ITEM_ID]: 60 },
    // The last card of this villager is gone, and yet he is on show.
    arrange: ({ role: { record } }) => {
      record.changeCount = 1
      record.photos = [999, 0, 0, 0, 0]
    },
  })
  await player.open('Options')
  await player.tap('Options', 'info.loaderStatus')
  await player.type('Options', 'info.fieldSign', 'hello 村')
  await player.tap('Options', 'info.btnSave')
  await player.reads('请输入中文、英文、数字')
  await player.type('Options', 'info.fieldSign', '种向日葵')
  await player.tap('Options', 'info.btnSave')
  await player.reads('种向日葵')

  await player.tap('Options', 'info.loaderTalent')
  await player.tap('OptionTalentWin', 'listTalent.[1]')
  await player.tap('OptionTalentWin', 'btnSave')

  await player.tap('Options', 'info.btnNameEdtion')
  await player.type('NameEdition', 'fieldName', '小满')
  await player.tapTwice('NameEdition', 'btnSure')
  await player.tap('CommonUseTipsWin', 'btnSure')
  await player.reads('修改名字成功')

  await player.tap('Options', 'btnNotify')
  await player.reads('网页收不到提醒')
  await player.tap('Options', 'notify.list.[0].btnSelect')
  await player.tap('Options', 'btnSetting')
  await player.type('Options', 'setting.fieldExchange', 'teatime')
  await player.tap('Options', 'setting.btnExchange')
  await player.sees('RewardTips')

  const { record, parts } = await role(each => structuredClone(each.role))
  expect(record).toMatchObject({ nickName: '小满', sign: '种向日葵', changeCount: 2 })
  expect(record.photos.filter(Boolean)).toHaveLength(1)
  expect(record.photos).not.toContain(999)
  expect(parts).toMatchObject({ options: { switches: { 1001: 0 } }, giftCodes: { used: ['teatime'] } })
  expect(await role(each => each.count(DIAMOND_ITEM_ID))).toBe(10)
})
