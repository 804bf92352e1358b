/*
 * Moves one army along its march, looking its record up by id at each update. For each leg, init
 * turns the army to its direction, prepares heads and crate, and places it. From then on the
 * updates move the node, make the column hop and let the heads follow, until a battle hides the
 * army and calls for the battle effect. MarchViews creates and removes the view, and hears the
 * messages sent here.
 */
import { GameDefine } from '@/core/const'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import type { Node, Prefab, Sprite, SpriteFrame } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { FWS2DUtils } from '@/framework/tool'
import { UI } from '@/ui'
import { MARCHES } from '../marches/Marches'
import { endOf, type MarchRecord, startOf } from '../marches/MarchRecord'
import { WorldMarchController as rules } from '../marches/WorldMarchController'
import { FACINGS, type Facing, facingOf, leadsFirst } from './facing'
import { type HeadLayers, RallyHeads } from './RallyHeads'

/** The column rattles along: pixels up, and radians a second. */
const HOP = { height: 2.5, pace: 11 }

/** A marching army on the map. */
export class WorldMarchComponent extends FWSComponent {
  right!: Node
  rightup!: Node
  up!: Node
  leftup!: Node
  left!: Node
  leftbottom!: Node
  bottom!: Node
  rightbottom!: Node
  btnClickNode!: Node
  /** Only in prefabs that show the members of a rally. */
  headerBorder: SpriteFrame | null = null
  headerPrefab: Prefab | null = null
  /** Only in the transport's prefab. */
  AirDropIcon: Sprite | null = null

  private marchId = ''
  private facing: Facing = 'right'
  private heads: RallyHeads | null = null
  /**
   * Seconds spent moving, which drive the hop; they stop growing at the end of the line, so the
   * column freezes there.
   */
  private walked = 0

  /** Also for each new leg of the same march. */
  init(marchId: string, headLayers: HeadLayers): void {
    this.marchId = marchId
    const march = MARCHES.march.get(marchId)
    // Also brings back an army that a battle hid on its previous leg.
    this.node.active = march !== undefined
    if (!march) return
    this.setDir(march)
    // Heads from an earlier leg are kept; they are built only if there are none.
    this.heads ??= this.createHeaders(march, headLayers)
    this.showCrate(march)
    this.btnClickNode.active = true
    // A step of 0 seconds puts the army in its place at once, or hides it if it is already
    // fighting.
    this.cpnUpdate(0)
    if (MARCHES.clickUIMyMarchId !== marchId) return
    // Cleared before the panel opens, so that the next leg does not open it again.
    MARCHES.clickUIMyMarchId = ''
    this.showDetailPanel()
  }

  setHeaderVisible(visible: boolean): void {
    this.heads?.show(visible)
  }

  override cpnUpdate(dt: number): void {
    const march = MARCHES.march.get(this.marchId)
    if (!march) return
    const progress = rules.getCurMarchProgress(march)
    const column = this[this.facing]
    this.node.setPosition(progress.curPos.x, progress.curPos.y)
    if (progress.rate < 1) this.walked += dt
    // The absolute sine keeps the column between 0 and 2.5 pixels up: after 0.1 seconds it is
    // sin(1.1) * 2.5, about 2.2.
    column.y = HOP.height * Math.abs(Math.sin(HOP.pace * this.walked))
    this.heads?.follow(column, leadsFirst(this.facing))
    if (!rules.isInBattle(march, progress)) return
    this.node.active = false
    send('WorldMapSetMarchBattleEffectShow', { marchId: this.marchId, isShow: true })
  }

  override cpnUpdate1000MS(): void {
    if (rules.checkDelayDelete(MARCHES.march.get(this.marchId)))
      send('WorldMapDelayDeleteMarchView', this.marchId)
  }

  override cpnDisable(): void {
    // The heads lie in layers outside this node and would stay behind on the map. Null lets the
    // next init build new ones.
    this.heads?.destroy()
    this.heads = null
  }

  onBtnClick(): void {
    this.showDetailPanel()
  }

  onFMessage_WorldMapShowMarchDetail({ data }: FMessage<'WorldMapShowMarchDetail'>): boolean {
    if (data === this.marchId) this.showDetailPanel()
    return true
  }

  private showDetailPanel() {
    UI.OpenUI('WorldUIMarchDetailInfo', this.marchId)
    // The details of a march that has just arrived are gone by now, and nothing else would free the camera.
    if (UI.isAsked('WorldUIMarchDetailInfo')) send('WorldMapViewLockCamera', { targetNode: this.node })
  }

  private setDir(march: MarchRecord) {
    const { facing, turn } = facingOf(FWS2DUtils.angle(startOf(march), endOf(march), true))
    this.facing = facing
    // The other columns go back to angle 0, so no turn from an earlier leg remains on them.
    for (const one of FACINGS) {
      this[one].active = one === facing
      this[one].angle = one === facing ? turn : 0
    }
  }

  private createHeaders({ avatars }: MarchRecord, layers: HeadLayers) {
    const { headerBorder, headerPrefab } = this
    // No avatars, or a prefab without the head assets, means an army without heads, which the
    // callers allow for.
    if (avatars.length === 0 || !headerBorder || !headerPrefab) return null
    if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.rally_march_avatar)) return null
    return new RallyHeads(avatars, layers, headerBorder, headerPrefab)
  }

  private showCrate({ marchType, deploy }: MarchRecord) {
    if (!this.AirDropIcon) return
    const crate =
      marchType === MarchType.AIR_DROP_TRANSPORT && deploy && TABLE.getTableDataById('deploy', deploy)
    // The icon hides for other march types, and also when the deploy id is empty or has no row in
    // the table.
    this.AirDropIcon.node.active = Boolean(crate)
    if (crate)
      UpdateSpriteFrame(`image/world_common/worldmarch_airdrop_icon_${crate.plot_quality}`, this.AirDropIcon)
  }
}
