import type { Feature } from '../core/Feature'
import { Alliance, allianceOf } from './Alliance'

export default {
  furnish(player) {
    if (player.kind !== 'rich') return
    const own = allianceOf(player)
    own.alliance = new Alliance(player.uid, player, 'Tin Toys', 'TIN')
    own.joinedBefore = own.newcomerGift = true
  },
  login(player) {
    const { alliance, joinedBefore, newcomerGift } = allianceOf(player)
    return {
      allianceInfo: alliance?.infoFor(player),
      isJoinedBefore: joinedBefore,
      fakeAlReward: Number(newcomerGift),
    }
  },
  answers: {
    ALLIANCE_Assemblys: () => ({ assault: [], covering: [] }),
    ALLIANCE_AssemblyBattleRecored: () => ({ recordList: [] }),
    ALLIANCE_Assistances: () => ({ member: [] }),
    ALLIANCE_AssistanceRecored: () => ({ reinforceList: [] }),
    GetAllianceExchangesByTypeHandlerNew: () => ({ allianceExchanges: [] }),
    Get_Alliance_Chat_Reward_List: () => ({ list: [] }),
  },
} satisfies Feature
