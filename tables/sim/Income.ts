/** How a steady player turns goods into coins: with pedlars, trucks and trains, or only by sales from the storehouse. */
export type Income = 'trade' | 'sales'
