import { TABLE } from '@/core/table'
import { MarchState, MarchType } from '@/core/world'
import { FWSAssertCaches } from '@/display/assets'
import { type BatchLayer, ManualBatchFactory } from '@/display/batch'
import { host, Node, type Rect, type SpriteFrame } from '@/engine'
import { X } from '@/framework/errors'
import type { FMessage } from '@/framework/messages'
import type { MapLayer } from '../extensions'
import { MARCHES } from '../marches/Marches'
import { endOf, type MarchRecord, startOf } from '../marches/MarchRecord'
import { WorldMarchController as rules } from '../marches/WorldMarchController'
import type { WorldMapComponent } from '../scene/WorldMapComponent'
import { MarchLineColor_MY, MarchLineColor_OTHER_PLAYER } from '../WorldMapCommon'
import { WorldMapMarchData } from './WorldMapMarchData'
import { WorldMarchBattleEffectComponent } from './WorldMarchBattleEffectComponent'
import { WorldMarchComponent } from './WorldMarchComponent'
import { WorldMarchLabelComponent } from './WorldMarchLabelComponent'

const FOLDER = 'ko_prefab/world/march/'
export const MARCH_ASSETS = {
  army: `${FOLDER}prefabWorldMarch`,
  label: `${FOLDER}prefabWorldMarchLabel`,
  battleEffect: `${FOLDER}prefabWorldMarchBattleEffect`,
  line: 'texture/marchLine',
}
const CAR = `${FOLDER}prefabWorldMarch_car`

const INITIAL_LINES = 100
/** Only the first rallies show their members' avatars, whether they are in view or not. */
const RALLIES_WITH_HEADS = 3
/** Pixels around the view in which armies are drawn. */
const PADDING = 160
/** Seconds between two evaluations under a resting camera: armies walk into its view too. */
const EVALUATION = 0.25
/** Milliseconds from which a pass over all lines is logged. */
const SLOW_PASS = 3

/** The views of one shown march. Army and label exist only while it is near the camera. */
interface Views {
  march: MarchRecord
  line: WorldMapMarchData
  army?: WorldMarchComponent
  label?: WorldMarchLabelComponent
  battleEffect?: Node
}

/** Draws the marches: all lines in one batch, and the armies that are in view. */
export class MarchViews implements MapLayer {
  private readonly shown = new Map<string, Views>()
  private readonly lines: BatchLayer
  private readonly lineFrame: SpriteFrame
  private secondsToEvaluation = 0
  /** Where the camera stood at the last evaluation. */
  private evaluatedAt = { x: 0, y: 0 }

  constructor(private readonly scene: WorldMapComponent) {
    const node = new Node('marchLine')
    scene.worldNode.pathNode.addChild(node)
    const atlas = FWSAssertCaches.SpriteAtlasCaches.get(MARCH_ASSETS.line) ?? null
    this.lines = ManualBatchFactory.creatorBatchLayer(atlas, node, INITIAL_LINES, true)
    this.lineFrame = this.lines.getSpriteFrameNotNull('marchLine')
  }

  /** The camera has moved. The padding covers what it can pass until the next evaluation, unless it jumps. */
  refresh(): void {
    const { x, y } = this.scene.camera.node
    if (Math.hypot(x - this.evaluatedAt.x, y - this.evaluatedAt.y) > PADDING / 2) this.updatePaths()
  }

  update(dt: number): void {
    this.secondsToEvaluation -= dt
    if (this.secondsToEvaluation <= 0) this.updatePaths()
    this.updateMarchLineUV(dt)
  }

  leave(): void {
    for (const marchId of this.shown.keys()) this.hide(marchId)
  }

  onFMessage_WorldMapLoginCleanUpView(): boolean {
    this.leave()
    return true
  }

  /** A changed march goes on in its views. All changes of one frame lead to one evaluation, in the next. */
  onFMessage_WorldMapMarchViewUpdate({ data }: FMessage<'WorldMapMarchViewUpdate'>): boolean {
    this.secondsToEvaluation = 0
    const views = this.shown.get(data.marchId)
    if (data.delete) this.hide(data.marchId)
    else if (views) {
      this.hideBattleEffect(views)
      this.layLine(views)
      this.startArmy(views)
    }
    return true
  }

  onFMessage_WorldMapDelayDeleteMarchView({ data }: FMessage<'WorldMapDelayDeleteMarchView'>): boolean {
    this.hide(data)
    return true
  }

