import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import type { RichText } from '@/engine'
import { jumpTo, placeLink } from '../places'
import { LetterPanel } from './LetterPanel'

/** The content of these templates is "text[x[y". */
const WITH_PLACE = [11001, 11002, 11003]

/** A mail of text only, which may name a place on the world map. */
export class MailSystemPanel extends LetterPanel {
  weizhiLabel!: RichText

  private place: Position | null = null

  protected override ShowDetailData(mail: Mail): void {
    const [text, ...numbers] = WITH_PLACE.includes(Number(mail.xmlId)) ? (mail.content ?? '').split('[') : []
    const [x = Number.NaN, y = Number.NaN] = numbers.map(Number.parseFloat)
    this.place = Number.isNaN(x + y) ? null : { x, y }
    this.weizhiLabel.node.active = this.place !== null
    this.weizhiLabel.text = placeLink('#000000', '112026', this.place)
    this.drawLetter(mail, text)
  }

  jumpToWorld(): void {
    jumpTo(this.place)
  }
}
