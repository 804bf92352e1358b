/*
 * Lays the science rows out in a grid, by the positions in their table. `fill` queues a task for
 * each cell and a last one for the lines, which need the rows and locks of the finished cells. All
 * the tasks carry one name, by which a new fill or the disabling of the component removes those
 * still waiting.
 */
import { GameDefine } from '@/core/const'
import { FRAME_TASKS, FrameTask } from '@/display/frames'
import { instantiate, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { ScienceController } from '../rules/ScienceController'
import { ScienceItemNew } from './ScienceItemNew'

const TREE = 1
const COLUMNS = 4
const TASK = 'FillSciencePage1Task'
const { ArmyBoost, BuildBuilding } = GameDefine.ScienceType

/** The grid of the science screen. It fills one cell a task, and reuses the cells of the fill before. */
export class ScienceTree extends ComponentBase {
  Content!: Node
  ScienceItemNewPrefab!: Prefab

  fill(): void {
    const rows = [...ScienceController.getScienceArrByType(TREE).values()]
    // Positions count from 1 and places from 0: pos_y 2 with pos_x 3 gives (2 - 1) * 4 + 3 - 1 =
    // 6. A place without an entry becomes a gap.
    const byPlace = new Map(rows.map(row => [(row.pos_y - 1) * COLUMNS + row.pos_x - 1, row]))
    const count = COLUMNS * Math.max(0, ...rows.map(row => row.pos_y))
    FRAME_TASKS.removeTask(TASK)
    for (let place = 0; place < count; place++)
      FRAME_TASKS.addTask(new FrameTask(() => this.cellAt(place).UpdateItem(byPlace.get(place)), TASK))
    FRAME_TASKS.addTask(new FrameTask(() => this.UpdateItemLines(), TASK))
  }

  override cpnDisable(): void {
    FRAME_TASKS.removeTask(TASK)
  }

  private cellAt(place: number): ScienceItemNew {
    // Relies on places coming in ascending order, so that an appended node lands at exactly
    // `place`.
    if (!this.Content.children[place]) this.Content.addChild(instantiate(this.ScienceItemNewPrefab))
    return this.Content.children[place]!.getComponent(ScienceItemNew)!
  }

  private UpdateItemLines() {
    const cells = this.Content.children.map(node => node.getComponent(ScienceItemNew)!)
    for (const [place, cell] of cells.entries()) {
      const type = cell.ScienceData?.type
      const below = cells[place + COLUMNS]
      if (!below?.ScienceData || type === undefined || type === ArmyBoost || type === BuildBuilding)
        cell.HideLine()
      else cell.UpdateLineState(!below.ScienceLocked)
    }
  }
}
