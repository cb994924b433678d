/** Which message answers a request: its reply or, for the one request without, the push of the same name. */
import {
  CSProtos,
  ProtoIdMap,
  type PushOf,
  type ReplyOf,
  type RequestOf,
  SCProtos,
} from '../../proto/generated/ProtoDefine.ts'

export type AnswerOf<Id extends keyof RequestOf> = Id extends keyof ReplyOf
  ? ReplyOf[Id]
  : PushOf[typeof SCProtos.TruckAccelerateCd]

const ANSWER_IDS: Record<keyof RequestOf, keyof PushOf> = {
  ...ProtoIdMap,
  [CSProtos.TruckAccelerateCd]: SCProtos.TruckAccelerateCd,
}

export const isRequestId = (id: number): id is keyof RequestOf => id in ANSWER_IDS

export const answerId = (requestId: keyof RequestOf) => ANSWER_IDS[requestId]
