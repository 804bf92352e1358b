import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Exchange } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { Str } from '@/framework/tool'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { type ChatInfoData, MORVY } from '../model/ChatInfoData'
import { openPromotion } from './openPromotion'

const { Female } = GameDefine.TPlayerGender
const MORVY_HEAD = 'icon_felman01_0'
/** Pixels that name and province share. */
const NAME_ROOM = 364

interface Speaker {
  uid: string
  name: string
  profile: PlayerInfo | undefined
  /** Level and province are empty for the adjutant. */
  level: string
  province: string
  headFrame?: number
  millis: number
}

/** Who has said something: his head, name, level and province, and when it was. */
export class ChatPlayerinfo extends ComponentBase {
  playerIcon!: Avatar
  headFrame!: Sprite
  nameLabel!: Label
  level!: Label
  provinceLabel!: Label
  timeLabel!: Label
  malNode!: Node
  femalNode!: Node
  OfficialMark!: Node

  private uid = ''

  showSender(record: ChatInfoData): void {
    const { FUuid: uid, FromAllianceTag: tag, SiteId = -1, Millis: millis } = record
    if (uid === MORVY) {
      const profile = new PlayerInfo({ avatarurl: MORVY_HEAD, gender: Female })
      return this.show({ uid, name: LOCAL.getText('chat_morvy'), profile, level: '', province: '', millis })
    }
    const { PlayerInfoData, UsingHeadFrame } = DATA.UserData
    const profile = record.isOwn ? PlayerInfoData.playerInfo : record.FromPlayer
    this.show({
      uid,
      name: (tag ? `[${tag}] ` : '') + (profile?.getDisplayName() || LOCAL.getText('100063')),
      profile,
      level: levelText(record.Level),
      province: `(${SiteId >= 0 ? GameTools.getProvinceByWorldId(SiteId) : LOCAL.getText('100486')})`,
      headFrame: record.isOwn && UsingHeadFrame !== -1 ? UsingHeadFrame : Number(record.headFrame) || 0,
      millis,
    })
  }

  /** Shows who has asked for an exchange. */
  UpdateItem({ uid, playerInfo, allianceTag = '', worldId = -1, level, requestTime }: Exchange): void {
    const profile = new PlayerInfo(playerInfo)
    this.show({
      uid: String(uid),
      name: `[${allianceTag}] ${profile.getDisplayName()}`,
      profile,
      level: levelText(level || profile.level),
      province: `(${GameTools.getProvinceByWorldId(worldId)})`,
      millis: 1000 * requestTime,
    })
  }

  onOpenUserPanel(): void {
    if (this.uid === MORVY) openPromotion()
    else UI.OpenUI('PlayerInfoPanel', this.uid, 'Chat')
  }

  private show({ uid, name, profile, level, province, headFrame, millis }: Speaker) {
    this.uid = uid
    this.nameLabel.text = name
    this.level.text = level
    this.level.node.parent!.active = level !== ''
    this.provinceLabel.text = province
    this.provinceLabel.maxWidth = NAME_ROOM - this.nameLabel.node.width
    const isToday = GameTools.isSameDayStampS(millis / 1000)
    this.timeLabel.text = Str.dateTimeFormat(new Date(millis), isToday ? 'hh:mm' : 'M-dd')
    this.playerIcon.show(String(profile?.getDisplayAvatarUrl() ?? ''))
    this.headFrame.node.active = false
    GameTools.updateVipHeadIconBg(this.headFrame, headFrame)
    this.femalNode.active = profile?.gender === Female
    this.malNode.active = !this.femalNode.active
    this.OfficialMark.active = uid === String(DATA.UserData.ThroneData.KingUid)
  }
}
