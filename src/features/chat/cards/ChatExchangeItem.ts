/*
 * Draws one exchange offer as a list cell and lets another member help with it. `InitData` does
 * all the drawing and keeps the record, against which `UpdateView` then compares each exchange
 * that arrives by message. Cells are reused, so every part must be set anew on each draw, also
 * those that do not apply.
 */
import type { Exchange } from '#/protocol/exchanges'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { ExchangeState } from '@/data/alliance'
import { sameId } from '@/data/store'
import { Color, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { FMessage } from '@/framework/messages'
import { withService } from '@/framework/service'
import type { ChatPlayerinfo } from '../cells/ChatPlayerinfo'

/**
 * Shared with the invitation card, which marks a missing item in the same colour.
 */
export const LACKING = new Color(250, 88, 43)

/** A member's offer to swap an ore, as a cell of the alliance's list. The card stands on the requester's side. */
export class ChatExchangeItem extends ComponentBase {
  selfPlayerinfo!: ChatPlayerinfo
  otherPlayerinfo!: ChatPlayerinfo
  card!: Node
  /** The wanted item's picture. */
  itemIcon!: Sprite
  itemNum!: Label
  exchangeLabel!: Label
  cancelNode!: Node
  successNode!: Node
  /** Holds the help button. */
  otherDoing!: Node

  private exchange: Exchange | undefined

  /** Always draws: a pooled cell has missed the updates of its record. */
  InitData(exchange: Exchange): void {
    this.exchange = exchange
    const { uid, state, items, goalItems } = exchange
    const isOwn = String(uid) === DATA.UserData.StrUid
    this.selfPlayerinfo.node.active = isOwn
    this.otherPlayerinfo.node.active = !isOwn
    const requester = isOwn ? this.selfPlayerinfo : this.otherPlayerinfo
    requester.UpdateItem(exchange)
    // The absolute value makes the sign independent of the last draw: a card at 120 goes to -120
    // for an own offer, stays there when drawn again, and returns to 120 for another member's.
    this.card.x = Math.abs(this.card.x) * (isOwn ? -1 : 1)

    // A missing or empty list asks for item 0. Where no row is found, the name below becomes an
    // empty text and the picture stays empty.
    const [offered, wanted] = [items, goalItems].map(list =>
      TABLE.getTableDataById('item', list?.[0]?.itemId ?? 0),
    )
    const names = [offered, wanted].map(row => (row ? LOCAL.getText(row.name) : ''))
    this.exchangeLabel.text = LOCAL.getText('mining015', ...names)
    // Cleared first, or a reused cell could go on showing the picture of its previous offer.
    this.itemIcon.spriteFrame = null
    UpdateSpriteFrame(wanted?.icon, this.itemIcon)
    this.itemNum.text = String(goalItems?.[0]?.itemCount ?? '')

    // The three states exclude one another, so at most one of these nodes shows. For the player's
    // own open offer none does.
    this.cancelNode.active = state === ExchangeState.Withdrawn
    this.successNode.active = state === ExchangeState.Exchanged
    this.otherDoing.active = state === ExchangeState.Open && !isOwn
    const lacks = this.otherDoing.active && DATA.UserData.getItemAmount(wanted?.id ?? 0) === 0
    this.itemNum.node.color = lacks ? LACKING : Color.WHITE
  }

  UpdateView(exchange: Exchange): void {
    const shown = this.exchange
    // Both parts are needed: the uid tells whose offer it is, and the time of the request tells it
    // from another offer by the same member.
    if (shown && sameId(shown.uid, exchange.uid) && sameId(shown.requestTime, exchange.requestTime))
      this.InitData(exchange)
  }

  sureExchange(): void {
    // Needs an earlier `InitData`; without a record this throws.
    const { uid, type } = this.exchange!
    withService('strengthen', mining => mining.HelpAllianceExchangeHandler(uid, () => {}, type))
  }

  onFMessage_MVC_StrengthenItemExchangeUpdate({
    data,
  }: FMessage<'MVC_StrengthenItemExchangeUpdate'>): boolean {
    this.UpdateView(data as Exchange)
    return true
  }

  /** An added exchange may replace the one shown. */
  onFMessage_MVC_StrengthenItemExchangeAdd({ data }: FMessage<'MVC_StrengthenItemExchangeAdd'>): boolean {
    this.UpdateView(data as Exchange)
    return true
  }
}
