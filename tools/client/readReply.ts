/** What a player would make of a reply. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { ErrorCode } from '../../tables/data/messages.ts'

/** The toast of a refusal, found as the client finds it; nothing for a success or a code without a text. */
export function errorText(replyId: number, reply: object): string | undefined {
  const { errorCode, errCode } = reply as { errorCode?: number; errCode?: number }
  return ErrorCode[100 * replyId + (errorCode ?? errCode ?? 0)]?.text
}

export function countOf({ itemData, bankItemData }: Proto.Game.G2C_LoginRole, itemNo: number): number {
  return [...itemData, ...bankItemData].find(stack => stack.itemNo === itemNo)?.itemNum ?? 0
}
