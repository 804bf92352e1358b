import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { instantiate, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { LoadManager } from '@/ui'
import { awaitPictures } from '@/ui/frame/awaitPictures'
import { LooksPage } from './LooksPage'

const { FunctionKey } = GameDefine

/** The prefabs of the tabs that load when they are first chosen. */
const HOSTED: Partial<Record<number, string>> = {
  2: 'ko_prefab/__subpack/armyLineSkinNode',
  3: 'ko_prefab/__subpack/headFrameNode',
}

const [CASTLES, MARCHES] = [0, 2]

/** The profile's second page: tabs for castle skins, nameplates, march skins and head frames. */
export class TowerDetailNode extends ComponentBase {
  static override readonly hears = hearing<TowerDetailNode>({
    // A card may bring a castle skin.
    MONTH_CARD_BUY_SUCCESS: 'showCastleInUse',
    TowerDetailRequestUpdate: 'requestSkins',
  })

  /** One holder for the page of each tab. */
  holders!: Node[]
  armyLineTab!: Node
  headFrameTab!: Node

  /** Runs each time the profile opens. */
  override cpnEnable(): void {
    this.armyLineTab.active = DATA.UserData.FunctionOn(FunctionKey.march_skin_change)
    this.headFrameTab.active = DATA.UserData.FunctionOn(FunctionKey.headframe_change)
    for (const tab of this.holders.keys()) this.pageOf(tab)?.begin()
  }

  /** Nothing while the tab's page has not loaded. */
  private pageOf(tab: number): LooksPage | null {
    return this.holders[tab]!.getComponentInChildren(LooksPage)
  }

  showCastleInUse(): void {
    this.pageOf(CASTLES)?.begin()
  }

  /** Patches make a castle skin together with its march skin. */
  requestSkins(): void {
    this.pageOf(CASTLES)?.requestData()
    this.pageOf(MARCHES)?.requestData()
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT(): boolean {
    this.pageOf(CASTLES)?.requestData()
    return true
  }

  OnTogglePageClick(_toggle: unknown, tab: string): void {
    const [chosen, path] = [this.holders[Number(tab)]!, HOSTED[Number(tab)]]
    for (const holder of this.holders) holder.active = holder === chosen
    if (!path || chosen.children.length > 0) return
    LoadManager.loadPrefab(
      path,
      (_, page) => {
        if (!page || chosen.children.length > 0) return
        chosen.addChild(instantiate(page))
        this.pageOf(Number(tab))?.begin()
        awaitPictures(chosen)
      },
      this,
    )
  }
}
