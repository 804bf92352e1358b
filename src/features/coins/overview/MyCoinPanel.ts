/*
 * Shows the player's coins and income beside the ways to get more: shaking the tree, buying a pack
 * for gold, gathering, friends' help and the lucky coin. `onShow` reads the total and the two
 * speeds once, then `showCoinNUm` draws the rest; a purchase or the `UpdateFreeCoin` event runs
 * only the latter. `showPack` also stores the pack in fields from which `onShopClick` later opens
 * the count dialog. The other taps check that their way is open, then lead to another screen or
 * show a tip.
 */
import { EventId, GameDefine } from '@/core/const'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI, CONFIRM, tip, UI } from '@/ui'
import type { PropItem } from '@/ui/items'
import { chooseCount } from '@/ui/items/chooseCount'
import { shakesADay } from '../shakesADay'
import { coinPack } from './coinPack'
import { goMining } from './goMining'
import { rateIncome } from './rateIncome'

const { FunctionKey, ResourceType } = GameDefine
const short = GameTools.GetLargeNumberShow

/** The favourites hint waits until the panel has grown. */
const HINT_DELAY = 0.2

/** What the player has and earns, and the ways to more coins. */
export class GetCoinPanel extends BaseUI {
  static override readonly hears = hearing<GetCoinPanel>({ UpdateFreeCoin: 'showCoinNUm' })

  coinLabel!: Label
  coinSpeedLabel!: Label

  // The coin tree
  shuiShouProbItem!: PropItem
  shuiShouNumLabel!: Label
  shuiShouCountNumLabel!: Label

  // Coins for gold
  goldRow!: Node
  goldCoinNumLabel!: PropItem
  goldCoinProcessNumLabel!: Label
  goldNumLabel!: Label

  gatherNumLabel!: Label

  // Friends
  shareRow!: Node
  videoCoinProcessNumLabel!: Label

  // The lucky coin
  useProbProbItem!: PropItem
  useProbProbNumLabel!: Label
  useProbCountNumLabel!: Label

  /** What a shake and a lucky coin bring, as long as the server has not told. */
  treeYields!: Node
  itemYields!: Node

  private readonly _targetBagItemID = KnownItem.treeCoin
  private readonly _targetShuishouBingID = firstOf(BuildingGroup.TAXCENTER)
  private _maxBuyCounts = 99
  private _shopItemNums = 1
  private _shopConfig: RowOf<'shop'> | null = null
  /** Coins a second: what the island brings, and what it could. */
  private _curSpeed = 0
  private _curMaxSpeed = 0

  override cpnEnable(): void {
    super.cpnEnable()
    this.scheduleOnce(() => GameTools.showMiniProTip(this.node), HINT_DELAY)
  }

  override onShow(para: []): void {
    super.onShow(para)
    const { UserData } = DATA
    this.coinLabel.text = String(UserData.Resource.getResource(ResourceType.Coin))
    // Both speeds stay as they were at opening, and `onDetailClick` compares this same pair.
    this._curSpeed = UserData.getPerSecondCoin()
    this._curMaxSpeed = UserData.getPerSecondCoinInTheory()
    // Coins a minute, rounded down: 2.51 a second gives 150.6, shown as 150.
    this.coinSpeedLabel.text = short(Math.floor(60 * this._curSpeed))
    this.showCoinNUm()
  }

  /** The player has bought something. */
  onFMessage_MVC_SHOP_BUY_LIMIT_UPDATE(): boolean {
    this.showCoinNUm()
    return true
  }

  // ── the ways ──

  showCoinNUm(): void {
    const { UserData } = DATA
    const { ShareCount, ShareMaxCount } = UserData.FreeCoinData
    this.shareRow.active = UserData.FunctionOn(FunctionKey.FreeCoin)
    // Helps still to come out of the day's most, as in "3/5" after two; never below 0, even if the
    // count exceeds the maximum.
    this.videoCoinProcessNumLabel.text = `${Math.max(ShareMaxCount - ShareCount, 0)}/${ShareMaxCount}`
    this.showPack()
    const speed = TABLE.getTableDataById('player_level', UserData.Level)?.gather_coin_speed
    // The table holds coins a second and the label tells coins an hour. Without a row for the
    // level the label keeps its text.
    if (speed !== undefined) this.gatherNumLabel.text = short(3600 * speed)
    this.showTree()
  }

