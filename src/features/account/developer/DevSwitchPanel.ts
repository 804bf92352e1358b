import type { Toggle } from '@/engine'
import { FWSEnv } from '@/framework/errors'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'

interface DevSwitch {
  /** Without it the toggle is off when the panel opens. */
  isOn?(): boolean
  set(isOn: boolean): void
}

const flag = <Key extends string>(owner: () => Record<NoInfer<Key>, boolean>, key: Key): DevSwitch => ({
  isOn: () => owner()[key],
  set: isOn => (owner()[key] = isOn),
})

/** Hides what stands on the island now. What is built later shows, though the switch stays on. */
function hiding(things: () => ({ active: boolean } | null | undefined)[] | undefined): DevSwitch {
  let isHidden = false
  return {
    isOn: () => isHidden,
    set(isOn) {
      isHidden = isOn
      for (const thing of things() ?? []) if (thing) thing.active = !isOn
    },
  }
}

const config = () => service('devConfig')
const unshown = (key: 'devShowDrawCall' | 'hideUI' | 'hideScene' | 'hideAll'): DevSwitch => ({
  set: isOn => (config()[key] = isOn),
})

/** The switches, keyed by the names of their toggles' nodes. */
export const DEV_SWITCHES: Record<string, DevSwitch> = {
  wxPay: flag(config, 'devServerWXPay'),
  battle: flag(() => FWSEnv, 'USE_NEW_BATTLE_SYSTEM'),
  drawCall: unshown('devShowDrawCall'),
  hideUI: unshown('hideUI'),
  hideScene: unshown('hideScene'),
  hideAll: unshown('hideAll'),
  resetGame: { set: () => service('resetGame').doResetGame(true) },
  hideBuild: hiding(() => UI.ShownIsland?.getAllBuildItems().map(({ node }) => node)),
  hideSoldier: hiding(() => UI.ShownIsland?.getAllArmyItems().map(({ node }) => node)),
  hideGrass: hiding(() => [UI.ShownIsland?.TileNode]),
}

/** The switches of a developer on a development server. They last until the client restarts. */
export class DevSwitchPanel extends BaseUI {
  toggles: Toggle[] = []

  override onShow(para: []): void {
    super.onShow(para)
    for (const toggle of this.toggles) toggle.isChecked = DEV_SWITCHES[toggle.node.name]!.isOn?.() ?? false
  }

  /** Most toggles don't know what the developer has set. */
  override renew(): void {}

  toggleEvent({ node, isChecked }: Toggle): void {
    DEV_SWITCHES[node.name]!.set(isChecked)
  }
}
