import { device } from '@/engine'
import { AppPlatForm } from './AppPlatForm'

const IosClass = 'LumIOSHelper'
const AndroidClass = 'island/app/LumAndroidHelper'

interface Call {
  /** Selector, then its arguments. */
  ios?: readonly [selector: string, ...values: unknown[]]
  /** Method and type signature, then the arguments. */
  android?: readonly [method: string, signature: string, ...values: unknown[]]
}

/** Calls the app's method for the current system, if it has one. `otherwise` is returned when there is no answer. */
export function callNative<T = void>({ ios, android }: Call, otherwise?: T): T {
  const { native } = device()
  let answer: unknown
  if (AppPlatForm.isIos && ios) answer = native.call(IosClass, ...ios)
  else if (AppPlatForm.isAndroid && android) answer = native.call(AndroidClass, ...android)
  return (answer ?? otherwise) as T
}

export const TEXT = '()Ljava/lang/String;'
export const YES_OR_NO = '()Z'
export const NOTHING = '()V'
/** The signature of a method that takes so many texts. */
export const takesTexts = (count: number) => `(${'Ljava/lang/String;'.repeat(count)})V`
