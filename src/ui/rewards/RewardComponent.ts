import type { Reward } from '#/protocol'
import { EventId, GameDefine } from '@/core/const'
import { LOCAL, tip } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, Label, type Node, type Prefab } from '@/engine'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { AnnouncingUI } from '../base'
import { Asker } from '../controls'
import { EffectTitlePrefab } from '../effects'
import { PropItem } from '../items'
import { UI } from '../manager'
import { RewardController } from './RewardController'
import { tellOfUnit } from './tellOfUnit'

const { ILumShareType, IShareErrorCode, ItemType, LumSharePoint } = GameDefine

/** What `CommonRewardPanel` is opened with. */
export interface RewardView {
  /** What the server has given. */
  serverReward?: Reward
  /** The player has paid for it. */
  isPay?: boolean
  /** Claiming the reward opens the alliance. */
  needOpenAllianceUI?: boolean
  /** In place of "Take it". */
  btnName?: string
  canclose?: boolean
  /** Runs when the player claims the reward, but not when the panel is closed in another way. */
  callBack?: () => void
  /** The gift of a sign-in day, which can be had a second time. */
  isSevenDayReward?: boolean
  day?: number
  /** Whether the second reward is earned by a share or by a video. */
  shareType?: GameDefine.ILumShareType
}

const WIDTH = 500
/** Cells per full row; fewer cells make the row narrower. */
const IN_ROW = 4
const SHARE_OF_ONE = 138

const GIVEN = '112259'
const BOUGHT = '102311'

/** Shows what the server has given. */
export class RewardComponent extends AnnouncingUI {
  containerNode!: Node
  PropItemPrefab!: Prefab
  titleNode!: Node
  titlePrefab!: Prefab
  /** The view with the button that claims the reward. */
  commenNode!: Node
  /** For a box, which can be opened at once. */
  canUseNode!: Node
  sevenDayNode!: Node
  sevenDayBtnNode!: Node
  videoBtn!: Node
  closeBtnNode!: Node
  /** Units fly into the bag. */
  ArmyItem!: Prefab
  private view: RewardView = {}
  private title: EffectTitlePrefab | null = null
  private readonly asker = new Asker(this)

  static ShowView(serverReward: Reward): void {
    UI.OpenUI('CommonRewardPanel', { serverReward })
  }

  override onShow(args: [view?: RewardView]): void {
    super.onShow(args)
    this.UpdateView(args[0])
  }

  UpdateView(view?: RewardView): void {
    if (view) this.choose((this.view = view))
    this.titleNode.destroyChildren()
    const banner = instantiate(this.titlePrefab)
    this.title = banner.getComponent(EffectTitlePrefab)
    this.titleNode.addChild(banner)
    this.title?.Init(LOCAL.getText(this.view.isPay ? BOUGHT : GIVEN))
    this.fill()
  }

  /** Selects the ordinary or the sign-in view; the box view may replace it later. */
  private choose({ isSevenDayReward = false, shareType, btnName, canclose = false }: RewardView) {
    const { sharetype_Share } = ILumShareType
    this.canUseNode.active = false
    this.sevenDayNode.active = isSevenDayReward
    this.commenNode.active = !isSevenDayReward
    this.closeBtnNode.active = isSevenDayReward || canclose
    this.sevenDayBtnNode.active = (shareType ?? sharetype_Share) === sharetype_Share
    this.videoBtn.active = !this.sevenDayBtnNode.active
    if (btnName && !isSevenDayReward) this.commenNode.getComponentInChildren(Label)!.text = btnName
  }

