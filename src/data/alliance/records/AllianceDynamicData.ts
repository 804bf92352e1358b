import type { NewsRecord } from '#/protocol/alliance'
import { MemberDynamicType } from '@/core/const/alliance'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { PlayerInfo } from '../../profile'

interface NameCard {
  nickname: string
  avatarurl: string
}

/** An alliance news entry. The acting player is the first parameter, except in science news. */
export class AllianceDynamicData {
  readonly event: MemberDynamicType | 0
  readonly params: readonly (number | string | NameCard)[]
  /** Server seconds. */
  readonly time: number

  constructor(data: Partial<NewsRecord>) {
    this.event = data.event ?? 0
    this.time = data.time ?? 0
    const params: (number | string)[] = data.params ?? []
    this.params = isProfile(params[0]) ? params.map(one => (isProfile(one) ? nameCard(one) : one)) : params
  }

  /** The acting player's name; empty for science. */
  getName(): string {
    return this.cardAt(0)?.nickname ?? ''
  }

  /** The acting player's avatar address. */
  getIcon(): string {
    return this.cardAt(0)?.avatarurl ?? ''
  }

  /** The name of the player to whom it was done. */
  getNickName(): string {
    if (this.params[1] === undefined) return ''
    return this.cardAt(1)?.nickname || LOCAL.getText('102115')
  }

  /** The line without the acting player's name, which only news of a building includes. */
  getDetailStr(): string {
    const [first, second, third, fourth] = this.params.map(String)
    const about = (textId: string) => LOCAL.getText(textId, this.getNickName(), third ?? '', fourth ?? '')
    const hasPlace = this.params.length > 2
    switch (this.event) {
      case MemberDynamicType.join_alliance:
        return LOCAL.getText('alliance_news_joined')
      case MemberDynamicType.exit_alliance:
        return LOCAL.getText('101042')
      case MemberDynamicType.kick_alliance:
        return about('101043')
      case MemberDynamicType.up_power:
        return about('101044')
      case MemberDynamicType.down_power:
        return about('101045')
      case MemberDynamicType.alliance_science: {
        const science = TABLE.getTableDataById('alliance_science', first!)
        return science ? LOCAL.getText('101046', LOCAL.getText(science.name), second ?? '') : ''
      }
      case MemberDynamicType.battle_win:
        return about(hasPlace ? '101047' : '101048')
      case MemberDynamicType.battle_fail:
        return about(hasPlace ? '101049' : '101050')
      case MemberDynamicType.territory_build:
        return this.aboutBuilding('league_message_007', this.getName())
      case MemberDynamicType.territory_complete:
        return this.aboutBuilding('league_build_008')
      default:
        return ''
    }
  }

  /** The parameters are the player, the building's row and its own id. Its name is the text's last value. */
  private aboutBuilding(textId: string, ...before: string[]): string {
    const row =
      this.params.length === 3 && TABLE.getTableDataById('alliance_building', String(this.params[1]))
    return row ? LOCAL.getText(textId, ...before, LOCAL.getText(row.name)) : ''
  }

  private cardAt(place: number): NameCard | undefined {
    const param = this.params[place]
    return typeof param === 'object' ? param : undefined
  }
}

/** Players come as JSON texts of their profiles. */
const isProfile = (param: unknown): param is string => typeof param === 'string' && param.includes('level')

function nameCard(profile: string): NameCard {
  const player = new PlayerInfo(profile)
  return { nickname: player.getDisplayName(), avatarurl: player.getDisplayAvatarUrl() }
}
