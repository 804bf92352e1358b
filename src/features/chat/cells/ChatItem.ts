/*
 * Draws one chat message in one of three forms: a bubble on the own side, a bubble on the other
 * side, or a link card. `setData` decides the form and also what a click will do, since `target`
 * and `_canTranslate` are worked out there and read later by `onMsgClicked`. A translation changes
 * the record and runs through `setData` again. The cells talk to one another through the event
 * `hideTranslateNode`, so that one pop-up at most is open.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'
import { type ChatInfoData, MORVY } from '../model/ChatInfoData'
import type { ChatBubble } from './ChatBubble'
import type { ChatLinkCard } from './ChatLinkCard'
import type { ChatPlayerinfo } from './ChatPlayerinfo'
import { AROUND_WORDS, linkOf, type Measure } from './heights'
import { canStringToPos, type WrittenPlace } from './positions'

/** One message: the player's own on the right; those of others, and all links, on the left. */
export class ChatItem extends ComponentBase {
  static override readonly hears = hearing<ChatItem>({ hideTranslateNode: 'hideTranslateNode' })

  selfNode!: Node
  selfPlayerinfo!: ChatPlayerinfo
  selfBubble!: ChatBubble
  otherNode!: Node
  otherPlayerinfo!: ChatPlayerinfo
  otherBubble!: ChatBubble
  shareLink!: ChatLinkCard
  /** The pop-up, with the button to the translation and the one back. */
  translateNode!: Node
  translate1Node!: Node
  translate2Node!: Node

  private _chatInfo!: ChatInfoData
  private measure!: Measure
  private _canTranslate = false
  /** The position that the message consists of. */
  private target: WrittenPlace | undefined

  setData(record: ChatInfoData, measure: Measure): void {
    this._chatInfo = record
    this.measure = measure
    const link = linkOf(record)
    // An own message with a link counts as another's here, because the link card stands on the
    // left.
    const isSelf = record.isOwn && !link
    // The adjutant's messages are neither searched for a position nor offered for translation.
    const isPlain = !link && record.FUuid !== MORVY
    this.node.height = measure(record)
    this.selfNode.active = isSelf
    this.otherNode.active = !isSelf
    this.shareLink.node.active = !!link
    this.otherBubble.node.active = !link
    const [sender, bubble] = isSelf
      ? [this.selfPlayerinfo, this.selfBubble]
      : [this.otherPlayerinfo, this.otherBubble]
    sender.showSender(record, isSelf)

    this.target = isPlain ? canStringToPos(record.Msg) : undefined
    if (link) this.shareLink.setShareLinkDataMsg(link)
    else if (this.target) bubble.showMarkup(positionLink(this.target))
    else bubble.showText(record.Msg, this.node.height - AROUND_WORDS)

    const isOffered = DATA.UserData.FunctionOn(GameDefine.FunctionKey.chat_tran)
    this._canTranslate = isOffered && isPlain && !isSelf && !record.IsLocalLangle
    this.translate1Node.active = !record.IsTranslate
    this.translate2Node.active = record.IsTranslate
    // A reused cell may still have the pop-up of its previous message open.
    this.hideTranslateNode()
  }

  onMsgClicked(): void {
    const { target } = this
    // The order matters: a position wins over translation, so a message that is a position never
    // opens the pop-up.
    if (target) new FMessage('WorldMapJumpToTile', { x: target.x, y: target.y }).send()
    else if (this._chatInfo.FUuid === MORVY) openPromotion()
    else this.showTranslateNode()
  }

  translateClick(): void {
    this._chatInfo.changeTranslate()
    // Other words can need another height, so the whole cell is drawn again and not just its text.
    // The event then lets listeners learn of the change.
    this.setData(this._chatInfo, this.measure)
    EVENT.emit('translateUpdate', this._chatInfo)
  }

  hideTranslateNode(): void {
    this.translateNode.active = false
  }

  private showTranslateNode() {
    // Worked out before the event, which this cell hears too: it closes its own pop-up. Read
    // afterwards, the pop-up would look closed each time, and a second click could not shut it.
    const shows = this._canTranslate && !this.translateNode.active
    EVENT.emit('hideTranslateNode')
    const { node, plate } = this.otherBubble
    // Follows the bubble's width: with the bubble at 60 and a plate 200 wide the pop-up goes to
    // 260.
    this.translateNode.x = node.x + plate.width
    this.translateNode.active = shows
  }
}

const positionLink = ({ words }: WrittenPlace) =>
  `${LOCAL.getText('112048')} <color=#66A5FF><u>${words}</u></color>`

/** Opens the page of the official account, which the adjutant advertises. The page goes once its reward is taken. */
function openPromotion() {
  if (PlatformCommon.disablePubAddrActivity || DATA.UserData.SubWxPubAcctReward !== 0) return
  UI.OpenUI('ActivityPanel', { activityId: GameDefine.FakeActivityId.PublicAddress })
}
