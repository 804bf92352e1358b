/*
 * Fills a row with a bonus's name and value, then rewrites the name each second with the time left
 * while the line has an end time. `UpdateItem` stores the line that the tick reads, so a label
 * does nothing before its first call.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { Color, type Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { type BuffLine, valueText } from './sections'

const RUNNING = Color.fromHex('ff6600')

/** A bonus and its value. The name of a timed one counts down. */
export class CityBuffItemLabel extends ComponentBase {
  LabText!: Label
  LabValue!: Label

  private line: BuffLine | null = null

  UpdateItem(line: BuffLine): void {
    this.line = line
    this.LabText.text = LOCAL.getText(line.buff.string)
    this.LabValue.text = valueText(line)
    this.LabText.node.color = line.endTime ? RUNNING : Color.BLACK
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    // An end time of 0 or undefined leaves the plain name standing.
    if (!this.line?.endTime) return
    const left = this.line.endTime - DATA.ServerTime
    const time =
      left > 0 ? LOCAL.getText('100288') + GameTools.getSimpleTimeShow(left, true) : LOCAL.getText('101114')
    this.LabText.text = `${LOCAL.getText(this.line.buff.string)}（${time}）`
  }
}
