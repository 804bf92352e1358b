import { escapeRichText, type Node, Overflow, type RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LINE_HEIGHT } from './heights'

export const TEXT_WIDTH = 374
/** Between the text and the bubble's edges. */
export const PADDING = { x: 18, y: 13 }

/** A speech bubble that hugs its words. */
export class ChatBubble extends ComponentBase {
  words!: RichText
  plate!: Node

  /** `room` is the most that the words may be high. */
  showText(text: string, room: number): void {
    this.showMarkup(escapeRichText(text), room)
  }

  showMarkup(markup: string, room = LINE_HEIGHT): void {
    const { words } = this
    words.overflow = Overflow.None
    words.text = markup
    // The cell's height is an estimate, which very wide letters exceed. They shrink to stay inside.
    if (words.node.height > room + 1) {
      words.overflow = Overflow.Shrink
      words.node.setSize(TEXT_WIDTH, room)
    }
    const { width, height } = words.node
    this.plate.setSize(Math.max(width, 20) + 2 * PADDING.x, Math.max(height, LINE_HEIGHT) + 2 * PADDING.y)
  }
}
