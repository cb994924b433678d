/** For news that must not be lost with a connection: it stays stored, and is pushed again, until it has been heard. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'

export interface News {
  /** On the connection that the player has, or had last. */
  isPushed: boolean
}

/**
 * For `afterRequest`: whoever asks something else on the same connection has got what was pushed there. After a new one,
 * `teller` is the request that pushes it again.
 */
export function isHeard(news: News, requestId: number, teller: number) {
  const wasPushed = news.isPushed
  news.isPushed = requestId === teller
  return wasPushed && requestId !== CSProtos.PlayerInfo
}
