/** The kinds, states, animations and directions of the people and animals on the map, and where their pictures lie. */
export enum PeopleType {
  All = 0,
  Pedlar = 1,
  Npc = 2,
  MultiStory = 3,
  Story = 4,
  StaticNpc = 5,
  Task = 6,
}

export enum PeopleState {
  normal = 0,
  speaking = 1,
  idle = 2,
  moving = 3,
  dealing = 4,
  showTip = 5,
  task = 6,
}

export enum PeopleAnimType {
  idle = 'idle',
  walk = 'walk',
  settled = 'settled',
}

/** The skeletons' names for them, crosswise: `_t` is seen from behind, and `_d` from the front. */
export enum PeopleAnimDir {
  idle_t = 'idle_d',
  idle_d = 'idle_t',
  walk_t = 'walk_ld',
  walk_d = 'walk_rt',
  settled = 'run',
}

export enum DirectionType {
  Up = 0,
  Down = 1,
  Left = 2,
  Right = 3,
}

export const PEOPLE_IMAGE_PATH = 'texture/pedlar/'
export const PEOPLE_DISPLAY_PATH = 'spine/display/'

export interface PeopleInfo {
  type: PeopleType
  /** A row of `NormalNpc` for a villager, of `Card` for one of a card set, and else of `People`. */
  confId: number
  /** Where the person is first placed. */
  tileX: number
  tileY: number
}

export interface TilePos {
  x: number
  y: number
}
