/*
 * Shows how many daily quests are finished, as text, as a bar and as reward boxes. Enabling it, a
 * new finished count or a full renewal redraws the whole row, while a box message redraws that box
 * alone. All values come from DATA.UserData and QuestController at the time of drawing.
 */
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import type { Label, ProgressBar } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { QuestController } from '../QuestController'
import type { DailyQuestBoxCellComponent } from './DailyQuestBoxCellComponent'

const { UN_FINISHED } = GameDefine.DailyQuestBoxState

/** How full the bar is, from 0 to 1. The boxes stand at even steps, the last one at its end. */
function barFill(finished: number, thresholds: number[], states: GameDefine.DailyQuestBoxState[]): number {
  // The first unfinished box marks the segment being filled. With none left, or an empty list, the
  // bar is full, which also keeps the division below from dividing by 0.
  const next = states.indexOf(UN_FINISHED)
  if (next < 0) return 1
  const [from, to] = [next === 0 ? 0 : thresholds[next - 1], thresholds[next]]
  // Thresholds 2, 4, 6, 8 with 5 finished and two boxes reached give (5 - 4) / (6 - 4) = 0.5, so
  // the bar stands at (2 + 0.5) / 4 = 0.625. Missing or equal thresholds count as 0.
  const rate = from === undefined || to === undefined || from === to ? 0 : (finished - from) / (to - from)
  // The clamp keeps a count that is out of step with the states inside its segment.
  return (next + Math.min(1, Math.max(0, rate))) / states.length
}

export const finishedText = (): string =>
  `(${DATA.UserData.getDailyQuestFinishCount}/${QuestController.Instance.getMaxCounts()})`

/** The count of today's finished quests, and the bar with the four boxes. */
export class DailyQuestProgressCellComponent extends FWSComponent {
  boxes!: DailyQuestBoxCellComponent[]
  bar!: ProgressBar
  finishedLabel!: Label

  override cpnEnable(): void {
    this.UpdateView()
  }

  UpdateView(): void {
    const { dailyQuestBoxStateArray: states, getDailyQuestFinishCount: finished } = DATA.UserData
    for (const i of this.boxes.keys()) this.showBox(i + 1)
    this.finishedLabel.text = finishedText()
    this.bar.progress = barFill(finished, QuestController.Instance.dailyQuestBoxCountsArray, states)
  }

  private showBox(id: number) {
    const count = QuestController.Instance.dailyQuestBoxCountsArray[id - 1]
    this.boxes[id - 1]?.init(id, count, DATA.UserData.dailyQuestBoxStateArray[id - 1])
  }

  onFMessage_MVC_DAILY_QUEST_FINISHED_UPDATE(): boolean {
    this.UpdateView()
    return true
  }

  onFMessage_MVC_UPDATE_ALL_DAILY_QUEST(): boolean {
    this.UpdateView()
    return true
  }

  onFMessage_MVC_DAILY_QUEST_BOX_UPDATE({ data }: FMessage<'MVC_DAILY_QUEST_BOX_UPDATE'>): boolean {
    // The message carries the box's number, counted from 1. The bar can stay: going from claimable
    // to finished doesn't move the first unfinished box.
    this.showBox(data)
    return true
  }
}
