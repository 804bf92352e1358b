import { EventId, GameDefine } from '@/core/const'
import { BuildingGroup } from '@/core/const/buildings'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import type { Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, type Reply, RequestId } from '@/net'
import { tip } from '@/ui'
import { offerCoins } from '@/ui/shortages/offerCoins'
import type { BuildingItem } from './BuildingItem'
import { TrainingMark } from './TrainingMark'

const { Coin, Oil } = GameDefine.ResourceType
/** What the portal edition's adviser says about barracks that stand idle, by their group. */
const IDLE_TIPS: Record<number, string> = {
  [BuildingGroup.LAND_BARRACKS]: 'e_PeltoEventType_Army1',
  [BuildingGroup.SEA_BARRACKS]: 'e_PeltoEventType_Army2',
  [BuildingGroup.AIR_BARRACKS]: 'e_PeltoEventType_Army3',
}

const owned = (kind: number) => DATA.UserData.Resource.getResource(kind)

/** The text of a refusal other than status 3 may be a text id, empty, or not meant for players. */
function wordRefusal(reply: Reply<unknown>) {
  const words = LOCAL.getNetMsgText(reply.text)
  reply.explain(words && !reply.text.startsWith(words) ? reply.text : 'order_refused')
}

/** Barracks train units for a price, one after another. */
export class BuildingTraining {
  ProductingNode: Node | null = null
  private training: TrainingMark | null = null
  /** Which unit the bubble shows. */
  private trained = 0
  /** Units in the queue when it was last drawn. */
  private _oldCurProNum = 0
  /** Training progress of the first queued unit, from 0 to 1. */
  private progress = 0
  /** Units whose order hasn't been answered yet. */
  private ordered = 0

  get _maxProNum(): number {
    return setting(SETTING.trainingQueueLength)
  }

  /** Shows the bubble while units are in training or the building is selected; selection adds the price. */
  showTraining(this: BuildingItem, progress = this.progress): void {
    const record = this.BuildingData
    if (!record) return
    this.progress = progress
    const count = record.CurProductNum
    const isShown = this.Holding || count > 0
    if (isShown) this.InitProductingNode(record)
    this.NodeActive(this.ProductingNode, isShown)
    this.training?.showQueue(count, progress)
    this.showCostNode()
    if (count < this._oldCurProNum) this.training?.flash()
    this._oldCurProNum = count
  }

  private InitProductingNode(this: BuildingItem, { Data }: BuildingData) {
    // A merge can change which unit the building trains.
    if (this.trained === Data.para) return
    this.trained = Data.para
    this.ProductingNode = this.InitCommonButton(this.ProductingNode, 'ProductingNode')
    this.training = this.ProductingNode?.getComponent(TrainingMark) ?? null
    this.training?.showBuilding(Data)
  }

  private showCostNode(this: BuildingItem) {
    const { training, BuildingData: record } = this
    if (!training || !record) return
    const { produce_coin, produce_oil } = record.Data
    // A tap on the bubble pays at once, so whoever can tap it sees the price.
    training.costNode.active = this.Holding || record.CurProductNum >= this._maxProNum
    training.showMeans(produce_coin <= owned(Coin) && produce_oil <= owned(Oil))
  }

  /** Orders one more unit, which will stand near the building. On a slow line the taps come faster than the answers. */
  orderUnit(this: BuildingItem, { Id, Pos, Data, CurProductNum }: BuildingData): void {
    EVENT.emit(EventId.HideGuideTips)
    if (NET.isBehind()) return
    const { para, group, produce_coin, produce_oil } = Data
    const count = this.ordered + 1
    if (CurProductNum + count > this._maxProNum) return tip('110058')
    if (count * produce_coin > owned(Coin)) return offerCoins()
    if (count * produce_oil > owned(Oil)) return tip('100219')
    const place = this.map?.GetFreePosForArmy(Pos, para) ?? -1
    if (place === -1 || place === Pos) return tip('112254')
    const answered = this.map!.awaitPosForArmy(place, para)
    this.ordered = count
    NET.send(RequestId.BUILD_ORDER, { id: Id, ...GameTools.getMapPosByPosId(place) }, reply => {
      this.ordered--
      answered()
      wordRefusal(reply)
      if (!reply.ok || !this.isLive()) return
      GameTools.AddCoinCostExp(produce_coin, this.node)
      this.training?.flashCost(() => this.showCostNode())
    })
    const idleTip = IDLE_TIPS[group]
    if (idleTip) service('tutorial').removeNPCTalk(idleTip)
  }

  isProducting(this: BuildingItem): boolean {
    const record = this.BuildingData
    return (
      this.isArmyBuilding &&
      record !== null &&
      (record.ProductTime > DATA.ServerFloatTime || record.CurProductNum > 0)
    )
  }
}
