import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'

export interface LevelCaption {
  label: 'playerLevelLabel' | 'monsterLevelLabel' | 'timeLabel'
  text: string
  /** Pixels from the tile's centre; each label has its usual place. */
  y?: number
}

const USUAL_Y = { playerLevelLabel: -25, monsterLevelLabel: -38, timeLabel: -72 }

/** The caption under a thing on the map. Each label stands in a holder of its own, with its backdrop if it has one. */
export class LevelLabel extends ComponentBase {
  playerLevelLabel!: Label
  monsterLevelLabel!: Label
  /** A world boss's name. */
  timeLabel!: Label

  show({ label, text, y = USUAL_Y[label] }: LevelCaption): void {
    const holder = this[label].node.parent!
    for (const child of this.node.children) child.active = child === holder
    holder.y = y
    this[label].text = text
  }
}
