/** The enumerations and constants that nearly every feature shares. Those that the server needs too lie in `rules/`. */
export { AdType } from '../../../rules/AdType.ts'
export * from '../../../rules/items.ts'
export { ItemPackType, ItemsSource, PackSourceType } from '../../../rules/items.ts'
export { SexType } from '../../../rules/profile.ts'
export { FuncEnum } from '../../../rules/unlocking.ts'
export { AccelerateEnum } from './define/AccelerateEnum.ts'
export * from './define/items.ts'
export { JumpType } from './define/JumpType.ts'
export * from './define/paths.ts'
export { WinAutoIndex } from './define/WinAutoIndex.ts'

/** The `Global` row that names the gift code of the community group. */
export const QQ_EXCHANGE_GLOBAL_CODE = 84

/** The last step of the step tutorial. */
export const MAXGUIDESTEP = 10043

/** By tenths of the price. */
export const DiscountDesc = ['免费', '一折', '二折', '三折', '四折', '五折', '六折', '七折', '八折', '九折', '十折']
export const FULL_PRICE = 10

export const headImg = ['head01', 'head02', 'head03']

export const RED_COLOR = '#ff0000'
export const BLACK_COLOR = '#000000'
export const WHITE_COLOR = '#FFFFFF'
export const BLUE_COLOR = '#586AA5'

const COMPLAINT_HOST: string | undefined = import.meta.env.VITE_COMPLAINT_HOST
/** Without a host among the build's settings, complaints go to the server that the page came from. */
export const ComplaintUrl = `${COMPLAINT_HOST ? `http://${COMPLAINT_HOST}:8099` : ''}/api/fcm/feedback`
