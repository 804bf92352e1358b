/*
 * Draws one promoted game and moves it from the try over the waiting time to the claim and the
 * link. Clicks report to the server and then call `advance`, which stores the new status in the
 * entry and redraws. Each redraw passes through `resolvedStatus`, which may correct the stored
 * status by the clock, so the status handed to `advance` isn't necessarily the one shown.
 */
import { PromotionOp, PromotionStatus } from '@/core/const/account'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { DATA } from '@/data'
import type { PromotionData } from '@/data/share'
import type { Label, Node, Sprite } from '@/engine'
import { LocalStorageUtils } from '@/framework/storage'
import { NET, RequestId } from '@/net'
import { PF } from '@/platform'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { MItemRender } from '@/ui/lists'

const { Waiting, New, Claimable, Done } = PromotionStatus

/** The device keeps the server time of the last try under this key, in seconds. */
const tryTimeKey = ({ Id }: PromotionData) => `Promotion_Time_${Id}`

/**
 * Only waiting and claimable entries depend on the clock. Without diamonds there is nothing to
 * claim, so they count as done. `TimeLimit` is in minutes: a try at second 1000 with a limit of 5
 * is waiting at 1200 and claimable from 1300. If the device holds no try time, it counts as 0 and
 * the entry is claimable.
 */
function resolvedStatus(entry: PromotionData): number {
  const { Status, Diamond, TimeLimit } = entry
  if (Status !== Waiting && Status !== Claimable) return Status
  if (!Diamond) return Done
  if (!TimeLimit) return Status
  const triedAt = Number(LocalStorageUtils.get(tryTimeKey(entry))) || 0
  return triedAt + 60 * TimeLimit <= DATA.ServerTime ? Claimable : Waiting
}

/** The row of a promoted game. It leads through try, wait, claim and go. */
export class PromotionItem extends MItemRender<PromotionData> {
  icon!: Sprite
  nameLabel!: Label
  descLabel!: Label
  rewardBox!: Node
  rewardLabel!: Label
  tryBtn!: Node
  waitMark!: Node
  claimBtn!: Node
  gotoBtn!: Node

  private readonly asker = new Asker(this)

  override setData(entry: PromotionData): void {
    super.setData(entry)
    // Emptied first, so a reused row doesn't keep the picture of the game it showed before.
    this.icon.spriteFrame = null
    UpdateSpriteFrame(`UI/ko_common/${entry.Icon}`, this.icon)
    this.nameLabel.text = LOCAL.getText(entry.AppName)
    this.rewardLabel.text = `x${entry.Diamond}`
    this.refreshStatus()
  }

  onClickTry(): void {
    // Held here because the row may show another entry by the time the server answers.
    const entry = this._data!
    this.jump(() => {
      if (!this.isLive()) return
      NET.send(RequestId.PromotionOP, { op: PromotionOp.Tried, id: entry.Id }, ({ ok }) => {
        if (!ok) return
        // Must be stored before `advance`: the redraw reads it and turns claimable into waiting
        // until the time is up. The other way round, the claim button would show at once.
        if (entry.TimeLimit) LocalStorageUtils.set(tryTimeKey(entry), String(Math.floor(DATA.ServerTime)))
        this.advance(entry, Claimable)
      })
    })
  }

  onClickGoto(): void {
    this.jump()
  }

  onClickReward(): void {
    const entry = this._data!
    this.asker.send(RequestId.PromotionOP, { op: PromotionOp.Claim, id: entry.Id }).always(({ data }) => {
      if (!data) return
      UI.OpenUI('CommonRewardPanel', { serverReward: data })
      this.advance(entry, Done)
    })
  }

  private jump(opened?: () => void) {
    const { AppId, Path } = this._data!
    PF.jumpToAnotherPrograme(AppId, Path, DATA.UserData.StrUid, opened)
  }

  /**
   * The entry is updated even if the row is gone, since the list in the user data holds it and
   * shows it again later.
   */
  private advance(entry: PromotionData, status: number) {
    entry.UpdateStatus(status)
    if (this.isLive()) this.refreshStatus()
  }

  private refreshStatus() {
    const entry = this._data!
    const status = resolvedStatus(entry)
    // Written back so that the entry agrees with the buttons drawn below.
    entry.UpdateStatus(status)
    this.waitMark.active = status === Waiting
    this.tryBtn.active = status === New
    this.claimBtn.active = status === Claimable
    this.gotoBtn.active = status === Done
    // The waiting time is described only while a reward is still open; otherwise the game's own
    // text stands there.
    const isRewardOpen = status !== Done && entry.Diamond > 0
    this.rewardBox.active = isRewardOpen
    this.descLabel.text =
      isRewardOpen && entry.TimeLimit
        ? LOCAL.getText('100101', entry.TimeLimit)
        : LOCAL.getText(entry.DialogId)
  }
}
