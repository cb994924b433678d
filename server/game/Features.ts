/** The features together: each call goes to all of them, in the order of their list. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import type { ItemRow } from '../../tables/generated/Tables.ts'
import type { Feature, ItemTaker } from './Feature.ts'
import type { Handlers, Turn } from './Handlers.ts'
import type { Happenings } from './Happenings.ts'
import type { Player, Surroundings } from './Player.ts'

type AnyHandler = (turn: Turn, request: object) => object

export class Features {
  private readonly handlers = new Map<number, AnyHandler>()

  constructor(private readonly list: Feature[]) {
    this.handlers.set(CSProtos.PlayerInfo, turn => Object.assign({}, ...list.map(each => each.playerInfo?.(turn))))
    for (const [name, handler] of list.flatMap(each => Object.entries(each.handlers ?? {}))) {
      this.handlers.set(CSProtos[name as keyof Handlers], handler as AnyHandler)
    }
  }

  handlerOf(requestId: number): AnyHandler | undefined {
    return this.handlers.get(requestId)
  }

  takerOf(item: ItemRow): ItemTaker | undefined {
    return this.list.find(each => each.takesOver?.wants(item))?.takesOver
  }

  emit<Name extends keyof Happenings>(player: Player, name: Name, happening: Happenings[Name]) {
    for (const feature of this.list) feature.on?.[name]?.(player, happening)
  }

  afterRequest(player: Player, requestId: number) {
    for (const feature of this.list) feature.afterRequest?.(player, requestId)
  }

  left(surroundings: Surroundings, roleId: number) {
    for (const feature of this.list) feature.left?.(surroundings, roleId)
  }

  /** What was due before midnight happens before the new day, so that it doesn't count for today. */
  catchUp(player: Player) {
    const { role, today, now } = player
    // Only forwards: a clock that is put back and forth must not renew the daily limits.
    if (role.day === undefined || role.day < today.number) {
      if (role.day !== undefined) this.advance(player, today.start - 1)
      role.day = today.number
      for (const feature of this.list) feature.newDay?.(player)
    }
    this.advance(player, now)
  }

  private advance(player: Player, until: number) {
    for (const feature of this.list) feature.catchUp?.(player, until)
  }
}
