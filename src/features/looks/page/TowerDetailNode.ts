import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { instantiate, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui'

const { FunctionKey } = GameDefine

/** The prefabs of the tabs that load when they are first chosen. */
const HOSTED: Partial<Record<number, string>> = {
  2: 'ko_prefab/__subpack/armyLineSkinNode',
  3: 'ko_prefab/__subpack/headFrameNode',
}

/** The profile's second page: tabs for castle skins, nameplates, march skins and head frames. */
export class TowerDetailNode extends ComponentBase {
  /** One holder for the page of each tab. */
  holders!: Node[]
  armyLineTab!: Node
  headFrameTab!: Node

  override cpnEnable(): void {
    this.armyLineTab.active = DATA.UserData.FunctionOn(FunctionKey.march_skin_change)
    this.headFrameTab.active = DATA.UserData.FunctionOn(FunctionKey.headframe_change)
  }

  OnTogglePageClick(_toggle: unknown, tab: string): void {
    const [chosen, path] = [this.holders[Number(tab)]!, HOSTED[Number(tab)]]
    for (const holder of this.holders) holder.active = holder === chosen
    if (!path || chosen.children.length > 0) return
    LoadManager.loadPrefab(
      path,
      (_, page) => page && chosen.children.length === 0 && chosen.addChild(instantiate(page)),
      this,
    )
  }
}
