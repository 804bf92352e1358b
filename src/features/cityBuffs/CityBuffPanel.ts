/*
 * Asks the server when the peace shield ends, lists bonus rows under their titles, and counts the
 * shield down each second. The answer stores the end time, which the tick turns into text against
 * the server clock. The rows are copied from templates and filled on show; after that they tick by
 * themselves.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, Label, type Node } from '@/engine'
import { offerShield } from '@/features/world'
import { NET, RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { CityBuffItemLabel } from './CityBuffItemLabel'
import { type BuffLine, buildingBuffs, cityBuffs } from './sections'

const BUILDING_VIEW = 1

/** The peace shield, and below it the bonuses of the buildings (view 1) or of the whole city (view 2). */
export class CityBuffPanel extends BaseUI {
  stateLabel!: Label
  content!: Node
  /** Templates of a section's title and of a bonus. */
  titleItem!: Node
  buffItem!: Node

  /** The server second at which the shield ends; -1 until the server has answered. */
  private _HomeProtectTime = -1
  private lastAsked: object | null = null

  override onShow(para: [viewType?: number]): void {
    super.onShow(para)
    this.UpdateProtectState()
    // Showing the panel again would otherwise append to the rows of the last time.
    this.content.destroyChildren()
    if (para[0] === BUILDING_VIEW) return this.AddBuffItem('100131', buildingBuffs())
    this.AddBuffItem('kingdom_080', cityBuffs(1))
    this.AddBuffItem('kingdom_081', cityBuffs(2))
  }

  private AddBuffItem(title: string, lines: BuffLine[]) {
    this.add(this.titleItem).getComponentInChildren(Label)!.text = LOCAL.getText(title)
    for (const line of lines) this.add(this.buffItem).getComponent(CityBuffItemLabel)!.UpdateItem(line)
  }

  private add(template: Node): Node {
    const node = instantiate(template)
    node.active = true
    this.content.addChild(node)
    return node
  }

  private UpdateProtectState() {
    // A fresh object marks the latest request, so an answer that a later request has overtaken is
    // dropped.
    const asked = (this.lastAsked = {})
    NET.send(RequestId.GET_MYWORLDCITY_SHIELD, {}, ({ data }) => {
      if (!data || !this.isLive() || asked !== this.lastAsked) return
      this._HomeProtectTime = data.shieldTime ?? 0
      this.stateLabel.text = LOCAL.getText(this._HomeProtectTime > DATA.ServerTime ? '100134' : '100133')
    })
  }

  override cpnUpdate1000MS(): void {
    // Before the answer the end is -1, so the difference is negative and the text is the same as
    // for an ended shield.
    const left = this._HomeProtectTime - DATA.ServerTime
    this.stateLabel.text = left > 0 ? GameTools.getSimpleTimeShow(left) : LOCAL.getText('100133')
  }

  onOpenProtectClick(): void {
    offerShield(this._HomeProtectTime, () => {
      tip('101074')
      if (this.isLive()) this.UpdateProtectState()
    })
  }
}
