/** What no table says about friends, and both sides know. */

/** Everybody's first neighbour: a village to visit and to like, but no role. */
export const ROBOT_ROLE_ID = 10000
export const LENDING_PLACES = 3
export const MOST_BORROWED_CARDS = 3
