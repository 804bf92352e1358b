import { escapeRichText, type Node, type RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BUBBLE_WORDS } from './heights'

const { fontSize: FONT_SIZE, lineHeight: LINE_HEIGHT } = BUBBLE_WORDS
const SMALLEST = 6
/** Between the text and the bubble's edges. */
export const PADDING = { x: 18, y: 13 }

/** A speech bubble that hugs its words. */
export class ChatBubble extends ComponentBase {
  words!: RichText
  plate!: Node

  override cpnLoad(): void {
    // Words that come before their font are set again with it, and become wider.
    this.words.node.on('size-changed', this.fitPlate, this)
  }

  /** `room` is the most that the words may be high. */
  showText(text: string, room: number): void {
    this.showMarkup(escapeRichText(text), room)
  }

  showMarkup(markup: string, room: number = LINE_HEIGHT): void {
    const { words } = this
    words.text = markup
    // Letters whose font came after the cell was measured may need more room. They shrink to stay inside.
    for (let size = FONT_SIZE; size >= SMALLEST; size--) {
      words.fontSize = size
      words.lineHeight = (size * LINE_HEIGHT) / FONT_SIZE
      // A resize of the list fills cells while sizes are being worked out; a read alone would be stale then.
      words.settle()
      if (words.node.height <= room + 1) break
    }
    this.fitPlate()
  }

  private fitPlate() {
    const { width, height } = this.words.node
    this.plate.setSize(Math.max(width, 20) + 2 * PADDING.x, Math.max(height, LINE_HEIGHT) + 2 * PADDING.y)
  }
}
