import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { device, type NativeCalls, setTimer } from '@/engine'
import { serviceInUse } from '@/framework/service'
import type { AppNativeCallback } from '../native/bridge'
import { deployedServers, servers } from '../native/servers'
import { StandInChat } from './StandInChat'

export interface Surroundings {
  /** Where files and the list of game servers come from, without a path. */
  address: string
  /** The account that this device plays. */
  account: string
  /** As an iPhone names it: "zh-Hans-CN". */
  language: string
  copy?(text: string): void
}

type Callbacks = typeof AppNativeCallback
/** The game's answering functions are found by name, as the app of a phone finds them. */
const callbacks = () => (globalThis as unknown as { AppNativeCallback: Callbacks }).AppNativeCallback

/**
 * Plays the app that holds the game where there is none: in a browser, and in tests. It says it is a released one, for
 * iPhones. What it doesn't answer, such a phone can't do: shop, share and notifications.
 */
export class StandInApp implements NativeCalls {
  readonly system = 'ios'
  private readonly answers: Record<string, (...values: any[]) => unknown>

  constructor({ account, language, copy }: Surroundings) {
    this.answers = {
      lum_isTargetRelease: () => true,
      lum_getAppVersion: () => globalThis.Game_Version,
      lum_deviceLanguage: () => language,
      lum_getDeviceID: () =>
        void setTimer(() => callbacks().js_lumGetDeviceId('ios', account, 'localDeviceId')),
      lum_appActiveOnShow: () => device().on('show', () => callbacks().js_lumOnShowCallback()),
      lum_appActiveOnHide: () => device().on('hide', () => callbacks().js_lumOnHideCallback()),
      'lum_copyTopasteboard:': copy ?? (() => {}),
      'lum_showElva:PlayerUid:ServerId:PlayerParseId:PlayershowConversationFlag:': () =>
        serviceInUse('ui')?.ShowTips(LOCAL.getText('no_customer_service')),
    }
  }

  call(_class: string, method: string, ...values: unknown[]): unknown {
    return this.answers[method]?.(...values)
  }
}

/** Puts the game into the stand-in's hands. Call it before the game starts. */
export function installStandInApp(surroundings: Surroundings): void {
  const { address, account } = surroundings
  globalThis.Game_Version = '1.0.0'
  Object.assign(servers, deployedServers(address))
  device().native = new StandInApp(surroundings)
  const chatAddress = servers.list.replace(/^http/, 'ws') + GameDefine.ROOM_CHAT_PATH
  globalThis.chatMgr = new StandInChat(account, () => device().openSocket(chatAddress))
  device().on('show', () => (globalThis.IsShow = true))
  device().on('hide', () => (globalThis.IsShow = false))
}
