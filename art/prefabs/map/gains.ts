/** What was gained, rising over a building or jumping out of a tree. The game moves them. */
import { bright } from '../letters.ts'
import { holder, LEFT, label, node } from '../nodes.ts'

const amount = () => [holder('icon', 60, { x: -30 }), label('num', bright(38), { x: 4, anchor: LEFT })]

export const GAINS = {
  // One upgrade can bring both at once, so they rise at different heights.
  'prefab/buildeffect/upgradeNumEffect': () =>
    node(
      'ui',
      {},
      node('peopel', { y: 60, hidden: true }, ...amount()),
      node(
        'unlock',
        { y: 130, hidden: true },
        label('text', bright(32), { text: '解锁', x: -34 }),
        holder('icon', 64, { x: 38 }),
      ),
    ),
  'prefab/buildeffect/fruitTreeEffect': () => node('ui', {}, ...amount()),
}
