import type { ReplyOf, Reward } from '#/protocol'
import { SOUND } from '@/core/sound'
import { DATA } from '@/data'
import { instantiate, type Node, ParticleSystem } from '@/engine'
import { service } from '@/framework/service'
import { NET, type Reply, RequestId } from '@/net'
import { withPrefab } from '../items/withPrefab'
import type { BuildingItem } from './BuildingItem'

const COIN_DROP = 'effect/prefab/Effect_jinbitiao'
const DOUBLE = 2

/** Collects a building's product and animates the reward. */
export class BuildingHarvest {
  /** A harvest request is pending. */
  isHarvesting = false
  private coinDrop: Node | null = null
  /** Rewards held back until the progress bar is full. */
  private rewards: Reward[] = []

  /** False when nothing is due. */
  GetProduct(this: BuildingItem): boolean {
    if (!this.BuildingData || this.BuildingData.ProductTime > DATA.ServerTime) return false
    this.DelayGetProduct()
    return true
  }

  DelayGetProduct(this: BuildingItem): void {
    if (this.isHarvesting || !this.BuildingData) return
    this.isHarvesting = true
    this.NodeActive(this.ProductComplete, false)
    NET.send(RequestId.GET_ORDER, { id: this.BuildingData.Id }, reply => this.GetProductCallBack(reply))
  }

  GetProductCallBack(this: BuildingItem, { data }: Reply<ReplyOf<'GET_ORDER'>>): void {
    this.isHarvesting = false
    // After a failed harvest the product must show again.
    this.redrawProduction()
    if (!data?.reward || !this.isLive()) return
    if (data.reward.resource?.coin && !this.AnimeRunning) {
      this.hop()
      this.PlayCoinDrop()
    }
    this.giveReward(data.reward, data.crit ? DOUBLE : 1)
  }

  OnProductGetClick(this: BuildingItem): void {
    if (this.ItemData?.click_sound) SOUND.playClip(this.ItemData.click_sound)
    this.GetProduct()
  }

  PlayCoinDrop(this: BuildingItem): void {
    if (this.coinDrop) return this.coinDrop.getComponent(ParticleSystem)?.restart()
    withPrefab(COIN_DROP, this, prefab => {
      if (this.coinDrop) return
      this.coinDrop = instantiate(prefab)
      this.coinDrop.position = this.ItemNode.position
      this.node.addChild(this.coinDrop)
    })
  }

  // ── rewards ──

  /** Flies a reward to the counters, or queues it until the building's progress bar finishes. */
  giveReward(this: BuildingItem, reward: Reward, rate = 1): void {
    if (!this.isLive()) return
    if (this.AnimeRunning) return this.AddAnimeFinishReward(reward)
    const from = this.map?.convertContainerToWorldPos(this.node.position)
    if (from) service('resFly').FlyFromPos(from, reward, { rate })
  }

  AddAnimeFinishReward(reward: Reward): void {
    this.rewards.push(reward)
  }

  RewardShow(this: BuildingItem): void {
    for (const reward of this.rewards.splice(0)) this.giveReward(reward)
  }
}
