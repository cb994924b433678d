/** The classes of the task window's rows. They are fetched as one file. */
export { taskDailyItem } from '../taskDailyItem.ts'
export { taskMainItem } from '../taskMainItem.ts'
