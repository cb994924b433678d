/** Beginnings of the paths that a new player sees first, in that order. They are baked before the page asks for them. */
export const FIRST_SEEN = [
  'atlas/loading',
  'prefab/loading/',
  'font/',
  'tables/',
  'tilemap/',
  'atlas/ui/Common',
  'atlas/ui/Login',
  'atlas/sparks',
  'prefab/toucheffect/',
  'audio/bgm/loginBgm',
  'atlas/ui/Main',
  // Grandfather greets whoever comes home.
  'texture/stage/day',
  'audio/all/',
  'atlas/map/',
  ...['mainhouse_1', 'small', 'truckyard_ruin', 'museum', 'readingroom', 'farmland_1'].map(
    name => `atlas/build/${name}`,
  ),
  'texture/smallitem/',
  'atlas/figures/',
  'atlas/sky-and-water',
  'prefab/',
  'atlas/ui/',
  // A window shows dozens of these at once, and each that is asked for unbaked stays blank until an oven is free.
  ...['head', 'functionicon', 'item', 'taskicon', 'skills', 'pedlar'].map(folder => `texture/${folder}/`),
  'texture/truck/land_',
  'texture/truck/truck_',
  'atlas/effects/',
]
