import type { AreaWar } from '#/protocol/home'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import {
  BattleArmyData,
  BattleData,
  type BattleExtras,
  BattleItemData,
  BattleScene,
  BattleType,
  type Targets,
} from '@/data/battle'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { offeredUnits } from '../formation/offeredUnits'
import { marchSetup } from '../marchSetup'
import { isUndecided } from './fightAtOnce'

/** Whom the player takes on. */
export interface Opponent {
  /** As it is shown. */
  name?: string
  scene?: BattleScene
  /** A picture of the game's own, or a player's avatar address. */
  icon?: string
  avatar?: string
  /** Army ids between commas, as in `enemy_config`. Without them the server chooses the defenders. */
  enemies?: string
  /** In place of each enemy's own, for a boss. */
  power?: number
}

/** Stores the setup of a battle. False, after the tip `noUnits`, when the player has no unit for it. */
export function setUp(
  type: BattleType,
  opponent: Opponent,
  extras?: BattleExtras,
  noUnits = '100272',
): boolean {
  const { UID, Name, ICONURL } = DATA.UserData
  const own = offeredUnits(type)
  // The screen for the throne also opens without units.
  if (own.length === 0 && type !== BattleType.Throne) {
    tip(noUnits)
    return false
  }
  const ownScene = extras?.levelId?.pve_level?.player_type ?? BattleScene.Land
  const { name, scene, icon, avatar, enemies, power } = opponent
  const guards = (enemies ? String(enemies).split(',') : []).map(
    id => new BattleArmyData(Number(id), null, power),
  )
  DATA.CurBattleData = new BattleData(
    type,
    new BattleItemData(UID, Name, ownScene, null, ICONURL, own),
    new BattleItemData(0, name, scene, icon, avatar, guards),
    extras,
  )
  return true
}

/** The same for the current level of an area, from the area's record. */
export function setUpArea(war: AreaWar, areaId: number, noUnits: string, name?: string): boolean {
  const { pve_level: level, pve_node: node } = war
  const opponent = {
    name: name ?? LOCAL.getText('100045', node.order, level.order),
    scene: level.enemy_type,
    icon: `UI/ko_icon_army/${node.icon}`,
    enemies: level.enemy_config,
  }
  return setUp(BattleType.PVE_OBSTACLE, opponent, { areaId, levelId: war }, noUnits)
}

/** Opens the formation screen. Both return whether it opens, so that a popup knows whether to close. */
export const battle = {
  /** A march sets out from the player's city: without one he is offered his first place on the world map. */
  start<Type extends keyof Targets>(type: Type, opponent: Opponent, target: Targets[Type]): boolean {
    if (!DATA.UserData.hasCity) {
      service('worldAreas').ShowView()
      return false
    }
    const noUnits = type === BattleType.PVP_Alliance_Assembly_Join ? '101060' : undefined
    return open(() => setUp(type, opponent, target, noUnits))
  },
  /** Not a battle: the player chooses who defends the city. */
  chooseDefence: (): boolean => open(() => setUp(BattleType.Protect_Select_solider, {})),
  startForArea: (war: AreaWar, areaId: number, name?: string): boolean =>
    open(() => setUpArea(war, areaId, '100043', name)),
  isUndecided,
}

function open(prepare: () => boolean): boolean {
  // The open screen reads the setup: it must not change under it.
  if (UI.getUIByUIData('BattleMainPanel') || !prepare()) return false
  marchSetup.ShowMarchPanel()
  return true
}
