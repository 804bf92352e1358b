import type { MiniRuntime } from '../../mini/runtime'

/** Each call also keeps the share entry of the platform's menu shown. */
export function IsWechatPlatform(): boolean {
  try {
    globalThis.wx?.showShareMenu()
    return globalThis.wx !== undefined
  } catch {
    return false
  }
}

/** The platform's object. Elsewhere there is none, and the SDK does nothing. */
export const wechat = (): MiniRuntime | undefined => (IsWechatPlatform() ? globalThis.wx : undefined)
