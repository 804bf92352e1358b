import { serviceInUse } from '@/framework/service'
import type { DialogLine } from '../dialogs/lines'

/** Hold a line until the player's tap; the second one for a bubble of the main screen. */
const HOLDING_PANELS = ['NpcNoticePanel', 'NewGuideBlockPanel'] as const

/** Queues the lines of `NpcNoticePanel`, which shows one at a time. */
export class TutorialDialogs {
  private readonly waitingLines: DialogLine[] = []

  /** A line is on screen or waits for its turn. */
  get isTalking(): boolean {
    const ui = serviceInUse('ui')
    return this.waitingLines.length > 0 || HOLDING_PANELS.some(name => ui?.getUIByName(name))
  }

  /** Shows the line after those that came before it. A missing table row is skipped. */
  say(line: DialogLine | undefined): void {
    if (line && !this.waitingLines.some(({ id }) => id === line.id)) this.waitingLines.push(line)
    this.resumeDialogs()
  }

  /** Safe to call at any time: a line that shows, be it under another panel, is not cut short. */
  resumeDialogs(): void {
    const ui = serviceInUse('ui')
    if (this.waitingLines.length > 0 && !ui?.isAsked('NpcNoticePanel')) ui?.OpenUI('NpcNoticePanel')
  }

  takeLine(): DialogLine | undefined {
    return this.waitingLines.shift()
  }
}
