import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { battle } from '@/features/battle/start/setUp'
import { UI } from '@/ui'

const { MarchType } = GameDefine
const targetPos = { x: 120, y: 88 }
const city = {
  name: '[TIN] Old Iron',
  ...targetPos,
  power: 48_200,
  Avatarurl: '',
  resource: { coin: 125_400 },
}

export default {
  'Formation for an area': () => {
    const [[areaId, war] = [0, {}]] = DATA.UserData.TilePveMap
    battle.startForArea(war, areaId)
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
    battle.start(BattleType.PVR, {}, { targetPos, itemId: 101, marchType: MarchType.GATHER_RESOURCE }),
  'Formation against a transport': () =>
    battle.start(BattleType.AIR_DROP_Intercept, {}, { targetPos, marchId: 1 }),
  'City defence': () => UI.OpenUI('ProtectCastleAssitantPanel'),
  'Heroes for a march': () => UI.OpenUI('HeroSelectMarchPopup', 0),
}
