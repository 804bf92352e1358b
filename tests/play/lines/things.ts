import type { MapPoint } from '#/protocol/worldPoints'
import { PANEL_ARGUMENTS } from '#/tests/panelArguments'
import type { Game } from '#/tests/play'
import { type Some, some } from '#/tests/some'
import { GameDefine } from '@/core/const'
import { WorldMapEntityType as Type } from '@/core/world'
import type { PanelName } from '@/ui/panels'

const { ALLIANCE_DONATE_NUM } = GameDefine.EnergyType

/**
 * Some panels close at once without a thing of the player's own: he starts a rally, which waits ten minutes, gets an
 * ally's invitation, and has donated all that he may.
 */
export function bringThings({ client, onServer, player, server }: Game): void {
  const { allianceInboxOf, cityOf, energyNow, findBoss, freeUnitsOf, gainEnergy, muster, ownAlliance } =
    onServer
  const world = onServer.worldOf(server)
  if (world.marches.of(player).length > 0) return
  const armyList = [{ pos: 1, armyId: freeUnitsOf(player)[0]!.armyId, armyNum: 1 }]
  // No neighbour is called to it, so it stays as it is.
  new onServer.Rally(
    world,
    player,
    findBoss(world, player, 1)!,
    muster(player, { armyList, heroList: [] }),
    600,
  )
  const host = ownAlliance(player).players.find(one => one !== player)!
  allianceInboxOf(player).invitation = { host, place: cityOf(player).place!, time: client.DATA.ServerTime }
  onServer.tellInvitation(player, 1)
  gainEnergy(player, -energyNow(player, ALLIANCE_DONATE_NUM).point, ALLIANCE_DONATE_NUM)
}

const LATER = Date.UTC(2030, 0) / 1000
const OWNER = { playerInfo: '{"nickname":"Dot","avatarurl":"granny"}', province: 1, aid: 9, a_tag: 'TIN' }
const BOSS = { bossId: 1, id: 1, power: 640, initPower: 1000, finishTime: 1000 * LATER }

/** The tile of the world map that each popup shows, as the server describes it. */
const TILES: { [Name in PanelName]?: Some<MapPoint> } = {
  AirDropPanel: { pointType: Type.AirDrop, ad: { item: 3, time: 0 } },
  WorldFunctionTile: { pointType: Type.Territory, b: { id: 1, bid: 1, aid: 9, st: 1 } },
  WorldUIEnemy: { pointType: Type.Monster, m: { itemId: 1, level: 0, expireTime: LATER } },
  WorldAssemblyEnemy: { pointType: Type.RALLY_BOSS, m: { itemId: 4, level: 20, expireTime: LATER } },
  WorldUIRefugeeCamp: {
    pointType: Type.RefugeeCamp,
    m: { bossId: 13, level: 12, uid: 7, expireTime: LATER },
  },
  WorldUICity: { pointType: Type.City, p: { ...OWNER, pid: 7, level: 14, power: 482_000 } },
  WorldResourcePopup: { pointType: Type.Resource, r: { ...OWNER, itemId: 53, ownerId: '7' } },
  WorldBossDetailPanel: { pointType: Type.Boss, wb: BOSS },
}

/** The tile, and the place on the screen at which its popup points. */
function tileFor({ client }: Game, name: PanelName, content: Some<MapPoint>) {
  const model = client.service('worldMapModel')
  const [x, y] = [140 + 4 * Object.keys(TILES).indexOf(name), 500]
  model.updateTileInfo(some<MapPoint>({ k: model.SelfServerId, id: 1, x, y, ...content }), true)
  return [model.getTileInfoByCoord(x, y), { x: 320, y: 600 }]
}

export function argumentsOf(game: Game, name: PanelName): [] {
  const { client, onServer, player, server } = game
  const tile = TILES[name]
  if (tile) return tileFor(game, name, tile) as never
  if (name === 'AllianceAssemlbyDetailPanel') return [client.DATA.UserData.AllianceAssemlbyDatas[0]] as never
  if (name === 'WorldUIMarchDetailInfo')
    return [String(onServer.worldOf(server).marches.of(player)[0]?.id)] as never
  return (PANEL_ARGUMENTS[name] ?? []) as []
}
