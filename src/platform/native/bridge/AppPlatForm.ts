import { device } from '@/engine'

/** The system of the app that holds the game. */
export const AppPlatForm = {
  get isIos(): boolean {
    return device().native.system === 'ios'
  },
  get isAndroid(): boolean {
    return device().native.system === 'android'
  },
}
