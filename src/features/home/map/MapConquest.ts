import type { PushOf } from '#/protocol'
import { EventId, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { GuideAreaId, GuideSecAreaId, UnLockTileOrderIds } from '@/features/tutorial'
import { FWSEnv } from '@/framework/errors'
import { EVENT, type Hears, hearing } from '@/framework/events'
import { service, serviceInUse } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { forgetLastWar, lastWar } from '../areas/fightForArea'
import { type Area, areaRow } from '../areas/places'
import { UnLockTile } from '../areas/UnLockTile'
import type { HomeMap } from './HomeMap'

declare module '@/framework/events' {
  interface EventValues {
    ShowShougeji: [areaId: number | string]
  }
}

const LAND = 1
/** The `msgType` of the push about a won area. */
const WON = 2
/** For `getMinDisDoubleItem`. */
const UNITS = 0
/** Lines of the adviser, in the table "dialog". */
const [TRY_AGAIN, JOIN] = [9, 101]
/** Seconds after a victory until the area has been opened, and until the units that join the player come there. */
const [OPENED, JOINED] = [2, 3]

/** Shows the outcome of a battle for an area. */
export class MapConquest {
  static readonly hears: Hears = hearing<HomeMap>({
    [EventId.AreaBattleComplete]: 'AreaBattleComplete',
    AreaWonUnseen: 'winArea',
  })

  /** The last push about an area that was won. */
  AreaBattleData: PushOf<'PUSH_TILE_PVE'> | null = null
  /** The advice to merge after a defeat waits until the wounded are mended. */
  private advisesOnceMended = false

  AreaBattleComplete(push: PushOf<'PUSH_TILE_PVE'>): void {
    this.AreaBattleData = push
  }

  updateUnlockAreaAfterBattle(this: HomeMap): void {
    const battle = DATA.CurBattleData
    if (battle?.Type !== BattleType.PVE_OBSTACLE) return
    DATA.CurBattleData = undefined
    this.advisesOnceMended = false
    const areaId = Number(battle.otherData?.areaId)
    // The server may have said that the area is won, while its answer with the battle never came.
    const isWonUnseen = this.AreaList.has(areaId) && this.checkAreaUnLock(areaId)
    if (battle.CurBattleWin || isWonUnseen) this.winArea(areaId)
    // A player who only left the formation needs no advice. In the tutorial the advice is the next step, unless he may
    // have won.
    else if (battle.CurBattleWin === false || (isPupil() && !serviceInUse('battle')?.isUndecided()))
      this.adviseMerging()
  }

  winArea(this: HomeMap, areaId: number) {
    const node = this.AreaList.get(areaId)
    if (node?.isValid) this.MoveMapToItemCenter(node)
    this.RestoreUnlockAreaTiles(areaId)
    // The area is still locked while further stages remain.
    if (!this.checkAreaUnLock(areaId)) return node?.getComponent(UnLockTile)?.war.burst()
    this.wonArea = areaId
    this.openArea(areaId)
    this.followAreas()
    const isGuideArea = areaId === GuideAreaId
    if (!isGuideArea && UnLockTileOrderIds.includes(areaId)) EVENT.emit(EventId.ShowShougeji, areaId)
    const opened = () => {
      this.wonArea = null
      // After a battle in a scene of its own the island has just been built.
      this.followObstacles(!FWSEnv.USE_NEW_BATTLE_SYSTEM)
      if (isGuideArea) service('tutorial').changeGuideSetp()
    }
    this.cpnScheduleOnce(this, opened, OPENED)
    this.cpnScheduleOnce(this, () => this.AutoPutUnlockAreaArmy(areaId, true), JOINED)
  }

  /** A player whose game ended between a victory and the coming of its units has them in his bag. They come now, once. */
  awaitUnitsOfLastWar(this: HomeMap): void {
    const war = lastWar()
    forgetLastWar()
    if (!war || !this.checkAreaUnLock(war.areaId)) return
    this.AreaBattleData = { msgType: WON, nowAreaWar: war }
    this.cpnScheduleOnce(this, () => this.AutoPutUnlockAreaArmy(war.areaId, true), JOINED)
  }

  /**
   * Places the defeated enemy's units, which join the player, on free cells of the area won. With `checkGuide` the
   * adviser may speak first and trigger the placement afterwards.
   */
  AutoPutUnlockAreaArmy(this: HomeMap, areaId: number, checkGuide = false): void {
    // Another area may have been won since, on another phone.
    const war = [this.AreaBattleData?.nowAreaWar, lastWar()].find(one => Number(one?.areaId) === areaId)
    const row = areaRow(areaId)
    if (!war || !row) return
    // By now the player may have claimed a quest, which brings him a new level.
    if (checkGuide && areaId === GuideSecAreaId)
      return UI.openWhenClear(() =>
        service('tutorial').say({ ...TABLE.getTableDataById('dialog', JOIN)!, areaId }),
      )
    this.AreaBattleData = null
    const units: number[] = war.pve_node.armyList.flatMap(({ armyId, armyNum }) =>
      Array(Math.min(armyNum, DATA.UserData.unitsInBag(armyId))).fill(armyId),
    )
    const free = landingOrder(row).filter(isFree)
    for (const [i, armyId] of units.slice(0, free.length).entries()) this.SendAutoPutArmy(armyId, free[i]!)
  }

  SendAutoPutArmy(this: HomeMap, armyId: number, pos: number): void {
    const { x, y } = GameTools.getMapPosByPosId(pos)
    const answered = this.awaitPosForArmy(pos, armyId)
    NET.send(RequestId.ARMY_PUT, { armyId, x, y }, ({ ok }) => {
      answered()
      if (ok) forgetLastWar()
      if (!ok || !this.isLive()) return
      SOUND.playClip(SoundPath.army_soldier)
      this.getArmyItemByPosIdx(pos)?.showMergeSucAni()
    })
  }

  /** After a defeat, suggests merging two equal units. Wounded ones can't merge, so they are mended first. */
  private adviseMerging(this: HomeMap) {
    if (isPupil()) {
      EVENT.emit(EventId.NewGuideForceCloseMainUIChat)
      service('tutorial').say(TABLE.getTableDataById('dialog', TRY_AGAIN))
    }
    if (this.showPair()) return
    tip('100199')
    const hurt = this.ArmyItems.find(({ Injured }) => Injured)
    this.advisesOnceMended = hurt !== undefined
    if (!hurt) return
    this.MoveMapToItemCenter(hurt.node)
    EVENT.emit(EventId.ShowGuideTips, hurt.node)
  }

  /** Units have been mended by the worker. */
  adviseMended(this: HomeMap): void {
    if (this.advisesOnceMended) this.showPair()
    this.advisesOnceMended = false
  }

  /** Points at two equal units that can merge, preferably the strongest. */
  private showPair(this: HomeMap): boolean {
    const units = this.ArmyItems.filter(unit => unit.mergeLevelLimit() === 0)
    const strongestFirst = units.sort((a, b) => (b.ItemData?.level ?? 0) - (a.ItemData?.level ?? 0))
    const pair = [...new Set(strongestFirst.map(({ ItemId }) => ItemId))]
      .map(id => service('itemMerge').getMinDisDoubleItem(id, UNITS))
      .find(({ length }) => length === 2)
    const [one, twin] = (pair ?? []).map(pos => this.getArmyItemByPosIdx(pos))
    if (!one || !twin) return false
    tip('100198')
    this.MoveMapToItemCenter(one.node)
    EVENT.emit(EventId.ShowGuideMoveTips, { sNode: one.node, eNode: twin.node })
    return true
  }
}

const isPupil = () => service('tutorial').GuideStep === GameDefine.GuideState.PVE

/** The area's cells from its right corner, row by row towards the upper left. */
function landingOrder({ pos_x, pos_y, len_x, len_y }: Area): number[] {
  const cells: number[] = []
  for (let row = 0; row < len_y; row++)
    for (let i = 0; i < len_x; i++)
      cells.push(GameTools.getPosIdByMapPos(pos_x + len_x - 1 - row - i, pos_y + len_y - 1 - row + i))
  return cells
}

function isFree(pos: number): boolean {
  const { HomeItemPoints, HomeObstaclePoints, MapPoints } = DATA.UserData
  return MapPoints.get(pos) === LAND && !HomeItemPoints.has(pos) && !HomeObstaclePoints.has(pos)
}
