import { escapeRichText, type Node, type RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BUBBLE_WORDS, widthOfWords } from './heights'

const { fontSize: FONT_SIZE, lineHeight: LINE_HEIGHT, maxWidth: MAX_WIDTH } = BUBBLE_WORDS
const SMALLEST = 6
/** Between the text and the bubble's edges. */
export const PADDING = { x: 18, y: 13 }

/** A speech bubble, as wide as its message has characters. A bubble with markup hugs its words. */
export class ChatBubble extends ComponentBase {
  words!: RichText
  plate!: Node

  private width = 0

  override cpnLoad(): void {
    // Words that come before their font are set again with it, and become wider.
    this.words.node.on('size-changed', this.fitPlate, this)
  }

  /** `room` is the most that the words may be high. */
  showText(text: string, room: number): void {
    this.width = widthOfWords(text)
    this.set(escapeRichText(text), room)
  }

  showMarkup(markup: string): void {
    this.width = 0
    this.set(markup, LINE_HEIGHT)
  }

  private set(markup: string, room: number) {
    const { words } = this
    words.maxWidth = this.width || MAX_WIDTH
    words.text = markup
    // The room is reckoned from the number of characters. Wide ones shrink to stay inside.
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
    this.plate.setSize((this.width || width) + 2 * PADDING.x, Math.max(height, LINE_HEIGHT) + 2 * PADDING.y)
  }
}
