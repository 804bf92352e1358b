import { parseMarkup } from './markup'
import { TextRenderer, type TextSpan } from './TextRenderer'

/**
 * A text with colours and underlines: `<color=#ff0000>red</color>`, also closed by `</c>`, `<u>underlined</u>`
 * and `<br/>`. What players wrote goes through `escapeRichText` first.
 */
export class RichText extends TextRenderer {
  protected spans(): TextSpan[] {
    return parseMarkup(String(this.text ?? ''))
  }
}
