/*
 * Draws one row of the gathering list from a mail and from a set that the rows of one opening
 * share. The set alone decides the unread mark, whatever the mail's own status says. Tapping a row
 * takes its mail out of the set, so the mark stays off when the row is drawn again.
 */
import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { PropItem } from '@/ui/items'
import { contentOf } from '../kinds'
import { jumpTo, placeText } from '../places'

const { Gold, Oila, Metal, Soil, Coal, Coin } = GameDefine.ResourceType
/**
 * Pairs each field of `resouceStr` with its resource type. The cells appear in this order.
 */
const RESOURCES = [
  ['gold', Gold],
  ['oila', Oila],
  ['metal', Metal],
  ['soil', Soil],
  ['coal', Coal],
  ['coin', Coin],
] as const
/** Items fill the row up to so many cells. Resources always show. */
const CELLS = 5

/** One gathering march: the mine, the time and the haul. */
export class MailCollectionItem extends ComponentBase {
  titleLabel!: Label
  timeLabel!: Label
  content!: Node
  unReadTip!: Node
  goBtn!: Node
  propItem!: Prefab

  private mail: Mail | null = null
  private fresh = new Set<Mail>()
  private place: Position | null = null

  /** `fresh` holds the mails that show the unread mark. */
  init(mail: Mail, fresh: Set<Mail>): void {
    this.fresh = fresh
    this.unReadTip.active = fresh.has(mail)
    // The mark above may have changed for the same mail, but the rest is drawn already. A newer
    // record of that mail is another object and is drawn in full.
    if (mail === this.mail) return
    this.mail = mail
    const { x, y } = contentOf(mail)
    const mine = TABLE.getTableDataById('resource', mail.xmlId)
    // The loose comparison rejects null and undefined but lets a coordinate of 0 through. Without
    // a place the title is empty and the button hidden.
    this.place = mine && x != null && y != null ? { x, y } : null
    this.goBtn.active = this.place !== null
    this.titleLabel.text =
      mine && this.place
        ? `${levelText(mine.level)} ${LOCAL.getText(mine.name)} ${placeText(this.place)}`
        : ''
    this.timeLabel.text = GameTools.GetTimeShow(mail.sendTime)
    this.showHaul(mail)
  }

  onClick(): void {
    if (this.mail) this.fresh.delete(this.mail)
    this.unReadTip.active = false
  }

  onClickSkip(): void {
    jumpTo(this.place)
  }

  private showHaul({ resouceStr, itemStr }: Mail) {
    const { content } = this
    content.destroyChildren()
    const add = () => {
      const cell = instantiate(this.propItem)
      content.addChild(cell)
      return cell.getComponent(PropItem)!
    }
    for (const [name, kind] of RESOURCES) {
      const amount = resouceStr?.[name] ?? 0
      // Gold is passed on unrounded: 12.6 metal becomes 13, while 12.6 gold stays 12.6.
      if (amount > 0) add().UpdateRes(kind, kind === Gold ? amount : Math.round(amount))
    }
    // Resource cells count too: after three of them two items fit, after five or more none.
    for (const { itemId, amount } of itemStr || [])
      if (content.childCount < CELLS) add().UpdateItem(itemId, Math.round(amount))
  }
}
