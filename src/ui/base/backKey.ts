import { keys } from '@/engine'
import { findService } from '@/framework/service'

/** Whether the device has a back key, as all that runs Android does: the app, and a browser that plays the page. */
export const hasBackKey = (): boolean => keys.hasBack || (findService('platform')?.isAndroid() ?? false)
