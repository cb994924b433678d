/** Beginnings of the paths that a new player sees first, in that order. They are baked before the page asks for them. */
export const FIRST_SEEN = [
  'tilemap/',
  'atlas/map/',
  'json/',
  'font/',
  ...['mainhouse_1', 'small', 'truckyard_ruin', 'museum', 'readingroom', 'farmland_1'].map(
    name => `atlas/build/${name}`,
  ),
  'atlas/figures/',
  'atlas/sky-and-water',
  'atlas/loading',
  'atlas/sparks',
  'prefab/',
  'atlas/ui/',
  'audio/all/',
]
