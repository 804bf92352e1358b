import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { instantiate, type Node, type Prefab } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { LoadManager } from '@/ui'
import { addButtonSounds } from '@/ui/base'
import { padScale } from '../display/padScale'
import { askMarchTime } from './marchTime'
import { TargetCard } from './TargetCard'

/** Prefabs in "ko_prefab/world/" with a `TargetCard` on their root. A feature adds its card by adding the prefab. */
const CARDS: Partial<Record<BattleType, string>> = {
  [BattleType.PVP]: 'prefabWorldBattleMainPVP',
  [BattleType.PVP_Alliance_Assembly_Create]: 'prefabWorldBattleMainPVPAssembly',
  [BattleType.Throne]: 'prefabWorldBattleMainPVPAssembly',
  [BattleType.PVP_Alliance_Assembly_Join]: 'prefabWorldBattleMainJoinPVPAssembly',
  [BattleType.PVP_Alliance_Assistance]: 'prefabWorldBattleAllianceAssistance',
  [BattleType.WorldSite]: 'prefabWorldBattleMainSites',
  [BattleType.AIR_DROP_Intercept]: 'prefabWorldBattleAirDrop',
}
const SMALLER_ON_PAD = [BattleType.PVP, BattleType.PVP_Alliance_Assistance]
/** These show a march time, but have no card or tips box that asks for it. */
const UNTIMED = [BattleType.PVP_Alliance_Assistance, BattleType.WorldBoss]

/** Gives the card the size and the place that suit the screen. */
export function fitTargetCard(holder: Node): void {
  const isSmall = SMALLER_ON_PAD.includes(DATA.CurBattleData?.Type ?? BattleType.PVE)
  for (const card of holder.children) {
    card.scale = isSmall ? padScale() : 1
    // On a tablet all cards end above the player's first slot, so low ones stay clear of the tips in the corner.
    card.y = service('platform').isPad() ? (card.height * card.scale) / 2 : 0
  }
}

/** Loads the card of the current battle into `holder`, unless `screen` has closed by then. */
export function showTargetCard(holder: Node, screen: ComponentBase): void {
  const { Type: type = BattleType.PVE, otherData: extras = {} } = DATA.CurBattleData ?? {}
  if (UNTIMED.includes(type) && extras.targetPos) askMarchTime(screen, extras.targetPos)
  const name = CARDS[type]
  if (!name) return
  const place = (card: Node) => {
    holder.addChild(card)
    addButtonSounds(card)
    fitTargetCard(holder)
    card.getComponent(TargetCard)?.show(extras)
  }
  const show = (_: unknown, prefab: Prefab | null) => prefab && place(instantiate(prefab))
  LoadManager.loadPrefab(`ko_prefab/world/${name}`, show, screen)
}
