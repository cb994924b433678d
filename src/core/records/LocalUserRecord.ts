/** What the device remembers of one role. Times are server seconds; days are the numbers of the server's. */
import type { StoredRedPoint } from '../redPoints/RedPointValue.ts'

export class LocalUserRecord {
  showNotice = true
  /** Spending diamonds asks first. */
  payTip = true
  guideStep = 1
  realNameVerify = false
  birthday = ''
  /** Seconds played today, and when they were last counted. */
  totalTime = 0
  totalTimeStamp = 0
  loginCount = 0
  /** Paid in this month. */
  monthPay = 0
  lastPayTime = 0
  redPoint: StoredRedPoint[] = []
  /** The heads that the player has looked at. */
  newHead: Record<number | string, boolean> = {}
  /** The days on which the decoration, ranking and sign-in windows last opened by themselves. */
  day = 0
  rankDay = 0
  signDay = 0
  /** Any other text is a new notice. */
  lastNoticeContent = ''
  /** Gift codes that are redeemed. */
  exchangedCode: string[] = []
  timeLimitTask = { id: 0, award: 0 }
  /** The chapter whose story is still to be told. */
  untoldChapter = 0
  /** Visits to other players' houses. */
  visitRecord: { roleId: number; time: number }[] = []
}
