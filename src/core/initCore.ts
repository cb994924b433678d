/** Brings the shared services up, at the start and after every logout. */
import { BridgeMgr } from './BridgeMgr.ts'
import { ConfigManager } from './ConfigManager.ts'
import { EventManager } from './EventManager.ts'
import { HttpUtil } from './HttpUtil.ts'
import { LocalData } from './LocalData.ts'
import { NetManger } from './NetManger.ts'
import { PathFinding } from './PathFinding.ts'
import { PayManager } from './PayManager.ts'
import { ProtobufManager } from './ProtobufManager.ts'
import { RedPointManager } from './RedPointManager.ts'
import { ReportsManager } from './ReportsManager.ts'
import { ResManager } from './ResManager.ts'
import { SdkManager } from './SdkManager.ts'
import { SoundManager } from './SoundManager.ts'
import { TextManager } from './TextManager.ts'
import { TimeManager } from './TimeManager.ts'
import { TimerManager } from './TimerManager.ts'
import { UIManager } from './UIManager.ts'
import { Utils } from './Utils.ts'

export const Core = {
  /** The order matters: whatever is scheduled before `TimerManager`, or listens before `EventManager`, is dropped. */
  init() {
    BridgeMgr.cleanEvent()
    LocalData.init()
    // Empty at present: the counter behind `getUniqueID` is not set back, so numbers do not repeat
    // after a logout.
    Utils.init()
    TimerManager.init()
    TimeManager.init()
    // Features register for `ReconnectLogin` and `NewDay` in their own `init`, so they have to be
    // initialised after this, and again after every logout.
    EventManager.init()
    ResManager.init()
    ConfigManager.init()
    UIManager.init()
    SoundManager.init()
    TextManager.init()
    ProtobufManager.init()
    // The `init` of `Connection` unschedules nothing itself. Heartbeat and reconnection timers of
    // the last session are gone by then because `TimerManager` has started anew above.
    NetManger.init()
    HttpUtil.init()
    PathFinding.init()
    SdkManager.init()
    ReportsManager.init()
    RedPointManager.init()
    PayManager.init()
  },
}
