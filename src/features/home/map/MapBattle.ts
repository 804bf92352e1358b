import type { PushOf } from '#/protocol'
import type { Id } from '#/protocol/core'
import { EventId, GameDefine, type MvcMsgs } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { LocalAssertLoader } from '@/display/assets'
import { Prefab, point, toWorld } from '@/engine'
import { X } from '@/framework/errors'
import { type Hears, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { LoadManager, UI } from '@/ui'
import type { HomeMap } from './HomeMap'

declare module '@/framework/events' {
  interface EventValues {
    Auto_Collect: [harvests: readonly Harvest[]]
  }
}

type Harvest = PushOf<'PUSH_AutoCollect'>['collect'][number]

const { Army, Board, Decorations } = GameDefine.MapPointType
const FIRST_BATTLE = { id: 101, defenders: [90002, 90003], attackers: [90004] }
/** Maximum number of unit models preloaded per side. */
const MOST_MODELS = 5
const BATTLEFIELD = 'image/battle_field/BattleMap_'
/** After a battle, for a player whose zoom is not known. */
const ZOOM = 1.1

/**
 * Preloads battles, hides the map during one and restores it afterwards. Also repairs invalid floor tiles and shows
 * automatic harvests.
 */
export class MapBattle {
  static readonly hears: Hears = hearing<HomeMap>({
    [EventId.Auto_Collect]: 'AutoCollect',
    [EventId.DoPreloadFightStaffs]: 'preloadFightStaffs',
  })

  /** The repair of invalid data runs only once per client run. */
  private static ErrorDataAutoFixed = false

  fixGroundsOnce(): void {
    if (MapBattle.ErrorDataAutoFixed) return
    MapBattle.ErrorDataAutoFixed = true
    this.AutoFixErrorGrounds()
  }

  /** Floor tiles lie under decorations and units only. Any other goes back into the box. */
  AutoFixErrorGrounds(): void {
    const { Buildings, HomeItemPoints } = DATA.UserData
    const buildingIds = Buildings.filter(({ Data, Pos }) => {
      const above = Data.type === Board && HomeItemPoints.get(Pos)?.itemType
      return above && above !== Decorations && above !== Army
    }).map(({ Id }) => Id)
    X.log('AutoFixErrorGrounds', buildingIds)
    if (buildingIds.length > 0) NET.send(RequestId.ErrorBuilds_In_Box, { buildingIds })
  }

  /** Flies the automatically harvested rewards to the collector. */
  AutoCollect(this: HomeMap, list: readonly Harvest[]): void {
    for (const { collectorid, buildingid, reward } of list) {
      const collector = this.getBuildingItemById(collectorid)
      const source = this.getBuildingItemById(buildingid)
      if (!collector || !source) continue
      collector.ClllectEffect()
      const from = toWorld(source.node, point())
      service('resFly').FlyFromPos(from, reward, { target: collector.CollectIcon, layer: this.resFlyNode })
    }
  }

  // ── during a battle ──

  onFMessage_NBattle_Enter(this: HomeMap): boolean {
    this.node.opacity = 0
    return true
  }

  onFMessage_NBattle_Leave(this: HomeMap): boolean {
    const { HomeScale } = DATA.UserData
    this.node.opacity = 255
    if (this.camera) this.camera.zoomRatio = HomeScale > 0 ? HomeScale : ZOOM
    this.placeAnew()
    this.updateUnlockAreaAfterBattle()
    SOUND.playBg(SoundPath.CITY_BG)
    return true
  }

  // ── before a battle ──

  /** Preloads the battle's assets if this area is the next one to fight for. */
  preloadFightStaffs(areaId: Id): void {
    const { UserData } = DATA
    const battle = UserData.GetTilePveData(areaId)
    if (!battle || String(UserData.currentCanOpenAreaId) !== String(areaId)) return
    const own = UserData.Armys.filter(army => army.CanBattle).map(army => army.ArmyId)
    if (sameId(battle.pveId, FIRST_BATTLE.id)) {
      loadModels(FIRST_BATTLE.defenders, 'model_up')
      loadModels(FIRST_BATTLE.attackers, 'model_down')
    } else {
      const enemies = String(battle.pve_level?.enemy_config ?? '').split(',')
      loadBattlefield(loadModels(enemies.map(Number), 'model_up'))
    }
    loadModels(own, 'model_down')
    loadBattlefield(0)
  }

  // ── screenshots ──

  onFMessage_DEBUG_HIDE_MAINUI({ data }: MvcMsgs.Message<'DEBUG_HIDE_MAINUI'>): boolean {
    if (UI.MainUINode?.isValid) UI.MainUINode.opacity = data ? 0 : 255
    return true
  }

  onFMessage_DEBUG_HIDE_SCENE(this: HomeMap, { data }: MvcMsgs.Message<'DEBUG_HIDE_SCENE'>): boolean {
    this.node.opacity = data ? 0 : 255
    return true
  }

  onFMessage_DEBUG_HIDE_ALL(this: HomeMap, { data }: MvcMsgs.Message<'DEBUG_HIDE_ALL'>): boolean {
    this.node.parent!.opacity = data ? 0 : 255
    return true
  }
}

const loadBattlefield = (terrain: number | string) =>
  LoadManager.loadResource('preload', `${BATTLEFIELD}${terrain}`, null)

/** Preloads the units' models, and returns the terrain type of the last one. */
function loadModels(armyIds: readonly number[], side: 'model_up' | 'model_down'): number {
  let terrain = 0
  for (const id of armyIds.slice(0, MOST_MODELS)) {
    const army = TABLE.getTableDataById('army', id)
    const model = army && TABLE.getTableDataById('model', army.model_id)
    if (model) new LocalAssertLoader(`ko_prefab/army/${model[side]}`, Prefab).begin()
    terrain = TABLE.getTableDataById('army_class', army?.type ?? '')?.type ?? terrain
  }
  return terrain
}
