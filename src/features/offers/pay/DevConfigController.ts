/*
 * Keeps the developer's switches and passes changes on. The three `hide` setters store a value and
 * send it as a message, which the views have to act on. The draw call switch holds nothing here,
 * but reads and writes the engine's director.
 */
import { MvcMsgs } from '@/core/const'
import { GLOBAL } from '@/data'
import { director } from '@/engine'
import { UI } from '@/ui'

const { Names, send } = MvcMsgs

/** The switches of a developer on a development server, `service('devConfig')`. A game reset keeps them. */
export class DevConfigController {
  /** Purchases are granted without a payment. */
  devServerWXPay = false
  private readonly on = { ui: false, scene: false, all: false }

  isDevServer(): boolean {
    // Strictly false: while the value is unset, the server doesn't count as a development one.
    return GLOBAL.OnlineServer === false
  }

  get paysAsDeveloper(): boolean {
    // The flag alone has no effect on any other server.
    return this.isDevServer() && this.devServerWXPay
  }

  openDevSwitchPanel(): void {
    if (GLOBAL.isDevelop && this.isDevServer()) UI.OpenUI('DevSwitchPanel')
  }

  get devShowDrawCall(): boolean {
    return director.showsStatistics
  }

  set devShowDrawCall(isOn: boolean) {
    director.showsStatistics = isOn
  }

  get hideUI(): boolean {
    return this.on.ui
  }

  set hideUI(isOn: boolean) {
    send(Names.DEBUG_HIDE_MAINUI, (this.on.ui = isOn))
  }

  get hideScene(): boolean {
    return this.on.scene
  }

  set hideScene(isOn: boolean) {
    send(Names.DEBUG_HIDE_SCENE, (this.on.scene = isOn))
  }

  get hideAll(): boolean {
    return this.on.all
  }

  set hideAll(isOn: boolean) {
    send(Names.DEBUG_HIDE_ALL, (this.on.all = isOn))
  }
}
