/** The registration of the tasks. */
import { feature } from '../../core/feature.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'

export const initTask = feature({ services: [taskData, taskCtrl] })
