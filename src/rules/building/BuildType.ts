/** What sort of building a kind or a level row is. */
export enum BuildType {
  All = 0,
  Resident = 1,
  Productive = 2,
  Functional = 3,
  Decorative = 4,
  Repairable = 5,
  Material = 6,
  FruitTree = 7,
  Unclickable = 8,
  Wonder = 9,
}
