/** The causes of an item change that the client tells apart by name. */
export enum ItemsSource {
  Train = 25,
  Truck = 26,
  TruckEvent = 29,
  HouseDressStore = 78,
}
