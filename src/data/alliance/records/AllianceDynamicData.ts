import { PlayerInfo } from '../../profile'

export enum MemberDynamicType {
  join_alliance = 1,
  exit_alliance = 2,
  kick_alliance = 3,
  up_power = 4,
  down_power = 5,
  alliance_science = 6,
  battle_win = 7,
  battle_fail = 8,
  territory_build = 9,
  territory_complete = 10,
}

interface NameCard {
  nickname: string
  avatarurl: string
}

/** News of the alliance. Who acted comes first in its parameters, but for science. */
export class AllianceDynamicData {
  readonly event: MemberDynamicType
  readonly params: readonly (number | string | NameCard)[]
  /** Server seconds. */
  readonly time: number

  constructor(data: Record<string, any>) {
    this.event = data.event ?? 0
    this.time = data.time ?? 0
    const params: (number | string)[] = data.params ?? []
    this.params = isProfile(params[0]) ? params.map(one => (isProfile(one) ? nameCard(one) : one)) : params
  }
}

/** Players come as JSON texts of their profiles. */
const isProfile = (param: unknown): param is string => typeof param === 'string' && param.includes('level')

function nameCard(profile: string): NameCard {
  const player = new PlayerInfo(profile)
  return { nickname: player.getDisplayName(), avatarurl: player.getDisplayAvatarUrl() }
}
