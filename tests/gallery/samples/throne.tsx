/*
 * Shows the popups for world sites, the throne and the kingdom. Helpers write the state into the
 * user's data or the world map, and the entries call them before or while building the panel's
 * arguments, so the state is in place when the panel opens. The same site id ties sites, the
 * throne's tile and the garrison together, and one sample's changes remain for the next.
 */
import card from '#/assets/ko_prefab/__subpack/prefabActivityThrone'
import type { ThronePoint } from '#/protocol/worldPoints'
import { serverMarch } from '#/tests/serverMarch'
import { WorldSiteState } from '@/core/const/world'
import { WorldMapEntityType as Type } from '@/core/world'
import { DATA } from '@/data'
import { point, screen } from '@/engine'
import { THRONE } from '@/features/throne/ThroneController'
import { WMM } from '@/features/world/model/WorldMapModel'
import { ShowThroneView, ShowWorldSiteView } from '@/features/worldSites/garrison/openGarrison'
import { UI } from '@/ui'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { Holder } from '../Holder'

const SITE = { pointId: 7, x: 96, y: 576 }
/**
 * Each entry splits at the colon: 'Aunt Dot:granny' gives the nickname Aunt Dot, the picture
 * granny and, at index 0, the uid 7. The others get 8 and 9.
 */
const PEOPLE = ['Aunt Dot:granny', 'Old Iron:smith', 'Juno:star'].map((entry, i) => {
  const [nickname = '', avatarurl] = entry.split(':')
  return { uid: 7 + i, name: nickname, playerInfo: JSON.stringify({ nickname, avatarurl }) }
})
/**
 * The first of the people, with an alliance added; serves as king and as owner of sites.
 */
const DOT = { ...PEOPLE[0]!, aid: 9, a_tag: 'TIN', a_name: 'TinHearts', a_totem: 2, a_color: 0 }

const anchor = () => point(screen.visible.width / 2, screen.visible.height / 2 - 140)

/**
 * Makes DOT the king; Title is passed through, and IsFight is 0 unless the caller asks for war.
 */
function kingdom(Title: number, IsFight = 0) {
  const { ThroneData } = DATA.UserData
  const now = DATA.ServerTime
  ThroneData.PlayerInfo.update(DOT.playerInfo)
  Object.assign(ThroneData, { Title, IsFight, KingUid: DOT.uid, NextTime: now + 754, Name: 'Toyland' })
  ThroneData.Desc = 'Peace to all islands! Bring cake.'
  // Begun 700 ago with 1100 left, so the buff is well inside its span of 1800.
  ThroneData.LimitedBuff = [{ Id: 2, BeginTime: now - 700, EndTime: now + 1100 }]
}

/**
 * Puts the throne's tile on the map and reads it back by the same coordinates. It lies elsewhere
 * than SITE but carries its id, under which the garrison is stored.
 */
function building(t: ThronePoint) {
  const place = { x: 256, y: 512 }
  WMM.updateTileInfo({ k: WMM.SelfServerId, id: SITE.pointId, ...place, pointType: Type.Throne, t }, true)
  return WMM.getTileInfoByCoord(place.x, place.y) as TileEntity<Type.Throne>
}

/**
 * Stores the site and returns its id, so that a call can stand directly among a panel's arguments.
 */
function site(state: WorldSiteState, isOurs: boolean) {
  const { Alliance } = DATA.UserData
  // A player without an alliance gets the id 1, so that a site of ours has an owner to match; an
  // existing id is kept.
  Alliance.Aid ||= 1
  const owner = { ...DOT, aid: isOurs ? Alliance.Aid : DOT.aid }
  DATA.UserData.UpdateWorldSite({
    ...SITE,
    bornArea: 33,
    state,
    time: DATA.ServerTime + 421,
    owner,
    activityAid: owner.aid,
  })
  return SITE.pointId
}

/**
 * Stores four defenders under the site's id: the three people and the player. Call it before the
 * view is shown.
 */
function garrison(gatherspeed: number) {
  const { UID, Name } = DATA.UserData
  // The index spreads the values: the marches have ids 1 to 4 and began 0, 300, 600 and 900 ago.
  // At speed 7 the longest comes to 7 × 900 = 6300, below the load of 9000. The player's fields
  // are spread after the march's and win over them.
  const defenseMarchList = [...PEOPLE, { uid: Number(UID), name: Name, playerInfo: '' }].map((player, i) => ({
    marchInfo: {
      ...serverMarch(SITE, SITE, {
        marchId: i + 1,
        gatherspeed,
        armyLoad: 9000,
        gatherStartTime: DATA.ServerTime - 300 * i,
      }),
      ...player,
    },
    armyInfoList: [10005 + i, 20004].map(armyId => ({ armyId, armyDbIds: [1, 2, 3] })),
  }))
  DATA.UserData.UpdateWorldMarch({ pointId: SITE.pointId, defenseMarchList })
}

export default {
  'A contested site': () => UI.OpenUI('WorldSitePanel', site(WorldSiteState.FIGHT, false), anchor()),
  'Our site': () => UI.OpenUI('WorldSitePanel', site(WorldSiteState.PEACE, true), anchor()),
  'Site settings': () => UI.OpenUI('WorldSiteSettingPanel', site(WorldSiteState.PEACE, true)),
  'Garrison of a site': () => {
    garrison(7)
    ShowWorldSiteView(site(WorldSiteState.PEACE, true))
  },
  'Garrison of the throne': () => {
    // Speed 0 here, unlike the site's 7: this garrison gathers nothing.
    garrison(0)
    ShowThroneView(building({ itemId: 1001 }))
  },
  'The throne in peace': () => {
    kingdom(-1)
    UI.OpenUI('WorldThronePopup', building({ ...DOT, itemId: 1001 }), anchor())
  },
  'A tower in war': () => {
    // The second argument sets IsFight; the tile adds a nextTime 40 ahead.
    kingdom(-1, 1)
    UI.OpenUI(
      'WorldThronePopup',
      building({ ...DOT, itemId: 1002, nextTime: DATA.ServerTime + 40 }),
      anchor(),
    )
  },
  'The kingdom': () => {
    kingdom(1)
    UI.OpenUI('ThroneManagePopup')
  },
  'Kingdom buffs': () => UI.OpenUI('ThroneBuffListPopup'),
  'A new kingdom buff': () => UI.OpenUI('ThroneGetBuffPopup', 5),
  Officials: () => UI.OpenUI('ThroneOfficialPopup'),
  'A title': () => {
    kingdom(1)
    // Asked for before the popup opens, without waiting here for an answer.
    THRONE.requestOfficialInfo()
    UI.OpenUI('ThroneOfficialInfoPopup', 2, 8, { nickname: 'Old Iron' })
  },
  'Royal gifts': () => UI.OpenUI('ThroneGiftPopup', 8),
  'Receivers of a gift': () => {
    // The record must carry the id 1 with which the popup is opened.
    THRONE.UpdateOneThroneGiftData({ id: 1, players: PEOPLE })
    UI.OpenUI('ThroneGiftRecordPopup', 1)
  },
  'Past kings': () => UI.OpenUI('ThronePastKingsPopup'),
  'Throne ranking': () => UI.OpenUI('ThroneRankPopup'),
  'Throne rules': () => UI.OpenUI('ThroneHelpPopup'),
  'Throne war card': () => {
    kingdom(-1)
    const node = card.instantiate()
    node.addComponent(Holder)
    UI.popLayer.addChild(node)
  },
}
