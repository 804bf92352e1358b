/*
 * Shows the speaker beside a message or an exchange offer. `showSender` and `UpdateItem` each turn
 * their own kind of record into a `Speaker`, and `show` alone touches the nodes. It also keeps the
 * uid, which `onOpenUserPanel` needs to open the right player's panel.
 */
import type { Exchange } from '#/protocol/exchanges'
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import { Button, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { type ChatInfoData, MORVY } from '../model/ChatInfoData'

const { Female, Male } = GameDefine.TPlayerGender
const MORVY_HEAD = 'icon_felman01_0'
/** Pixels that name and province share. */
const NAME_ROOM = 424

/**
 * The common form of both sources. A field left out, such as `headFrame` for an exchange, reaches
 * `show` as undefined.
 */
interface Speaker {
  uid: string
  name: string
  profile: PlayerInfo | undefined
  isFemale: boolean
  /** Level and province are empty for the adjutant. */
  level: string
  province: string
  headFrame?: number
}

/** Who has said something: his head, name, level and province. */
export class ChatPlayerinfo extends ComponentBase {
  playerIcon!: Avatar
  headFrame!: Sprite
  nameLabel!: Label
  level!: Label
  provinceLabel!: Label
  malNode!: Node
  femalNode!: Node
  OfficialMark!: Node

  private uid = ''

  /** Who hides his gender has the male mark on the player's own side, and the female one on the other. */
  showSender(record: ChatInfoData, isSelf: boolean): void {
    const { FUuid: uid, FromAllianceTag: tag, SiteId = -1 } = record
    if (uid === MORVY) {
      const profile = new PlayerInfo({ avatarurl: MORVY_HEAD })
      const name = LOCAL.getText('chat_morvy')
      return this.show({ uid, name, profile, isFemale: true, level: '', province: '' })
    }
    const { PlayerInfoData, UsingHeadFrame } = DATA.UserData
    // For the player himself the current profile is used, not the one stored with the message, so
    // old messages show his present name and head.
    const profile = isSelf ? PlayerInfoData.playerInfo : record.FromPlayer
    this.show({
      uid,
      name: (tag ? `[${tag}] ` : '') + (profile?.getDisplayName() || LOCAL.getText('100063')),
      profile,
      isFemale: isSelf ? profile?.gender === Female : profile?.gender !== Male,
      level: levelText(record.Level),
      province: `(${SiteId >= 0 ? GameTools.getProvinceByWorldId(SiteId) : LOCAL.getText('100486')})`,
      headFrame: isSelf && UsingHeadFrame !== -1 ? UsingHeadFrame : Number(record.headFrame) || 0,
    })
  }

  /** Shows who has asked for an exchange. */
  UpdateItem({ uid, playerInfo, allianceTag = '', worldId = -1, level }: Exchange): void {
    const profile = new PlayerInfo(playerInfo)
    this.show({
      uid: String(uid),
      name: `[${allianceTag}] ${profile.getDisplayName()}`,
      profile,
      isFemale: profile.gender === Female,
      level: levelText(level || profile.level),
      province: `(${GameTools.getProvinceByWorldId(worldId)})`,
    })
  }

  onOpenUserPanel(): void {
    UI.OpenUI('PlayerInfoPanel', this.uid, 'Chat')
  }

  private show({ uid, name, profile, isFemale, level, province, headFrame }: Speaker) {
    this.uid = uid
    // The adjutant has no card.
    this.node.getComponentInChildren(Button)!.enabled = uid !== MORVY
    this.nameLabel.text = name
    this.level.text = level
    // The level's parent is hidden along with it, so that no empty frame remains for the adjutant.
    this.level.node.parent!.active = level !== ''
    this.provinceLabel.text = province
    // Must come after the name is set, because it reads the width of that label: a name 150 wide
    // leaves 274 for the province.
    this.provinceLabel.maxWidth = NAME_ROOM - this.nameLabel.node.width
    this.playerIcon.show(String(profile?.getDisplayAvatarUrl() ?? ''))
    // Hidden first, so that the frame of the cell's previous speaker does not remain.
    this.headFrame.node.active = false
    GameTools.updateVipHeadIconBg(this.headFrame, headFrame)
    this.femalNode.active = isFemale
    this.malNode.active = !isFemale
    // The king's uid is made a text for the comparison, since `uid` is one; a strict comparison
    // with a number would fail for everybody.
    this.OfficialMark.active = uid === String(DATA.UserData.ThroneData.KingUid)
  }
}
