/*
 * Fits the panel to the height asked for and writes the text into either the plain or the rich
 * label, showing only that one's node.
 */
import type { Label, Node, RichText } from '@/engine'
import { X } from '@/framework/errors'
import { BaseUI } from '../base'

const LOWEST = 444
const HIGHEST = 950

/** A text under a title: `UI.OpenUI('DetailPanel', title, content, 750, true)` is 750 high and understands colours. */
export class DetailPanel extends BaseUI {
  LabTitle!: Label
  LabContent!: Label
  richTextContent!: RichText
  labNode!: Node
  richTextNode!: Node
  outNode!: Node

  override onShow(para: [title: string, content: string, height?: number, useRichText?: boolean]): void {
    super.onShow(para)
    const [title, content, height = LOWEST, useRichText = false] = para
    // An empty title or content counts as missing, and then both labels are left blank.
    const isWhole = Boolean(title && content)
    if (!isWhole) X.log('需要四个参数  标题   内容   高度   是否使用富文本   ')
    // 300 becomes 444, and 2000 becomes 950.
    this.outNode.height = Math.min(Math.max(height, LOWEST), HIGHEST)
    this.labNode.active = !useRichText
    this.richTextNode.active = useRichText
    const shown = useRichText ? this.richTextContent : this.LabContent
    shown.text = isWhole ? content : ''
    this.LabTitle.text = isWhole ? title : ''
  }

  OnCloseClick(): void {
    this.close()
  }
}
