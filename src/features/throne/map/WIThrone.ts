/*
 * Shows the throne or a tower on the map with its name, war or peace, and the time left until the
 * state changes. `InitItem` sets the item up, `UpdateItem` redraws the state when the throne's
 * data changes, and the tick in between moves only the clock. Attack events load an effect and
 * play it on the item.
 */
import { WorldSiteState } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, type Label, type Node, type Prefab, type Sprite } from '@/engine'
import { hearing } from '@/framework/events'
import { LoadManager } from '@/ui'
import { LabelBlock } from '@/ui/worldMap/LabelBlock'
import { showState } from '@/ui/worldMap/stateLooks'

/**
 * The id in the table "throne" whose item shows the hit; the others show a shot.
 */
const THRONE = 1001

/** The throne or one of its towers on the world map. */
export class WIThrone extends LabelBlock {
  static override readonly hears = hearing<WIThrone>({
    ThroneDataUpdate: 'UpdateItem',
    ThroneTowerAttack: 'ThroneTowerAttack',
  })

  ShildNode!: Node
  LabName!: Label
  LabState!: Label
  StateIcon!: Sprite
  LabTime!: Label
  TimeNode!: Node
  EffectNode!: Node
  private throneId = 0

  InitItem(throneId: number, uiLayer: Node, zIndex: number): void {
    this.liftLabels(uiLayer, zIndex)
    this.throneId = Number(throneId)
    const row = TABLE.getTableDataById('throne', throneId)
    if (row) this.LabName.text = LOCAL.getText(row.name)
    this.UpdateItem()
  }

  UpdateItem(): void {
    const isWar = Number(DATA.UserData.ThroneData.IsFight) === 1
    this.ShildNode.active = !isWar
    showState(isWar ? WorldSiteState.FIGHT : WorldSiteState.PEACE, this.LabState, this.StateIcon)
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const left = Number(DATA.UserData.ThroneData.NextTime) - DATA.ServerTime
    this.TimeNode.active = left > 0
    // At zero or below only the node is hidden; the label keeps its last text unseen.
    if (left > 0) this.LabTime.text = GameTools.getSimpleTimeShow(left)
  }

  /** The tower on that tile has fired at the throne. */
  ThroneTowerAttack({ x, y }: { x?: number; y?: number }): void {
    // The throne reacts whichever tower fired, a tower only when the event's tile is its own. A
    // missing coordinate becomes NaN, which equals no position, so no tower plays.
    const row = TABLE.getTableDataById('throne', this.throneId)
    if (this.throneId === THRONE) this.play('Effect_guowangpifu_shouji')
    else if (row?.pos_x === Number(x) && row.pos_y === Number(y)) this.play('Effect_daodanfashejing')
  }

  private play(effect: string) {
    const show = (_: Error | null, prefab: Prefab | null) => {
      if (!prefab) return
      // Cleared only after the prefab has loaded: the old effect stays until the new one can
      // replace it, and effects don't pile up.
      this.EffectNode.destroyChildren()
      this.EffectNode.addChild(instantiate(prefab))
    }
    LoadManager.loadPrefab(`effect/prefab/${effect}`, show, this)
  }
}
