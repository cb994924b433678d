/** The registration of the timed activities. */
import { feature } from '../../core/feature.ts'
import { activityCtrl } from './activityCtrl.ts'
import { activityData } from './activityData.ts'

export const initActivity = feature({ services: [activityData, activityCtrl] })
