import type { Promotion } from '#/protocol/account'

/** Another game that the player may try for a reward. */
export class PromotionData {
  readonly Id: number | string
  readonly AppId: string
  readonly Path: string
  readonly AppName: string
  readonly DialogId: string
  readonly Icon: string
  readonly Image: string
  /** 0 not tried, -1 tried too shortly yet, 1 reward ready, 2 reward taken. */
  Status: number
  /** A row of the table "reward". */
  readonly Reward: number
  /** Minutes to stay before the reward. */
  readonly TimeLimit: number
  readonly Diamond: number

  constructor(data: Promotion) {
    this.Id = data.id ?? ''
    this.AppId = data.appid ?? ''
    this.Path = data.path ?? ''
    this.AppName = data.app_name ?? ''
    this.DialogId = data.dialogId ?? ''
    this.Icon = data.icon ?? ''
    this.Image = data.image ?? ''
    this.Status = data.status ?? 0
    this.Reward = data.rewardId ?? 0
    this.TimeLimit = data.time_limit ?? 0
    this.Diamond = data.diamond_reward ?? 0
  }

  UpdateStatus(status: number): void {
    this.Status = status
  }
}
