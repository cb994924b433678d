/** What a card's skill does: the `type` of an entry of `CardSkill.effect`. Rates are in 1/10000. */
export enum SkillEffect {
  Output = 1,
  ExtraProducts = 2,
  /** `param2` pieces of the item `param1`. */
  ExtraItem = 3,
  ProcessingTime = 5,
  EnergyPerDeal = 6,
  Coin = 8,
  /** Points that a price rise costs less. */
  Energy = 9,
  FinishAtOnce = 11,
  Materials = 12,
  TruckTime = 13,
  TruckEvent = 14,
  Rise = 15,
  StorehouseRoom = 17,
}
