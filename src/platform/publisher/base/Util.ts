import { host } from '@/engine'
import { LOGE } from './log'

const QR_CODE_SCENES = [1047, 1048, 1049]
const UUID_KEY = 'LOCAL_UUID_KEY'

/** The platform writes later, so the id is remembered for those who ask meanwhile. */
let uuid = ''

export const Util = {
  isSceneQrCode: (scene: unknown): boolean => QR_CODE_SCENES.includes(Number(scene)),

  /** A version-4 UUID without hyphens. */
  createUUID(): string {
    const digits = Array.from({ length: 32 }, () => Math.floor(16 * host().random()))
    digits[12] = 4
    digits[16] = 8 + (digits[16]! % 4)
    return digits.map(digit => digit.toString(16)).join('')
  },

  /** The id by which the publisher knows this device. */
  getLocalUUID(): string {
    uuid ||= Util.getItemFromLocalStorage(UUID_KEY, '')
    if (!uuid) {
      uuid = Util.createUUID()
      Util.setItemToLocalStorage(UUID_KEY, uuid)
    }
    return uuid
  },

  getItemFromLocalStorage(key: string, usual: string): string {
    try {
      return globalThis.wx?.getStorageSync(key) || usual
    } catch {
      return usual
    }
  },

  setItemToLocalStorage(key: string, value: unknown): void {
    const fail = () => LOGE('qnwx.Util', 'setItemToLocalStorage fail')
    try {
      globalThis.wx?.setStorage({ key, data: String(value), fail })
    } catch {
      fail()
    }
  },
}
