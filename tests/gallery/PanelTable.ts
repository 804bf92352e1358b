import { FRAME_TASKS } from '@/display/frames'
import { provideInstance } from '@/framework/service'
import { UIManager } from '@/ui'

/** Holds panels in a scene of the gallery, and goes with it. */
export class PanelTable extends UIManager {
  override cpnLoad(): void {
    provideInstance('ui', this)
    this.UICanvasNode = this.node
  }

  override cpnUpdate(): void {
    FRAME_TASKS.working()
  }
}
