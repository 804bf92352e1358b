/*
 * Opens the formation screen through `battle.start` for different kinds of target, then a
 * monster's card and a few battle panels. Targets given by position share `targetPos`. Where a
 * battle refers to a march or a site by id, that record is stored first under the same id.
 */
import monsterCard from '#/assets/ko_prefab/world/prefabWorldBattleMainPVEMonster'
import { some } from '#/tests/some'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { WorldMapBattleMainPVMComponent } from '@/features/battle/cards/WorldMapBattleMainPVMComponent'
import { battle } from '@/features/battle/start/setUp'
import type { MarchRecord } from '@/features/world'
import { MARCHES } from '@/features/world/marches/Marches'
import { UI } from '@/ui'
import { answerOnce } from '../answerOnce'
import { Holder } from '../Holder'

const { MarchType } = GameDefine
const targetPos = { x: 120, y: 88 }
/**
 * Spreads in `targetPos`, so the city lies at the position that the battle is given.
 */
const city = {
  entityid: 0,
  name: '[TIN] Old Iron',
  ...targetPos,
  power: 48_200,
  Avatarurl: '',
  resource: { coin: 125_400 },
}

export default {
  'Formation for an area': () => {
    // Takes the first area in the map. With an empty map `war` is undefined, and reading its
    // `areaId` throws.
    const [war] = DATA.UserData.TilePveMap.values()
    battle.startForArea(war!, war!.areaId)
  },
  'Formation against a city': () =>
    battle.start(
      BattleType.PVP,
      { name: city.name },
      { targetPos, enemyInfo: city, marchType: MarchType.ATTACK_PLAYER },
    ),
  'Formation against ships': () =>
    battle.start(BattleType.PVM, { enemies: '20007,20007,20007,20007' }, { targetPos }),
  'Formation for gathering': () =>
    battle.start(
      BattleType.PVR,
      {},
      { targetPos, itemId: 101, marchType: MarchType.GATHER_RESOURCE, breakAttack: false },
    ),
  'Formation against a transport': () => {
    const [uid] = [...DATA.UserData.Friends.keys()]
    // The key is the string '1' while the battle gets the number 1 as `marchId`; the two must name
    // the same march. The record holds just the owner's `uid`, hence the cast.
    MARCHES.march.set('1', { uid } as unknown as MarchRecord)
    // Set up before the start, so that the answer is ready when the request goes out.
    answerOnce('PRE_INTERCEPT_AIRDROP_MARCH', { be_move: 1, item: 3, rate: 50 })
    battle.start(BattleType.AIR_DROP_Intercept, {}, { targetPos, marchId: 1 })
  },
  'Formation against a site': () => {
    // `pointId` here and `siteId` below have to be equal, as the battle names the site by that
    // number.
    DATA.UserData.UpdateWorldSites([some({ pointId: 1, ...targetPos })])
    battle.start(BattleType.WorldSite, {}, { targetPos, siteId: 1, breakAttack: false })
  },
  'Card of a monster': () => {
    const { name, icon, desc } = Object.values(TABLE.getTableGroup<'monster_group'>('monster_group')!)[0]!
    // The card is opened from its prefab and not by a panel name, so it is put into the pop layer
    // by hand and then filled through `init`.
    const card = monsterCard.instantiate()
    card.addComponent(Holder)
    UI.popLayer.addChild(card)
    card
      .getComponent(WorldMapBattleMainPVMComponent)!
      .init({ name, icon, desc, level: 12, power: 48_200, costEnegy: 5 })
  },
  'City defence'() {
    // The Set drops repeated kinds: units of 10002, 10002 and 10003 give two kinds, placed at
    // positions 0 and 1. At most four are used, and fewer kinds fill fewer positions.
    const kinds = [...new Set(DATA.UserData.Armys.map(({ ArmyId }) => ArmyId))].slice(0, 4)
    DATA.UserData.updateDefenseDataInfo(kinds.map((armyId, pos) => ({ pos, armyId })))
    UI.OpenUI('ProtectCastleAssitantPanel')
  },
  'Old battle': () => UI.OpenUI('_BattleMainPanel'),
  'Heroes for a march': () => UI.OpenUI('HeroSelectMarchPopup', 0),
}
