/** What achievements count, and how far a goal is. */

/** The `type` field of a `Record` row. `params` holds the product (0 for any) and the target. */
export enum AchievementGoal {
  playerLevel = 1,
  pedlarDeals = 2,
  buildings = 3,
  trainOrders = 4,
  truckOrders = 5,
  goodsMade = 6,
  areas = 7,
  houseLevel = 8,
  cardsDrawn = 9,
  cards = 10,
  coinsGained = 11,
  truckLevel = 12,
  minutesSaved = 13,
  treePickings = 14,
  friends = 15,
  roadHelp = 16,
  days = 17,
  population = 18,
  decorations = 19,
  dailyTasks = 20,
}

export enum AchievementState {
  unfinished = 1,
  finished = 2,
  rewarded = 3,
}
