// The battles that begin with a march. The screen closes when the request is sent; the outcome comes by mail.
import type { ArmyList } from '#/protocol/battle'
import type { Position } from '#/protocol/core'
import type { Rally } from '#/protocol/rallies'
import type { ResourcePoint, ThronePoint } from '#/protocol/worldPoints'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type BattleExtras, BattleType, type TargetInfo } from '@/data/battle'
import { sameId } from '@/data/store'
import { findService, service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { CONFIRM, tip } from '@/ui'
import { losesShield } from '@/ui/confirm/ownShield'
import { isAllied } from '@/ui/worldMap/rules'
import { closeScreen, refuse, whileOpen } from './screen'

const { MarchType, WorldMapEntityType, WorldSiteState } = GameDefine

/** The formation and the target's tile. */
interface Order extends Position {
  /**
   * Several starts spread a whole order into their request, so a field added here goes out with
   * them.
   */
  armyList: ArmyList
  armyListNew: ArmyList
  heroList: number[]
}

/** Returns whether it has sent its request. */
type Start = (order: Order, extras: BattleExtras) => boolean

/**
 * Makes a start that needs no checks. The order serves twice: whole, for its tile, and by its
 * separate lists.
 */
const march =
  (marchType: GameDefine.MarchType): Start =>
  order => {
    service('worldMarches').worldMapMarch(marchType, order, order.armyList, order.armyListNew, order.heroList)
    return closeScreen()
  }

function report(event: string, type: GameDefine.MarchType, targetType: number, { itemId }: BattleExtras) {
  service('analytics').PostAction(event, {
    level: DATA.UserData.Level,
    type,
    targetType,
    targetLevel: itemId,
  })
}

/** The formation stays editable until the player agrees. */
function ask(content: string, title: string, send: () => void, ...values: string[]): false {
  // The false tells the caller that nothing has been sent yet. A yes runs send through whileOpen,
  // so it does nothing once the screen has closed or shows another battle, and what send returns
  // is dropped.
  CONFIRM.ShowView(LOCAL.getText(content, ...values), LOCAL.getText(title), MARCH_STARTS, whileOpen(send))
  return false
}

/**
 * The target may have changed since the player chose it. Asks before he loses his shield, if the target's popup hasn't,
 * and before he attacks somebody where there was nobody to fight.
 */
function keepPeace(
  type: GameDefine.MarchType,
  isContested: boolean,
  isNewlyHeld: boolean,
  { breakAttack }: BattleExtras,
  send: () => boolean,
): boolean {
  // One question at most: a player who is asked about his shield isn't asked about the new holder
  // as well.
  if (!breakAttack && losesShield(type, isContested)) return ask('101143', '101073', send)
  return isNewlyHeld ? ask('march_now_held', '101073', send) : send()
}

/**
 * Gives undefined while there is no world map model, so each caller must manage without a tile.
 */
const tileAt = ({ x, y }: Position) => findService('worldMapModel')?.getTileInfoByCoord(x, y)

/** Monsters grow with the player, who may have gained a level since he chose this one. */
const start_PVM: Start = (order, extras) => {
  const chosen = extras.enemyInfo as TargetInfo | undefined
  // Looks the monster up again by its entity id, to compare its present power with the one that
  // the player saw.
  const power = chosen && findService('worldMapModel')?.getEnemyInfoByTileId(chosen.entityid)?.power
  const send = () => march(MarchType.ATTACK_MONSTER)(order, extras)
  // A power that can't be found, or that is unchanged, raises no question.
  if (!power || power === chosen.power) return send()
  return ask('march_monster_grown', '101073', send, GameTools.GetLargeNumberShow(power))
}

/** The server itself tells who wants to gather where an ally does. */
const isEnemy = ({ ownerId, aid }: ResourcePoint) =>
  Number(ownerId) > 0 && !sameId(ownerId, DATA.UserData.UID) && !isAllied(aid)

const start_PVR: Start = (order, extras) => {
  // Reported before the questions, so a march that the player then calls off is counted too.
  report(`MarchGatherResouce${extras.itemId}`, MarchType.GATHER_RESOURCE, WorldMapEntityType.Resource, extras)
  const mine = tileAt(order)?.extData as ResourcePoint | undefined
  const isHostile = mine !== undefined && isEnemy(mine)
  // With breakAttack set, neither question comes. Otherwise a hostile owner raises the shield
  // question if a shield would be lost, and the one about the new holder if not.
  return keepPeace(MarchType.GATHER_RESOURCE, isHostile, isHostile && !extras.breakAttack, extras, () =>
    march(MarchType.GATHER_RESOURCE)(order, extras),
  )
}

const start_WorldBoss: Start = (order, extras) => {
  report(`MarchWorldBoss${extras.bossUid}`, MarchType.ATTACK_WORLDBOSS, WorldMapEntityType.Boss, extras)
  return march(MarchType.ATTACK_WORLDBOSS)(order, extras)
}

const start_WorldSiteMarch: Start = (order, extras) => {
  const site = DATA.UserData.getWorldSitgeById(extras.siteId ?? 0)
  // The refusal leaves the formation open.
  if (!site) return refuse('battle_site_gone')
  const isFoughtFor = site.State === WorldSiteState.FIGHT
  const isOurs = isAllied(site.Owner.Aid)
  // Only a site that was ours when chosen can be newly held. If its owner's Aid is now 12 and not
  // allied, the player is asked; an Aid of 0 means that nobody holds it, and no question comes.
  const isNewlyHeld = !!extras.isOurs && !isOurs && Number(site.Owner.Aid) > 0
  return keepPeace(MarchType.WORLD_SITE, isFoughtFor, isNewlyHeld, extras, () => {
    NET.send(RequestId.MARCH_WORLD_POINT, { marchType: MarchType.WORLD_SITE, ...order })
    // Both flags were read before any question, so after a late yes the tip still tells how things
    // stood at the start.
    if (isFoughtFor) tip(isOurs ? 'alliance_reinforce_008' : 'wonder_049')
    return closeScreen()
  })
}

const start_WorldThroneMarch: Start = order => {
  NET.send(RequestId.MARCH_WORLD_POINT, { marchType: MarchType.THRONE, ...order })
  const throne = tileAt(order)?.extData as ThronePoint | undefined
  if (DATA.UserData.ThroneData.IsFight === 1 && isAllied(throne?.aid)) tip('alliance_reinforce_008')
  return closeScreen()
}

const start_AirDropMarch: Start = order => {
  NET.send(RequestId.MARCH_WORLD_POINT, { marchType: MarchType.AIR_DROP, ...order })
  // The false leaves a ConfirmPanel open, which most other starts close along with the screen.
  return closeScreen(false)
}

const start_AirDropMarchIntercept: Start = (order, { marchId }) => {
  // Only a missing id stops the start, and it does so without a tip; an id of 0 goes through.
  if (marchId === undefined) return false
  NET.send(RequestId.INTERCEPT_AIRDROP_MARCH, { marchId, marchType: MarchType.AIR_DROP_INTERCEPT, ...order })
  return closeScreen(false)
}

const start_PVP_AllianceAssembly: Start = (order, { assemblytime: time }) => {
  NET.send(RequestId.ALLIANCE_Assembly_Create, { marchType: MarchType.ALLIANCE_RALLY_BATTLE, time, ...order })
  return closeScreen()
}

const start_PVP_AllianceAssistance: Start = order => {
  NET.send(RequestId.ALLIANCE_Defend, { marchType: MarchType.ALLIANCE_REINFORCE, ...order })
  return closeScreen()
}

/**
 * The tile is taken out of the order, so the request names its rally by teamId alone.
 */
const Join_PVP_AllianceAssembly: Start = (
  { x: _x, y: _y, ...army },
  { enemyInfo, teamId = 0, marchTime },
) => {
  const rally = enemyInfo as Rally | undefined
  const join = () => {
    NET.send(RequestId.ALLIANCE_Assembly_Join, {
      marchType: MarchType.ALLIANCE_RALLY_ASSEMBLY,
      teamId,
      ...army,
    })
    return closeScreen()
  }
  // Without the rally's data there is neither room nor time to check, and the request goes
  // straight out.
  if (!rally) return join()
  const units = army.armyList.reduce((sum, { armyNum }) => sum + armyNum, 0)
  // A rally with capacity 100 and size 97 has room for 3: stacks of 2 and 1 may join, stacks of 3
  // and 2 are refused.
  if (rally.rallyCapacity - rally.rallySize < units) return refuse('assembly_armymaxinfo')
  // Both times are floored before they are compared. A start at 1000.9 and a server time of 940.2
  // leave 60, so a march of 60 is in time and one of 61 is late. An unknown marchTime never counts
  // as late.
  const isLate =
    marchTime !== undefined && Math.floor(rally.startTime) - Math.floor(DATA.ServerTime) < marchTime
  return isLate ? ask('public107', '100114', join) : join()
}

/**
 * The table is partial, so a lookup may give undefined. The entries built by march are made while
 * the module loads, which needs march defined above; ask reads the table only when it runs.
 */
export const MARCH_STARTS: Partial<Record<BattleType, Start>> = {
  [BattleType.PVM]: start_PVM,
  [BattleType.PVR]: start_PVR,
  [BattleType.PVP]: march(MarchType.ATTACK_PLAYER),
  [BattleType.AllianceBuilding]: march(MarchType.ALLIANCE_BUILDING),
  [BattleType.WorldBoss]: start_WorldBoss,
  [BattleType.AllianceBoss]: march(MarchType.ALLIANCE_BOSS),
  [BattleType.WorldSite]: start_WorldSiteMarch,
  [BattleType.Throne]: start_WorldThroneMarch,
  [BattleType.AIR_DROP]: start_AirDropMarch,
  [BattleType.AIR_DROP_Intercept]: start_AirDropMarchIntercept,
  [BattleType.PVP_Alliance_Assembly_Create]: start_PVP_AllianceAssembly,
  [BattleType.PVP_Alliance_Assistance]: start_PVP_AllianceAssistance,
  [BattleType.PVP_Alliance_Assembly_Join]: Join_PVP_AllianceAssembly,
}
