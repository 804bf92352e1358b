import type { Toggle } from '@/engine'
import { FWSEnv } from '@/framework/errors'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'

interface DevSwitch {
  isOn(): boolean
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

/** The switches, keyed by the names of their toggles' nodes. */
export const DEV_SWITCHES: Record<string, DevSwitch> = {
  wxPay: flag(config, 'devServerWXPay'),
  battle: flag(() => FWSEnv, 'USE_NEW_BATTLE_SYSTEM'),
  drawCall: flag(config, 'devShowDrawCall'),
  hideUI: flag(config, 'hideUI'),
  hideScene: flag(config, 'hideScene'),
  hideAll: flag(config, 'hideAll'),
  resetGame: { isOn: () => false, set: () => service('resetGame').doResetGame(true) },
  hideBuild: hiding(() => UI.ShownIsland?.getAllBuildItems().map(({ node }) => node)),
  hideSoldier: hiding(() => UI.ShownIsland?.getAllArmyItems().map(({ node }) => node)),
  hideGrass: hiding(() => [UI.ShownIsland?.TileNode]),
}

/** The switches of a developer on a development server. They last until the client restarts. */
export class DevSwitchPanel extends BaseUI {
  toggles: Toggle[] = []

  override onShow(para: []): void {
    super.onShow(para)
    for (const toggle of this.toggles) toggle.isChecked = DEV_SWITCHES[toggle.node.name]!.isOn()
  }

  toggleEvent({ node, isChecked }: Toggle): void {
    DEV_SWITCHES[node.name]!.set(isChecked)
  }
}
