/*
 * Opens the popups of the world map. Most entries describe a tile, write it into the map's model,
 * read it back and pass it on with an anchor point, since the popups take the stored tile and not
 * the raw record. Some also change the user's data, marches or favourites first, and those changes
 * outlast the sample.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { monsterId } from '#/content/tables/world/groups'
import type { MapPoint } from '#/protocol/worldPoints'
import { serverMarch } from '#/tests/serverMarch'
import { MarchState, MarchType, WorldMapEntityType as Type } from '@/core/world'
import { DATA } from '@/data'
import { point, screen } from '@/engine'
import { MARCHES } from '@/features/world/marches/Marches'
import { WMM } from '@/features/world/model/WorldMapModel'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'

/**
 * Default place for the tiles; each new one written here takes over the same coordinates.
 */
const PLACE = { x: 140, y: 500 }
const playerInfo = JSON.stringify({ nickname: 'Aunt Dot', avatarurl: 'granny', gender: 2 })
const DOT = { playerInfo, province: 1, aid: 9, a_tag: 'TIN', a_name: 'Tin Hearts' }

/** A popup's arguments for a tile a little below the middle of the screen. */
function tile(pointType: Type, content: Partial<MapPoint>) {
  // Coordinates in content win over PLACE, which is how the player's own city lands at its real
  // position.
  const { x, y } = { ...PLACE, ...content }
  // Written first, because the lookup below finds the tile by these coordinates.
  WMM.updateTileInfo({ k: WMM.SelfServerId, id: 1, x, y, pointType, ...content }, true)
  // A fixed pair, so callers can spread it into OpenUI or take only the tile with [0].
  return [
    WMM.getTileInfoByCoord(x, y)!,
    point(screen.visible.width / 2, screen.visible.height / 2 - 100),
  ] as const
}

/**
 * The pid is the player's own uid, so this city counts as the player's unless changed afterwards.
 */
const city = (more: Partial<MapPoint> = {}) =>
  tile(Type.City, { p: { ...DOT, pid: Number(DATA.UserData.UID), level: 14, power: 482_000 }, ...more })
/**
 * The owner decides the case: '0' for a free mine, '7' for an enemy's, the player's StrUid for
 * one's own.
 */
const mine = (ownerId: string) => tile(Type.Resource, { r: { ...DOT, itemId: 53, ownerId } })
const monster = () => tile(Type.Monster, { m: { itemId: 1, level: 0, expireTime: DATA.ServerTime + 5400 } })
/**
 * Here uid tells the player's camp from another's, as the two entries below show.
 */
const camp = (uid: number) =>
  tile(Type.RefugeeCamp, { m: { bossId: 13, level: 12, uid, expireTime: DATA.ServerTime + 3000 } })

export default {
  'My city': () => UI.OpenUI('WorldUICity', ...city(DATA.UserData.WorldCoord)),
  'A city, seen by the king': () => {
    // Taken apart instead of spread, because the tile has to be changed before the popup gets it.
    const [found, anchor] = city()
    // Makes the player king in peacetime; this stays set after the popup closes.
    Object.assign(DATA.UserData.ThroneData, { Title: 1, IsFight: 0 })
    // The city was made with the player's own pid; 7 turns it into somebody else's.
    Object.assign(found.extData, { pid: 7 })
    UI.OpenUI('WorldUICity', found, anchor)
  },
  'A monster': () => UI.OpenUI('WorldUIEnemy', ...monster()),
  'A rally boss': () =>
    UI.OpenUI(
      'WorldAssemblyEnemy',
      ...tile(Type.RALLY_BOSS, { m: { itemId: 4, level: 20, expireTime: DATA.ServerTime + 5400 } }),
    ),
  'The world boss': () => {
    // Counted in thousandths, unlike the expireTime of the other tiles, hence the factor 1000
    // around the whole sum.
    const finishTime = 1000 * (DATA.ServerTime + 900)
    // The power stands at 640 of 1000, so the boss appears already weakened.
    const wb = { bossId: 1, id: 1, power: 640, initPower: 1000, finishTime }
    UI.OpenUI('WorldBossDetailPanel', ...tile(Type.Boss, { wb }))
  },
  'An alliance’s boss': () => {
    const boss = { itemId: 7, bossId: 7, id: 1, level: 12, power: 250, initPower: 1000 }
    // Carries the player's own alliance id, which makes the boss that alliance's.
    const m = { ...boss, allianceId: Number(DATA.UserData.Alliance.Aid), expireTime: DATA.ServerTime + 3000 }
    UI.OpenUI('WorldBossDetailPanel', ...tile(Type.ALLIANCE_BOSS, { m }))
  },
  'My refugee camp': () => UI.OpenUI('WorldUIRefugeeCamp', ...camp(Number(DATA.UserData.UID))),
  'Another’s refugee camp': () => UI.OpenUI('WorldUIRefugeeCamp', ...camp(7)),
  'A crate': () => UI.OpenUI('AirDropPanel', tile(Type.AirDrop, { ad: { item: 3, time: 0 } })[0]),
  'A free mine': () => UI.OpenUI('WorldResourcePopup', ...mine('0')),
  'An enemy’s mine': () => UI.OpenUI('WorldResourcePopup', ...mine('7')),
  'My mine': () => {
    const { UID, StrUid, WorldCoord } = DATA.UserData
    // Gathering began 400 ago at speed 3, which makes 1200 of a load of 3000: a mine in mid-work.
    const load = { gatherStartTime: DATA.ServerTime - 400, armyLoad: 3000, gatherspeed: 3 }
    const own = {
      uid: Number(UID),
      marchType: MarchType.GATHER_RESOURCE,
      state: MarchState.GATHERING,
      ...load,
    }
    // The march ends at PLACE, where mine() puts its tile, and must be known before the popup
    // opens.
    MARCHES.worldMarchDataHandler({ marchInfo: serverMarch(WorldCoord, PLACE, own) })
    UI.OpenUI('WorldResourcePopup', ...mine(StrUid))
  },
  'A fight on the map': () =>
    UI.OpenUI('WorldUIBattleResult', {
      result: 1,
      reward: { resource: { coin: 12_000 }, items: [{ itemId: ITEM.rose, itemCount: 2 }] },
      dieArmy: [10003, 10003, 10003, 10002].map(dieSpecId => ({ dieSpecId })),
      pveId: monsterId(1, 3),
    }),
  'Go to a coordinate': () => UI.OpenUI('WorldUISearch'),
  'Find a monster': () => UI.OpenUI('WorldUIMonsterSearch', { type: 1 }),
  'Find a mine': () => UI.OpenUI('WorldUIMonsterSearch', { type: 2, monster_group_id: 701 }),
  Scouting: () => UI.OpenUI('WorldMapScoutPanel'),
  Minimap: () => UI.OpenUI('WorldMinimap'),
  'Add a favourite': () => UI.OpenUI('FavoriteAddPopup', monster()[0]),
  Favourites: () => {
    // One favourite of each kind, each with the fields that its kind needs.
    const saved = [
      { type: Type.AirDrop },
      { type: Type.Resource, itemId: 53 },
      { type: Type.Monster, itemId: 2, level: -1 },
      { type: Type.City, playerInfo, level: 14 },
    ]
    // Places them side by side, at x 120, 126, 132 and 138, so that no two share a coordinate.
    for (const [i, one] of saved.entries())
      NET.send(RequestId.FAVORITE_ADD, { x: 120 + 6 * i, y: 500, type: 0, param: JSON.stringify(one) })
    // Opened right after the sending, without a callback to wait for the answers.
    UI.OpenUI('FavoriteListPopup')
  },
}
