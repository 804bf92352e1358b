import { setting } from '@/core/table'
import { DATA } from '@/data'

/** When the last video for gold ended, in server seconds. */
const LAST_VIDEO = 'MainUINewVdeoCoinBtnTime'
const REST_SETTING = 5402

/** Seconds between two videos from the main screen's button. */
export const restSeconds = (): number => setting(REST_SETTING)

export const beginRest = (): void => DATA.UserData.setLocalData(LAST_VIDEO, String(DATA.ServerTime))

export const isResting = (): boolean =>
  DATA.ServerTime - Number(DATA.UserData.getLocalData(LAST_VIDEO, '')) < restSeconds()
