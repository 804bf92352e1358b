import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { Label, type Node, point, runAction, scaleTo, sequence, toWorld } from '@/engine'
import { findService, service } from '@/framework/service'
import { UI } from '@/ui'
import type { BuildingItem } from './BuildingItem'

const { Collector } = GameDefine.BuildingType
/** Flight time of the coins, in seconds. */
const FLIGHT = 1.8
const BEAT = 0.1
/** Path of the model's effect node that plays while the collector works. */
const AT_WORK = 'building_shougeji/Effect_jinbishougeji'

/** The automatic collector: it fetches the coins of all houses, and the player takes them here. */
export class BuildingCollector {
  AutoCollectNode: Node | null = null
  CoinCollectNode: Node | null = null
  /** Where the coins of the houses fly to. */
  CollectTargetIcon: Node | null = null
  /** The icon that pulses when coins arrive. */
  CollectIcon: Node | null = null
  private CollectAniming = false
  declare readonly BuildingData: BuildingData | null

  get isCollector(): boolean {
    const { BuildingData: record } = this
    return record?.Data.type === Collector && record.Broken !== 1
  }

  /** Coins that the player can take here. */
  get waitingCoins(): number {
    return (this.BuildingData?.ProCount ?? 0) + DATA.UserData.CacheResource
  }

  /** Once a second. */
  SecondUpdate(this: BuildingItem): void {
    if (!this.isCollector) return
    if (!this.CollectTargetIcon) {
      const target = this.NodeByKey('CollectTargetNode')
      if (target) target.position = this.ItemNode.position
      this.CollectTargetIcon = target?.find('node/collectTargetIcon') ?? null
    }
    this.NodeActive(this.ItemNode.find(AT_WORK), DATA.UserData.AutoHarvesting())
    this.showCollected()
  }

  /** Shows the coin bubble or the collector's panel button. A selected collector always shows the button. */
  showCollected(this: BuildingItem): void {
    const coins = this.Holding ? 0 : this.waitingCoins
    if (coins > 0) {
      this.CoinCollectNode = this.InitCommonButton(this.CoinCollectNode, 'CoinCollectNode')
      this.CollectIcon = this.CoinCollectNode?.find('ItemName/collectIcon') ?? null
      const label = this.CoinCollectNode?.find('ItemName/Label')?.getComponent(Label)
      if (label) label.text = GameTools.GetLargeNumberShow(coins)
    } else this.AutoCollectNode = this.InitCommonButton(this.AutoCollectNode, 'AutoCollectNode')
    this.NodeActive(this.CoinCollectNode, coins > 0)
    this.NodeActive(this.AutoCollectNode, coins === 0)
  }

  OnShowAutoCollect(this: BuildingItem): void {
    findService('taskGuide')?.CheckClickTarget(this.AutoCollectNode?.find('Enter') ?? null)
    UI.OpenUI('AutoCollectTile', this.BuildingData)
  }

  /** Called on a house: sends its coins to the collector. Off-screen houses skip the animation. */
  AutoCollectShow(this: BuildingItem): void {
    const { BuildingData: record, map } = this
    const collector = map?.getBuildingItemById(DATA.UserData.Harvester?.Id ?? '')
    if (!record || !map || !collector?.CollectTargetIcon) return
    DATA.UserData.UpdateHaverstData(record)
    if (!this.isSeen) return
    const reward = { resource: { coin: record.Data.para } }
    const from = toWorld(this.node, point())
    service('resFly').FlyFromPos(from, reward, { target: collector.CollectTargetIcon, layer: map.resFlyNode })
  }

  ClllectEffect(this: BuildingItem): void {
    if (this.CollectAniming) return
    this.CollectAniming = true
    this.cpnScheduleOnce(this, this.DelayCollectEffect, FLIGHT)
  }

  DelayCollectEffect(this: BuildingItem): void {
    this.CollectAniming = false
    if (!this.CollectIcon) return
    const beat = [scaleTo(BEAT, 1.5), scaleTo(BEAT, 1)]
    runAction(this.CollectIcon, sequence(...beat, ...beat))
  }
}
