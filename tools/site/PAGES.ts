/** The pages that are compiled: the game, and the village alone for the benchmark. */
export const PAGES = ['index.html', 'preview.html']
