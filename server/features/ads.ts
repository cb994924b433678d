/**
 * Requests that an advertisement pays for. That one was watched is only the client's word, so what guards the
 * economy is the daily limit of its type.
 */
import { CSProtos, type RequestOf, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { splitFrame } from '../../proto/splitFrame.ts'
import { AdType } from '../../rules/AdType.ts'
import { AD_TICKET_ITEM_ID } from '../../rules/items.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Ad, Turn } from '../game/Handlers.ts'
import { rolePart } from '../game/rolePart.ts'
import type { Request } from '../net/requests.ts'
import { decodeRequest, isRequestId } from '../net/requests.ts'
import { Refusal } from '../Refusal.ts'
import { isFreeGood } from './mall.ts'

/** The requests that can be carried, each with the types that pay for it. */
const PAID_BY: { [Id in keyof RequestOf]?: Ad['type'] | AdType[] } = {
  [CSProtos.AddProductToQueue]: AdType.ProduceMaterials,
  [CSProtos.PackBuyItem]: AdType.BuildMaterials,
  [CSProtos.PackBuyItemList]: AdType.BuildMaterials,
  [CSProtos.BuildAccelerate]: [AdType.BuildAcc, AdType.BuildUpAcc],
  [CSProtos.BuildAccelerateProduct]: AdType.ProduceAcc,
  [CSProtos.UnlockAreaAccelerate]: AdType.UnlockAreaAcc,
  [CSProtos.TruckAccelerate]: AdType.TruckTransportAcc,
  [CSProtos.TrainAccelerate]: AdType.TrainTransportAcc,
  [CSProtos.PedlarRecover]: AdType.PedelarEnergy,

  // Type 0 has no daily limit, so each of these has one of its own.
  [CSProtos.GameStoreEverCap]: 0, // once for good
  [CSProtos.GameStroeTmpCap]: 0, // one extension at a time
  [CSProtos.TaskDailyReward]: 0, // once a task
  [CSProtos.CardRaffle]: 0, // a few draws a day, with pauses
  [CSProtos.MallBuy]: 0, // the good's own limit a day
  [CSProtos.SignDrawAd]: 0, // once for each signed day
  [CSProtos.StorylineCommit]: 0, // the one gift of a day

  // To these an advertisement adds nothing.
  [CSProtos.PedlarDeal]: 0,
  [CSProtos.TrainGetPrize]: 0,
  [CSProtos.TrainRefresh]: 0,

  // No window sends these.
  [CSProtos.CardAgainRaffle]: 0,
  [CSProtos.TruckAccelerateCd]: 0,
}

/** Today's views, by type. The client also counts those without a limit, to tell whether the server has heard of one. */
const adsOf = rolePart<{ views: Record<number, number> }>('ads', () => ({ views: {} }))

export const ads: Feature = {
  newDay(player) {
    adsOf(player).views = {}
    player.push(SCProtos.GameAdsUpdate, {})
  },

  playerInfo: player => ({
    adsList: [0, ...Object.values(tables.Ads).map(({ id }) => id)].map(type => ({
      type,
      count: adsOf(player).views[type] ?? 0,
    })),
  }),

  handlers: {
    GameWatchAds(turn, { type, buff }) {
      const frame = splitFrame(buff)
      if (!frame || !isRequestId(frame.id) || ![PAID_BY[frame.id]].flat().includes(type))
        throw new Refusal('notPayable')
      countView(turn, type)
      try {
        run(turn, decodeRequest(frame.id, frame.body), { type })
      } catch (error) {
        throw new Refusal('innerRefused', { id: frame.id, error })
      }
      return { type }
    },
  },
}

function countView(turn: Turn, type: Ad['type']) {
  const { views } = adsOf(turn)
  views[type] = (views[type] ?? 0) + 1
  if (type !== 0 && views[type] > tables.Ads[type].limit) throw new Refusal('adsUsedUp')
}

/** The ticket is taken first, so that one which the request brings is kept. */
function run(turn: Turn, request: Request, ad: Ad) {
  const { count, take, runPaid } = turn
  const isFree = request.id === CSProtos.MallBuy && isFreeGood(turn, request.message.id)
  if (!isFree && count(AD_TICKET_ITEM_ID) > 0) take([{ itemNo: AD_TICKET_ITEM_ID, itemNum: 1 }])
  runPaid(request, ad)
}
