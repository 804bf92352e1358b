import { DATA } from '@/data'
import { AllianceScienceType } from '@/data/alliance'
import type { Node } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import type { AllianceScienceItem } from './AllianceScienceItem'

declare module '@/framework/messages' {
  interface MessageData {
    AllianceMsgCloseScienceView: undefined
  }
}

/** The development lines that lead to a science, by its `lineIndex`. The first three branch off one stem. */
const BRANCHES = [
  [0, 1, 2],
  [0, 3],
  [0, 4],
]
const developmentLines = (lineIndex: number) => BRANCHES[lineIndex] ?? [lineIndex + 3]
/** The war line that leads to a science, by its position. None leads to the top of a column. */
const WAR_LINES: Record<number, number | undefined> = { 1: 0, 2: 3, 4: 1, 5: 4, 7: 2, 8: 5, 9: 6 }

/**
 * The tree of alliance sciences, on two tabs. The lines to open sciences are lit. It shows what the store has, and asks the
 * server for nothing.
 */
export class AllianceSciencePopup extends BaseUI {
  static override readonly hears = hearing<AllianceSciencePopup>({
    AllianceScienceInitData: 'updateView',
    AllianceScienceDonate: 'updateView',
    AllianceScienceRecommend: 'updateView',
    AllianceUpLevelScience: 'updateView',
    AllianceScienceDone: 'updateView',
  })

  developNode!: Node
  warNode!: Node
  devSprList!: Node[]
  warSprList!: Node[]
  devItemList!: AllianceScienceItem[]
  warItemList!: AllianceScienceItem[]

  private selectIndex = AllianceScienceType.develop

  override onShow(para: [ignored?: object]): void {
    super.onShow(para)
    service('alliance').markScienceClickedToday()
    this.onToggerDevelop()
  }

  onToggerDevelop(): void {
    this.select(AllianceScienceType.develop)
  }

  onToggetWar(): void {
    this.select(AllianceScienceType.war)
  }

  onFMessage_AllianceMsgCloseScienceView(): boolean {
    this.close()
    return true
  }

  updateView(): void {
    const { scienceDevDataList, scienceWarDataList } = DATA.UserData.Alliance.scienceData
    const isWar = this.selectIndex === AllianceScienceType.war
    const [sciences, cells, lines] = isWar
      ? [scienceWarDataList, this.warItemList, this.warSprList]
      : [scienceDevDataList, this.devItemList, this.devSprList]
    const lit = sciences.flatMap((science, place) => {
      if (!science.isLock() || place === 0) return []
      return isWar ? [WAR_LINES[place]] : developmentLines(science.lineIndex)
    })
    for (const [i, line] of lines.entries()) line.active = lit.includes(i)
    for (const [i, science] of sciences.entries()) cells[i]?.refreshView(science)
  }

  private select(tab: AllianceScienceType) {
    this.selectIndex = tab
    this.developNode.active = tab === AllianceScienceType.develop
    this.warNode.active = tab === AllianceScienceType.war
    this.updateView()
  }
}
