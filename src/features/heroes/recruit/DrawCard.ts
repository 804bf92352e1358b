import { LOCAL } from '@/core/local'
import { Component, type Label, type Node } from '@/engine'
import { isFreeDraw } from '../rules/freeDraws'
import { countDown, recruit, showChances, showRewards, ticketsFor } from './draws'

/** The normal or the advanced draw on the first page of the recruitment screen. */
export class DrawCard extends Component {
  extractId = 0
  tickets!: Label
  /** The captions of the two draw buttons. */
  oneLabel!: Label
  tenLabel!: Label
  freeMark!: Node
  timeNode!: Node
  timeLabel!: Label

  /** `freeFrom` is the server time of the next free draw. */
  refresh(freeFrom: number): void {
    this.oneLabel.text = LOCAL.getText('hero_UI007', 1)
    this.tenLabel.text = LOCAL.getText('hero_UI007', 10)
    this.tickets.text = `${LOCAL.getText('hero_UI010')}: ${ticketsFor(this.extractId)}`
    this.freeMark.active = isFreeDraw(this.extractId)
    countDown(this.timeNode, this.timeLabel, freeFrom)
  }

  onRecruit1Click(): void {
    recruit(this.extractId, 1)
  }

  onRecruit10Click(): void {
    recruit(this.extractId, 10)
  }

  onRewardClick(): void {
    showRewards(this.extractId)
  }

  onProbabilityClick(): void {
    showChances(this.extractId)
  }
}
