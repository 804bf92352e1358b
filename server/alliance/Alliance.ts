import type { Player } from '../core/Player'
import { slice } from '../core/Player'
import { profileOf } from '../profile/feature'

const LEADER = 5
const ROOM = 30

/** Players who stand together. */
export class Alliance {
  /** Their ranks, 1 to 5. */
  readonly members = new Map<Player, number>()
  notice = ''
  manifesto = ''
  readonly basic

  constructor(
    readonly id: number,
    readonly leader: Player,
    name: string,
    tag: string,
  ) {
    this.members.set(leader, LEADER)
    this.basic = { name, tag, symbolTotem: 1, symbolColor: 1, joinType: 0, levelLimit: 0, provinceLimit: -1 }
  }

  /** As the member's client reads it. */
  infoFor(member: Player): Record<string, unknown> {
    const { nickname, username } = profileOf(this.leader)
    return {
      aid: this.id,
      serverId: 1,
      leaderUid: this.leader.uid,
      leaderName: username || nickname,
      power: 0,
      memberCount: this.members.size,
      memberMax: ROOM,
      notice: this.notice,
      manifesto: this.manifesto,
      rank: this.members.get(member),
      applyCount: 0,
      basic: this.basic,
      selfCoinHelp: {
        todayRequestCount: 0,
        requestMaxCount: 5,
        alHelpCoinDailyHonor: 0,
        alHelpCoinDailyMaxHonor: 100,
        coin: 1000,
      },
    }
  }
}

export const allianceOf = slice(() => ({
  alliance: null as Alliance | null,
  joinedBefore: false,
  newcomerGift: false,
}))
