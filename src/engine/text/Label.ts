import { TextRenderer, type TextSpan } from './TextRenderer'

/** A text of one colour. */
export class Label extends TextRenderer {
  protected spans(): TextSpan[] {
    return [{ text: String(this.text ?? '') }]
  }
}
