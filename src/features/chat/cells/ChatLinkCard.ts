/*
 * Draws a link that a player has shared, either a place on the map or a battle report, and opens
 * it on a click. `setShareLinkDataMsg` keeps the link and shows the button for its kind; the click
 * handlers check the fields they use again before they act on them. A link that fails the check
 * gives the tip `chat_link_broken` and goes no further.
 */
import type { ChatShareLinkData } from '#/protocol/chat'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { assetPath, UpdateSpriteFrame } from '@/core/sprite'
import { assets, type Label, type Node, type Sprite, SpriteFrame } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { FMessage } from '@/framework/messages'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'
import { isOnMap } from './positions'

const { ChatShareLinkType, ChatShareLinkSubType } = GameDefine
/**
 * One to 15 digits and nothing else. A missing id becomes the text "undefined" and fails here too.
 */
const ID = /^\d{1,15}$/

/** A shared tile or battle report. Another client wrote the link, so nothing in it is trusted. */
export class ChatLinkCard extends ComponentBase {
  /** A thing's picture; a player's head shows in `head`. */
  shareIconSprite!: Sprite
  head!: Avatar
  caption!: Label
  /** The coordinates, or the opponent. */
  detail!: Label
  battleResultSuc!: Node
  battleResultFail!: Node
  posClickNode!: Node
  battleClickNode!: Node

  private link: ChatShareLinkData | undefined
  private readonly asker = new Asker(this, () => this.link)

  setShareLinkDataMsg(link: ChatShareLinkData): void {
    this.link = link
    const isBattle = link.t === ChatShareLinkType.BATTLE
    this.battleClickNode.active = isBattle
    this.posClickNode.active = !isBattle
    // Compared strictly with true and false, so a report without a clear result shows neither
    // mark.
    this.battleResultSuc.active = isBattle && link.isw === true
    this.battleResultFail.active = isBattle && link.isw === false
    this.caption.text = isBattle ? LOCAL.getText('chat_report') : String(link.s)
    this.detail.text = isBattle ? `VS: ${link.vsn ?? ''}` : coordinatesOf(link)
    this.showIcon(String(link.icon), isBattle || link.st === ChatShareLinkSubType.PLAYER)
  }

  shareLinkPosClick(): void {
    const place = this.link?.p
    // The same test as in `coordinatesOf`, so a card that shows coordinates can also be followed.
    if (!isOnMap(place)) return tip('chat_link_broken')
    new FMessage('WorldMapJumpToTileClick', { x: place.x, y: place.y }).send()
  }

  shareLinkBattleClick(): void {
    const [uid, mailId] = [String(this.link?.fuid), String(this.link?.mId)]
    if (!ID.test(uid) || !ID.test(mailId)) return tip('chat_link_broken')
    this.asker.send(RequestId.MAIL_QUERY, { uid, mailId }).draw(({ data }) => {
      // An answer without a mail opens nothing.
      if (data?.mail) UI.OpenUI('NBattleReportMail', { ...data.mail, isback: 0 }, [], [], [], true)
    })
  }

  private showIcon(icon: string, mayBeAvatar: boolean) {
    // The link's picture may be a name from the game's assets or an avatar. What the assets hold
    // is drawn as a sprite, even for a player or a battle.
    const isShipped = assets.has(assetPath(icon), SpriteFrame)
    const isHead = mayBeAvatar && !isShipped
    this.head.node.active = isHead
    this.shareIconSprite.node.active = !isHead
    this.shareIconSprite.spriteFrame = null
    if (isHead) this.head.show(icon)
    else UpdateSpriteFrame(isShipped ? icon : 'icon/pin', this.shareIconSprite)
  }
}

const coordinatesOf = ({ p }: ChatShareLinkData) =>
  isOnMap(p) ? `${LOCAL.getText('102728')}: x:${p.x} y:${p.y}` : LOCAL.getText('chat_link_broken')