  private showPack() {
    const pack = coinPack()
    this.goldRow.active = pack !== null
    if (!pack) return
    // These three belong to the same pack and are set together, since the count dialog combines
    // them: the row to buy, the coins in each pack and how many may be bought.
    this._shopConfig = pack.row
    this._maxBuyCounts = pack.left
    this._shopItemNums = pack.coins
    // "1/5" with a daily limit; without one, only the most that can be bought at once.
    this.goldCoinProcessNumLabel.text = pack.limit === null ? String(pack.left) : `${pack.left}/${pack.limit}`
    this.goldCoinNumLabel.UpdateRes(ResourceType.Coin, pack.coins)
    this.goldNumLabel.text = String(pack.row.price_shop)
  }

  private showTree() {
    const coins = DATA.UserData.sharkMoneyTreeData?.mutipleBaseValue
    // Tests for undefined, not for zero: a known yield of 0 still shows both nodes, while a
    // missing record hides them.
    this.treeYields.active = this.itemYields.active = coins !== undefined
    this.shuiShouProbItem.UpdateBuildingItem(this._targetShuishouBingID)
    this.shuiShouNumLabel.text = short(coins ?? 0)
    this.shuiShouCountNumLabel.text = `${this.getShuiShouLeftCount()}/${this.getShuiShouMaxCount()}`
    this.useProbProbItem.UpdateItem(this._targetBagItemID)
    // A lucky coin is shown as worth half a shake, rounded down: 2501 gives 1250.
    this.useProbProbNumLabel.text = short(Math.floor((coins ?? 0) / 2))
    this.useProbCountNumLabel.text = String(DATA.UserData.getItemAmount(this._targetBagItemID))
  }

  /** Shakes used today, in spite of its name. */
  getShuiShouLeftCount(): number {
    // Free and paid shakes count together; without a record both are 0, so the label starts at
    // "0/" and the day's total.
    const { moneyTreeUseFreeTime = 0, moneyTreeUseBuyTime = 0 } = DATA.UserData.sharkMoneyTreeData ?? {}
    return moneyTreeUseFreeTime + moneyTreeUseBuyTime
  }

  getShuiShouMaxCount(): number {
    return shakesADay()
  }

  // ── taps ──

  /** How good the income is for the player's level. */
  onDetailClick(): void {
    // Without a possible income there is no share to rate, and the division below would have zero
    // as its divisor.
    if (this._curMaxSpeed <= 0) return
    // 30 coins a second out of a possible 40 make 75 per cent, which just reaches the band that
    // starts at 75.
    const { text, color } = rateIncome((100 * this._curSpeed) / this._curMaxSpeed)
    const say = (id: string, ink = '#000000') => `<color=${ink}>${LOCAL.getText(id)}</color>`
    CONFIRM.ShowViewByRichText(
      `${say('112236')}${say(text, color)}\n${say('112237')}`,
      LOCAL.getText('100114'),
    )
  }

  /** The hand points at the tree. */
  onShuiShouClick(): void {
    // A building the player doesn't have gives undefined, which is not 0 either, so it leads to
    // the same tip as a broken one.
    const isGrown = DATA.UserData.getBuildingByBuildingId(this._targetShuishouBingID)?.Broken === 0
    if (!isGrown) return tip('mycointoast1')
    // The pointing waits in a callback because the tree's node is looked up on the home map, which
    // has to be there first.
    service('homeTodo').gotoHomeAndDo(map => {
      const [tree] = map.getDoubleBuildingItemByBuildingId(this._targetShuishouBingID)
      EVENT.emit(EventId.ShowGuideTips, tree?.node)
      EVENT.emit(EventId.CenterMoveToNode, tree?.node)
      UI.CloseAllUI()
    })
  }

  onShopClick(): void {
    // `showPack` keeps this at 0 or more, and 0 means that today's limit is used up. The dialog
    // below needs room for at least one pack.
    if (this._maxBuyCounts <= 0) return tip('100462')
    chooseCount({
      shopConfig: this._shopConfig,
      shopItemNums: this._shopItemNums,
      maxCounts: this._maxBuyCounts,
      minCounts: 1,
      defaultCounts: 1,
    })
  }

  onGatherBtnClick(): void {
    goMining()
  }

  onUseProbClick(): void {
    if (DATA.UserData.getItemAmount(this._targetBagItemID) < 1) return tip('mycointoast2')
    // The panel closes only once the player is known to hold a lucky coin; with none, it stays
    // open under the tip.
    this.close()
    service('bag').ShowView_Detail(this._targetBagItemID)
  }
}
