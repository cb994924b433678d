/**
 * The file that holds every table once more, so that one request brings them all: a line with the table's own path, then
 * one with its JSON. A phone reads two megabytes of JSON for a while, so each table waits until it is asked for.
 */
export const TABLE_BUNDLE = 'tables/all'
