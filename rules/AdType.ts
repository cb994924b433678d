/** The kinds of rewarded advertisement: the keys of the `Ads` table. */
export enum AdType {
  ProduceAcc = 1,
  BuildAcc = 2,
  BuildUpAcc = 3,
  UnlockAreaAcc = 4,
  ProduceMaterials = 5,
  BuildMaterials = 6,
  Coin = 7,
  Diamond = 8,
  TruckTransportAcc = 9,
  TrainTransportAcc = 10,
  PedelarEnergy = 11,
}