  private fill() {
    const { containerNode: row } = this
    row.destroyChildren()
    row.width = WIDTH
    const reward = this.reward()
    if (!reward) return
    const { coin, wood, oil, soil, gold, energy, exp, honor, items, armys, buildings } = reward
    for (const one of [coin, wood, oil, soil, gold, energy, exp, honor])
      if (one && one.count > 0) this.addCell().UpdateRes(one.rewardType, one.count)
    const counted = (list: typeof items) => list.filter(({ count }) => count > 0)
    for (const { configId, count } of counted(items)) this.addCell().UpdateItem(configId, count)
    for (const { configId, count } of counted(armys)) {
      this.addCell().UpdateArmyItem(configId, count)
      // Said now, since what follows a claim has toasts of its own, which would cut this one short.
      tellOfUnit(configId)
    }
    for (const { configId, count } of counted(buildings)) this.addCell().UpdateBuildingItem(configId, count)
    if (row.childCount < IN_ROW) row.width = SHARE_OF_ONE * row.childCount
    if (items.length === 1 && armys.length === 0) this.offerBox(items[0]!.configId)
  }

  private reward() {
    const { serverReward } = this.view
    return serverReward && RewardController.Instance.convertServerRewardToCommonReward(serverReward)
  }

  private addCell(): PropItem {
    const node = instantiate(this.PropItemPrefab)
    this.containerNode.addChild(node)
    return node.getComponent(PropItem)!
  }

  private offerBox(itemId: number) {
    const type = TABLE.getTableDataById('item', itemId)?.type
    if (type === ItemType.Box) {
      this.title?.Init(LOCAL.getText(GIVEN))
      this.canUseNode.active = true
      this.commenNode.active = false
      this.sevenDayBtnNode.active = false
    }
    if (type === ItemType.Box || type === ItemType.CastleFace) this.closeBtnNode.active = true
  }

  // ── claiming ──

  /** Not so the close button and the back key, which only close. */
  onCloseClick(): void {
    const { callBack, needOpenAllianceUI } = this.view
    EVENT.emit(EventId.ActivityShareBoxRefresh)
    if (needOpenAllianceUI) this.goToAlliance()
    this.close()
    callBack?.()
  }

  private goToAlliance() {
    if (DATA.UserData.Alliance.isInAlliance()) findService('alliance')?.onAllianceBtnClick()
    else this.AutoJoinRecommandAlliance()
  }

  AutoJoinRecommandAlliance(): void {
    NET.send(RequestId.ALLIANCE_GET_RECOMMEND, {}, ({ data }) => {
      if (data?.aid) findService('alliance')?.JoinAlliance(data.aid)
    })
  }

  // ── a box ──

  onUseItemClick(): void {
    const [box] = this.reward()?.items ?? []
    if (!box) return
    this.asker
      .send(RequestId.ITEM_USE, { itemid: box.configId, amount: box.count })
      .always(({ data }) => data && tip('100154'))
      .draw(
        ({ data }) => data?.box && this.UpdateView({ serverReward: data.box }),
        ({ data }) => data?.box && RewardComponent.ShowView(data.box),
      )
  }

  goToBag(): void {
    this.close()
    UI.OpenUI('BagPanel')
  }

  // ── claiming a second time ──

  sevenDayRewardClick(): void {
    this.doubleAfter(ILumShareType.sharetype_Share, () => '100082')
  }

  sevenDayVideoRewardClick(): void {
    this.doubleAfter(ILumShareType.shartype_watchAd, code =>
      code === IShareErrorCode.Share_Fail_CancalSeeVideo ? '100012' : '100498',
    )
  }

  private doubleAfter(action: GameDefine.ILumShareType, refusal: (code?: number) => string) {
    const fail = (code?: number) => tip(refusal(code))
    const share = findService('share')
    const { day } = this.view
    if (!share) return fail()
    share.LumShareSDKDoAction(LumSharePoint.SP_SevenDayReward, action, null, {
      success: () => this.claimAgain(day),
      fail,
    })
  }

  private claimAgain(day?: number) {
    NET.send(RequestId.GetSignReward, { day, share: 1 }, ({ data }) => {
      if (!data) return
      tip('100299')
      this.ShowRewardAnime(data)
    })
  }

  /** The reward flies to where it is counted. */
  ShowRewardAnime(reward: Reward): void {
    const { sevenDayBtnNode: start } = this
    findService('resFly')?.Bring(start, reward)
    if (!this.isLive()) return
    for (const { itemId } of reward.armys ?? []) GameTools.ReceiveArmyAnime(itemId, this.ArmyItem, start)
    this.close()
  }
}
