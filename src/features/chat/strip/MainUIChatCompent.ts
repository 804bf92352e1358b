/*
 * Draws the newest visible lines of the world room into a few labels, with a red dot for unread
 * messages and a mark for a waiting reward or invitation. Enabling the strip refreshes all three
 * parts; later each event refreshes only the part it concerns, and a timer checks the marks every
 * second. The dot also steers the lines, because new ones are held back while it shows.
 */
import { EventId, SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { escapeRichText, type Node, type RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { type ChatInfoData, MORVY } from '../model/ChatInfoData'
import { cut } from '../model/cut'
import { hasInvitation, runningRewards } from '../model/waiting'

/** UTF-16 units of name and message together. */
const LINE_LENGTH = 30
/** What the stand-in for a missing name counts. */
const NAMELESS_LENGTH = 3

/** The strip of the main screen with the newest line of the world room. It asks the chat by messages. */
export class MainUIChatCompent extends ComponentBase {
  static override readonly hears = hearing<MainUIChatCompent>({
    UpdateChatPanel: 'onChatChanged',
    [EventId.InitChatHistory]: 'onChatChanged',
    BlockListChanged: 'refresh',
    CheckShowRedPoint: 'onHideRedPoint',
    [EventId.AllianceChatRewardUpdate]: 'UpdateChatTipsMark',
    [EventId.AllianceMoveInviteUpdate]: 'UpdateChatTipsMark',
  })

  /** The first shows the newest message. */
  msgLabels!: RichText[]
  redNode!: Node
  rewardMark!: Node
  inviteMark!: Node

  private hasLines = false

  override cpnEnable(): void {
    this.refresh()
  }

  /** Rewards and invitations run out without an event. */
  override cpnUpdate1000MS(): void {
    this.UpdateChatTipsMark()
  }

  onOpenChat(): void {
    service('chatTools').showView()
  }

  refresh(): void {
    // Called directly, not through `onChatChanged`, so the lines are redrawn even while the red
    // dot holds them still.
    this.onUpdateInfo()
    this.onHideRedPoint()
    this.UpdateChatTipsMark()
  }

  /** The lines stand still while a private message waits. */
  onChatChanged(): void {
    // An empty strip has nothing to hold still and takes its first line in spite of the dot.
    if (!this.redNode.active || !this.hasLines) this.onUpdateInfo()
  }

  onHideRedPoint(): void {
    this.redNode.active = SubPackMsgs.send('SUBPACK_CHAT_CHECK_UNREADUSERINFO', {}).data.result ?? false
  }

  UpdateChatTipsMark(): void {
    this.rewardMark.active = runningRewards().length > 0
    // At most one mark shows, and a reward goes before an invitation.
    this.inviteMark.active = !this.rewardMark.active && hasInvitation()
  }

  private onUpdateInfo() {
    const { list } = SubPackMsgs.send('SUBPACK_NEW_CHAT_GET_WORLD_CHAT_LIST', { list: [] }).data
    let place = list.length
    for (const [i, label] of this.msgLabels.entries()) {
      // The walk runs from the newest line backwards, and `place` carries over from label to
      // label. With five lines of which the last is blocked, the first label takes index 3 and the
      // second index 2. Once `place` is negative there is no record, and the remaining labels are
      // emptied.
      do place--
      while (place >= 0 && !isShown(list[place]!))
      const record = list[place]
      if (i === 0) this.hasLines = !!record
      label.text = record ? lineOf(record) : i === 0 ? LOCAL.getText('chat_strip_empty') : ''
    }
  }
}

const isShown = (record: ChatInfoData) =>
  record.isShow() && !SubPackMsgs.callChat('isBlockPlayer', record.FUuid)

function lineOf(record: ChatInfoData): string {
  if (record.FUuid === MORVY) return `<color=#F9B53E>${LOCAL.getText('chat_morvy')}: ${record.Msg}</c>`
  const sender = record.isOwn ? DATA.UserData.PlayerInfoData.playerInfo : record.FromPlayer
  const name = String(sender?.getDisplayName() ?? '')
  const who = name ? `${escapeRichText(name)}:` : LOCAL.getText('kingdom_079')
  // A name of 8 units leaves 22 for the message, a missing name 27. A name of 30 or more leaves
  // only "..." of it. The cut comes before the escaping, so it can't split an escape sequence or
  // count its extra characters.
  const words = cut(record.Msg, LINE_LENGTH - (name.length || NAMELESS_LENGTH))
  return `<color=#FFB400>${who}</c> <color=#ffffff>${escapeRichText(words)}</color>`
}
