/*
 * Draws one box at a time from the activity's targets, with its key count, gold price and rewards,
 * and sends the request that opens it. `open` reads the prices, and `draw` does nothing until
 * there are some. Sending a request sets `_openingBox`, which makes `draw` skip, so that updates
 * arriving meanwhile can't swap in the next box. `refreshView` lifts that hold and draws again, on
 * `ActivityShareBoxRefresh` or after a reply without data.
 */
import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button, Label, Node, Prefab, Sprite, SpriteFrame } from '@/engine'
import { hearing } from '@/framework/events'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { ActivityConfig, ActivityTargetConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { showRewards } from '../views/drawing'
import { inviteAt } from './shareAt'

const { REWARDED, OVERDUE } = GameDefine.ActivityTargetState
const [WITH_KEYS, WITH_GOLD] = [0, 1]

/**
 * A missing or empty setting reads as "0", so the texts below still get a number.
 */
const setting = (id: number) => GameTools.getDataConfigData(id) || '0'

/** Boxes that open one after the other: the first for free, the others with keys from friends or with gold. */
export class ActivityShareBox extends ActivityView {
  static override readonly hears = hearing<ActivityShareBox>({
    [EventId.ActivityShareBoxRefresh]: 'refreshView',
  })

  boxIcon!: Sprite
  boxOpenIcon!: Sprite
  keyBtn!: Button
  diamondBtn!: Button
  freeBtn!: Button
  notFreeBtnNode!: Node
  keyNumLabel!: Label
  myKeyNum!: Label
  diamondNumLabel!: Label
  desc!: Label
  descNewPeople!: Label
  icons: SpriteFrame[] = []
  openIcons: SpriteFrame[] = []
  stars!: Node[]
  PropItemPrefab!: Prefab
  LayOut!: Node

  private _diamondNum: string[] = []
  private _needDiamond = 0
  private _atarget: ActivityTargetConfig | null = null
  /** Keeps the opened box on screen until its reward panel has closed. */
  private _openingBox = false
  private readonly asker = new Asker(this)

  /**
   * A message without `aid` gives NaN, which equals no id. This calls `refresh` and not
   * `refreshView`, so a box that is being opened stays on screen.
   */
  onFMessage_MVC_ACTIVITY_STATE_UPDATE({ data }: FMessage<'MVC_ACTIVITY_STATE_UPDATE'>): boolean {
    if (Number(data?.aid) === this.activityId) this.refresh()
    return true
  }

  refreshView(): void {
    this._openingBox = false
    this.refresh()
  }

  onKeyOpenClick(): void {
    if (this._atarget && this._atarget.num >= this._atarget.target) this.getActivityReward(WITH_KEYS)
    else tip('100447')
  }

  onDiamondOpenClick(): void {
    if (DATA.UserData.Resource.Gold >= this._needDiamond) this.getActivityReward(WITH_GOLD)
    else service('exchange').openBasePayView()
  }

  /**
   * The free box goes out with the same type as an opening by keys, but without the check of the
   * key count.
   */
  onFreeOpenClick(): void {
    this.getActivityReward(WITH_KEYS)
    service('tutorial').removeNPCTalk('e_PeltoEventType_FallBox')
  }

  onShareClick(): void {
    inviteAt(GameDefine.LumSharePoint.SP_ActivityShareBox)
  }

  protected override open(): void {
    this._openingBox = false
    const prices = GameTools.getDataConfigData(SETTING.keyBoxPrices)
    if (!prices) return
    this._diamondNum = prices.split('|')
    this.desc.text = LOCAL.getText('100446', setting(SETTING.keysADay))
    this.descNewPeople.text = LOCAL.getText(
      '118756',
      setting(SETTING.invitationKeys),
      setting(SETTING.invitationGold),
    )
  }

  protected override draw({ atarget }: ActivityConfig): void {
    if (this._openingBox || this._diamondNum.length === 0 || atarget.length === 0) return
    // The box on offer is the first target neither claimed nor overdue. If only the first of three
    // is claimed, `next` is 1: the second price applies and the first two stars light up. If none
    // is left, `next` is -1 and the last box is shown opened.
    const next = atarget.findIndex(({ state }) => state !== REWARDED && state !== OVERDUE)
    const isDone = next < 0
    const index = isDone ? atarget.length - 1 : next
    const box = atarget[index]!
    this._atarget = box
    this._needDiamond = Number(this._diamondNum[index] ?? 0)

    this.boxIcon.spriteFrame = this.icons[index] ?? null
    this.boxOpenIcon.spriteFrame = this.openIcons[index] ?? null
    this.showOpened(isDone)
    for (const [i, star] of this.stars.entries()) star.active = isDone || i <= index
    this.keyNumLabel.text = String(box.target)
    this.myKeyNum.text = String(box.num)
    this.diamondNumLabel.text = String(this._needDiamond)
    // When every box is done `next` is -1, so the side with the key and gold buttons shows, with
    // both buttons disabled.
    this.freeBtn.node.active = next === 0
    this.notFreeBtnNode.active = next !== 0
    this.keyBtn.interactable = !isDone && box.num >= box.target
    this.diamondBtn.interactable = !isDone
    showRewards(this.LayOut, this.PropItemPrefab, box.rewardXml)
  }

  private showOpened(isOpened: boolean) {
    this.boxIcon.node.active = !isOpened
    this.boxOpenIcon.node.active = isOpened
  }

  private getActivityReward(type: number) {
    const box = this._atarget
    if (!box) return
    this.asker.through(settled => {
      // The hold is set before sending, because a state message may come ahead of the reply and
      // its redraw would already show the next box.
      this._openingBox = true
      NET.send(
        RequestId.GET_SHAREBOX_ACTIVITY_REWARD,
        { aid: this.activityId, tid: box.id, type },
        ({ data }) => {
          settled()
          if (!data) return this.isLive() && this.refreshView()
          service('activity').takeClaim({ ...data, refreshNum: true })
          // The flag is read again after `takeClaim`: if `refreshView` has run by then, another
          // box may be on screen and must not be shown as opened.
          if (data.reward && this.isLive() && this._openingBox) this.showOpened(true)
        },
      )
    })
  }
}
