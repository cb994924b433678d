/** The player's own state on the client. */
class PlayerModel {
  /** Whether the question before spending the premium currency is still asked in this login. */
  tips = true

  init() {
    this.tips = true
  }
}

export const mainData = new PlayerModel()