  onFMessage_WorldMapSetMarchBattleEffectShow({
    data,
  }: FMessage<'WorldMapSetMarchBattleEffectShow'>): boolean {
    const views = this.shown.get(data.marchId)
    if (views && data.isShow) {
      views.battleEffect ??= this.take(MARCH_ASSETS.battleEffect, this.scene.worldNode.effectsNode)
      views.battleEffect?.getComponent(WorldMarchBattleEffectComponent)?.init(data.marchId)
    } else if (views) this.hideBattleEffect(views)
    return true
  }

  private updatePaths() {
    this.secondsToEvaluation = EVALUATION
    this.evaluatedAt = this.scene.camera.node.position
    const view = this.scene.getViewportRect(PADDING, PADDING)
    let rallies = 0
    for (const march of MARCHES.march.values()) {
      const mayShowHeads = march.members > 0 && rallies++ < RALLIES_WITH_HEADS
      if (!rules.isShown(march)) {
        this.hide(march.marchId)
        continue
      }
      const views = this.shown.get(march.marchId) ?? this.show(march)
      this.layLine(views)
      if (isIn(view, march)) this.showArmy(views)
      else this.hideArmy(views)
      if (march.members > 0) views.army?.setHeaderVisible(mayShowHeads)
    }
  }

  private updateMarchLineUV(dt: number) {
    const began = host().now()
    for (const { line } of this.shown.values()) line.updateMarchLineUV(dt)
    const cost = host().now() - began
    if (cost >= SLOW_PASS) X.warn('updateMarchLineUV cost ms:', cost)
  }

  private show(march: MarchRecord): Views {
    const line = new WorldMapMarchData(
      startOf(march),
      endOf(march),
      colorOf(march),
      this.lines,
      this.lineFrame,
    )
    const views = { march, line }
    this.shown.set(march.marchId, views)
    return views
  }

  /** The ends also move without a change of the march, when the tile of a large object arrives. */
  private layLine({ march, line }: Views) {
    line.updateMarch(startOf(march), endOf(march), colorOf(march))
  }

  private hide(marchId: string) {
    const views = this.shown.get(marchId)
    if (!views) return
    this.shown.delete(marchId)
    views.line.destory()
    this.hideArmy(views)
    this.hideBattleEffect(views)
  }

  /** An army keeps its look while it is in view: a transport that has lost its crate returns in its car. */
  private showArmy(views: Views) {
    if (views.army) return
    const { armyNode, labelNode } = this.scene.worldNode
    const node = this.take(prefabOf(views.march), armyNode)
    if (!node) return
    views.march.armyNode = node
    views.army = node.getComponent(WorldMarchComponent)!
    views.label =
      this.take(MARCH_ASSETS.label, labelNode)?.getComponent(WorldMarchLabelComponent) ?? undefined
    this.startArmy(views)
  }

  private startArmy({ march, army, label }: Views) {
    const { armyHeaderNode: heads, armyHeaderBorderNode: borders } = this.scene.worldNode
    label?.init(march.marchId)
    army?.init(march.marchId, { heads, borders })
  }

  private hideArmy(views: Views) {
    if (views.army) this.scene.letGo(views.army.node)
    this.giveBack(views.army?.node)
    this.giveBack(views.label?.node)
    views.army = views.label = views.march.armyNode = undefined
  }

  private hideBattleEffect(views: Views) {
    this.giveBack(views.battleEffect)
    views.battleEffect = undefined
  }

  /** Undefined while a prefab without a pool is loading. */
  private take(prefab: string, layer: Node) {
    const { pools, prefabs } = this.scene
    const node = pools.hasPool(prefab) ? pools.getNode(prefab) : prefabs.create(prefab)
    if (node) layer.addChild(node)
    return node
  }

  private giveBack(node: Node | undefined) {
    if (!node?.isValid) return
    node.removeFromParent()
    this.scene.pools.putNode(node)
  }
}

function isIn(view: Rect, march: MarchRecord): boolean {
  const { x, y } = rules.getCurMarchProgress(march).curPos
  return x >= view.x && x <= view.x + view.width && y >= view.y && y <= view.y + view.height
}

const colorOf = (march: MarchRecord) =>
  rules.isOwn(march) && march.marchType !== MarchType.AIR_DROP_TRANSPORT
    ? MarchLineColor_MY
    : MarchLineColor_OTHER_PLAYER

function prefabOf({ marchType, marchState, marchSkin }: MarchRecord): string {
  if (marchType === MarchType.AIR_DROP_TRANSPORT && marchState !== MarchState.RETURNING) return CAR
  return (marchSkin && TABLE.getTableDataById('march_skin', marchSkin)?.anim) || MARCH_ASSETS.army
}
