/** The asset that holds every table once more, by the table's own path, so that one request brings them all. */
export const TABLE_BUNDLE = 'tables/all'
