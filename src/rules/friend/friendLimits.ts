/** The numbers that both sides keep to between friends. */
import type { Tables } from '../../../tables/generated/Tables.ts'

export function friendLimits(Global: Tables['Global'] | null | undefined) {
  const values = (id: number) => Global?.[id]?.param2 ?? []
  const [mostFriends] = values(3)
  const [collectionsADay, giftsADay] = values(94)
  return { mostFriends, collectionsADay, giftsADay, presents: values(95) }
}
