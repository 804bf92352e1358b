import { service } from '@/framework/service'

/** The platform's constants, and the way to it for code below. */
export const PlatformCore = {
  MobilePlatforms: { android: 'android', ios: 'ios' },
  SendDataType: {
    /** For `sendDataToServer`: brings the token for notifications. */
    ServerSync_PushToken: 'ServerSync_PushToken',
    /** For `sendDataToPlatform`: schedules a notification. */
    PFSync_AddLocalNotify: 'PFSync_AddLocalNotify',
  },
  get instance() {
    return service('platform')
  },
} as const
