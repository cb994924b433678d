/** Friends, likes and lent cards. So far a role has none. */
import type { Feature } from '../game/Feature.ts'

export const friend: Feature = {
  handlers: {
    FriendData: () => ({}),
    FreindLikeList: () => ({}),
    FreindCardList: () => ({}),
    GameLikeValue: () => ({}),
  },
}
