/** What the device remembers, whoever plays. It never holds a password. */
export class LocalGameRecord {
  /** The server entry of the last login. */
  lastSID = ''
  lastAccount = ''
  /** In percent. */
  musicVolume = 50
  effectVolume = 100
  soundEffects = true
  soundBg = true
  /** Server seconds of the first visit, then of the last reminder to switch notifications on. */
  lastShowNotifyTime = 0
}
