/*
 * Draws one tab of the strip: its name in both looks, the icon of the look that shows, and a red
 * point with a count. `init` must come before `setSel`, because the icon's name is read from the
 * stored tab. From then on the hub calls `setSel` at each change of selection, and
 * ACTIVITY_ICON_UPDATE counts the red points again.
 */
import { type Label, type Node, type Sprite, Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { RemoteImage } from '@/ui/widgets/RemoteImage'
import { type HubTab, redPointsOfTab } from './tabs'

/** One tab of the hub's strip. */
export class ActivityToggleCellComponent extends ComponentBase {
  static override readonly hears = hearing<ActivityToggleCellComponent>({
    ACTIVITY_ICON_UPDATE: 'updateActivityRedPoint',
  })

  selSprite!: Sprite
  unSelSprite!: Sprite
  selNode!: Node
  unsSelNode!: Node
  selNameLabel!: Label
  unSelNameLabel!: Label
  redNode!: Node
  redPointNums!: Label

  private tab: HubTab | null = null
  /**
   * Null until the first `setSel`, so that the first call draws the look even when the tab isn't
   * selected.
   */
  private isSelected: boolean | null = null

  init(tab: HubTab): void {
    this.tab = tab
    this.selNameLabel.text = this.unSelNameLabel.text = tab.activityName
    this.updateActivityRedPoint()
  }

  /** Loads only the icon of the look that shows. */
  setSel(selected: boolean): void {
    // Comes before the early return, so the toggle's check mark is set again even when the look
    // stays the same.
    this.node.getComponent(Toggle)!.isChecked = selected
    if (this.isSelected === selected) return
    this.isSelected = selected
    this.selNode.active = selected
    this.unsSelNode.active = !selected
    const icon = this.tab?.iconStr
    if (!icon) return
    if (selected) RemoteImage.showOn(this.selSprite, `activity/${icon}`)
    else RemoteImage.showOn(this.unSelSprite, `activity/${icon}_gray`)
  }

  updateActivityRedPoint(): void {
    const count = this.tab ? redPointsOfTab(this.tab) : 0
    this.redNode.active = count > 0
    this.redPointNums.text = String(count)
  }
}
