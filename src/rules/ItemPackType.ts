/** Where an item is kept: the `pack_type` of its row. */
export enum ItemPackType {
  Bag = 1,
  Storehouse = 2,
}
