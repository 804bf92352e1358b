import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { host, type Node, Sprite } from '@/engine'
import type { BuildingItem } from './BuildingItem'

const { Coin } = GameDefine.ResourceType

export enum Production {
  /** Not drawn yet. */
  Unknown = -1,
  Idle = 0,
  Producing = 1,
  Ready = 2,
}

/** The bubbles of idle buildings come together, every so many seconds. */
const IDLE_EVERY = 6
/** Rings grow in steps that can just be seen. */
const STEPS = 80
/** Seconds in which a bubble bobs by so many pixels, and a building breathes by a share of its height. */
const SWAY = { seconds: 1.2, bob: 6, breath: 0.025 }

/** Shows how far the production is: a ring while it runs, a bubble when there is something to take. */
export class BuildingProduction {
  _protuctSt = Production.Unknown
  /** True while the building is idle although it could train the player's best units. */
  FreeAnimeState = false
  ProductComplete: Node | null = null
  ProductResNode: Node | null = null
  BuildingFreeNode: Node | null = null
  /** The ready state was drawn as that of a house whose coins are fetched. */
  private wasCollected = false
  private isSwaying = false
  private bobbing: Node | null = null

  ProductStateUpdate(this: BuildingItem, record: BuildingData): void {
    const { ProductId, ProductTime, TotalTime } = record
    if (ProductId === 0) return
    const isCollected = ProductId === Coin && DATA.UserData.AutoHarvesting()
    const time = isCollected ? inCycle(record) : DATA.ServerFloatTime
    if (ProductTime <= 0) this.showIdle()
    else if (ProductTime > time) this.showProducing(1 - (ProductTime - time) / (TotalTime || 1))
    else this.showReady(isCollected)
    this.UpdateFreeNodeAnime(record)
  }

  /** Forces a full redraw on the next update. */
  redrawProduction(): void {
    this._protuctSt = Production.Unknown
  }

  private showIdle(this: BuildingItem) {
    if (this._protuctSt === Production.Idle) return
    this._protuctSt = Production.Idle
    this.NodeActive(this.ProductResNode, false)
    this.NodeActive(this.ProductComplete, false)
    if (this.isArmyBuilding) this.showTraining(0)
  }

  private showProducing(this: BuildingItem, progress: number) {
    if (this._protuctSt !== Production.Producing) {
      this._protuctSt = Production.Producing
      this.NodeActive(this.ProductComplete, false)
      if (!this.isArmyBuilding) {
        this.ProductResNode = this.InitCommonButton(this.ProductResNode, 'ProductResNode')
        this.NodeActive(this.ProductResNode, true)
      }
    }
    if (!this.isSeen) return
    const share = Math.floor(Math.min(1, Math.max(0, progress)) * STEPS) / STEPS
    if (this.isArmyBuilding) return this.showTraining(share)
    const bar = this.ProductResNode?.find('bgNode/circalBar')?.getComponent(Sprite)
    if (bar && bar.fillRange !== -share) bar.fillRange = -share
  }

  private showReady(this: BuildingItem, isCollected: boolean) {
    if (this._protuctSt === Production.Ready && this.wasCollected === isCollected) return
    this._protuctSt = Production.Ready
    this.wasCollected = isCollected
    // A trained unit needs no harvest: the server pushes it.
    if (this.isArmyBuilding) return this.showTraining(1)
    this.NodeActive(this.ProductResNode, false)
    if (isCollected) this.AutoCollectShow()
    else this.ProductComplete = this.InitCommonButton(this.ProductComplete, 'ProductComplete')
    this.NodeActive(this.ProductComplete, !isCollected && !this.isHarvesting)
  }

  private UpdateFreeNodeAnime(this: BuildingItem, { Data }: BuildingData) {
    const isIdle = this.isArmyBuilding && this._protuctSt === Production.Idle
    this.FreeAnimeState = isIdle && Data.level === DATA.UserData.getBuildingMaxLevel(Data.group)
    if (!this.FreeAnimeState) this.NodeActive(this.BuildingFreeNode, false)
    else if (DATA.ServerTime % IDLE_EVERY === 0) {
      this.BuildingFreeNode = this.InitCommonButton(this.BuildingFreeNode, 'BuildingFreeNode')
      this.NodeActive(this.BuildingFreeNode, true)
    }
  }

  // ── idle animation ──

  /** Called each frame: sways a building whose product is ready. */
  sway(this: BuildingItem): void {
    const isReady = this._protuctSt === Production.Ready && !this.wasCollected && !this.isHarvesting
    if (!isReady || this.isArmyBuilding) {
      if (this.isSwaying) this.swayTo(0)
      this.isSwaying = false
    } else if (this.isSeen) {
      this.isSwaying = true
      // Offsets the phase so that neighbours don't sway in sync.
      const turns = host().now() / 1000 / SWAY.seconds + this.order * 0.37
      this.swayTo(Math.sin(2 * Math.PI * turns))
    }
  }

  private swayTo(this: BuildingItem, share: number) {
    this.bobbing ??= this.ProductComplete?.find('bubble/shape') ?? null
    const [figure] = this.ItemNode.children
    if (this.bobbing) this.bobbing.y = (share * SWAY.bob) / 2
    if (figure) figure.setScale(1 - (share * SWAY.breath) / 3, 1 + share * SWAY.breath)
  }
}

/** While the collector works, production repeats: maps the current time into the house's first cycle. */
function inCycle({ ProductTime, TotalTime }: BuildingData): number {
  const { ServerTime, ServerFloatTime } = DATA
  if (ServerTime <= ProductTime || TotalTime <= 1) return ServerFloatTime
  return ServerFloatTime - Math.ceil((ServerTime - ProductTime) / TotalTime) * TotalTime
}
