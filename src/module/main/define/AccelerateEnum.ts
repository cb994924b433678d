/** The jobs that can be sped up. */
export enum AccelerateEnum {
  building = 0,
  upgrade = 1,
  product = 2,
  Train = 3,
  Truck = 4,
  Area = 5,
}
