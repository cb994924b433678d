/** The registry of red points, one channel a type: features say which are on, views ask how many. */
import { EventType, type RedPointType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import type { RedPointId, RedPointsById, RedPointValue } from './redPoints/RedPointValue.ts'
import { listRedPoints } from './redPoints/RedPointValue.ts'

declare module './EventManager.ts' {
  interface EventPayloads {
    [EventType.RedPoint]: RedPointType
  }
}

interface RedPointInfo {
  /** How many ids are on; 0 or 1 for a channel that is used as one switch. */
  rp: number
  map: Map<string, boolean>
  group: Map<string, readonly RedPointId[]>
}

class RedPoints {
  private readonly channels = new Map<RedPointType, RedPointInfo>()

  init() {
    this.channels.clear()
  }

  /** Forgets the channel's ids and groups. */
  reset(type: RedPointType) {
    this.channels.delete(type)
  }

  /** Sets one id, several, or the channel as one switch. Don't mix ids and switch: the last call decides the count. */
  setRedPoint(type: RedPointType, value: RedPointValue | RedPointsById, id?: RedPointId) {
    const channel = this.channel(type)
    const points = listRedPoints(value, id ?? undefined)
    if (points.length === 1 && points[0].id === undefined) {
      channel.rp = Number(points[0].rp)
      return
    }
    for (const point of points) channel.map.set(String(point.id), point.rp)
    channel.rp = [...channel.map.values()].filter(Boolean).length
  }

  /** `setRedPoint`, and the views are told. */
  update(type: RedPointType, value: RedPointValue | RedPointsById, id?: RedPointId) {
    this.setRedPoint(type, value, id)
    EventManager.sendEvent(EventType.RedPoint, type)
  }

  /** How many are on: in the channel, of the one id, or in the group that the id names. */
  getRedPoint(type: RedPointType, id?: RedPointId, inGroup = false) {
    const channel = this.channels.get(type)
    if (!channel) return 0
    if (id === undefined || id === null) return channel.rp
    const ids = inGroup ? (this.getGroup(type, id) ?? []) : [id]
    return ids.filter(member => channel.map.get(String(member))).length
  }

  setGroup(type: RedPointType, key: RedPointId, ids: readonly RedPointId[]) {
    this.channel(type).group.set(String(key), ids)
  }

  getGroup(type: RedPointType, key: RedPointId) {
    return this.channels.get(type)?.group.get(String(key))
  }

  private channel(type: RedPointType) {
    const channel = this.channels.get(type) ?? { rp: 0, map: new Map(), group: new Map() }
    this.channels.set(type, channel)
    return channel
  }
}

export const RedPointManager = new RedPoints()
