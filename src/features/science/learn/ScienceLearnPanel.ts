/*
 * Takes the player through the research of one science or of a chain. The route holds which
 * science is shown, and UpdateView draws it: either what it lacks, or its cost with one button to
 * go on. A tap on learn has the gold confirmed and sends the request; once the result is stored,
 * goOn moves the route along or closes the panel. showCost leaves the gold price in _GoldNeed for
 * OnLearnClick, so the view must be redrawn whenever the player's means change.
 */
import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button, Label, Node, Sprite } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, confirmGold, hasGold, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import type { NeedBar } from '@/ui/items/NeedBar'
import { offerCoins } from '@/ui/shortages/offerCoins'
import type { ScienceGuideNode } from '../rules/prerequisites'
import { getScienceLevelUpCoin } from '../rules/price'
import { UpdateScienceIcon } from '../rules/UpdateScienceIcon'
import { ResearchRoute } from './ResearchRoute'
import type { ScienceSummary } from './ScienceSummary'

type Science = RowOf<'science'>
/** True when the last science of the chain has been learned, false when the panel closes before. */
type OnEnd = (isLearned: boolean) => void

const scienceOf = ({ id }: ScienceGuideNode) => TABLE.getTableDataById('science', id)

function isLearned(link: ScienceGuideNode): boolean {
  // Ids rise with the level within a group, so with 303 learned, 301 and 302 count as learned too.
  // A science that is not in the table counts as not learned.
  const group = scienceOf(link)?.group_id
  return group !== undefined && (DATA.UserData.getScienceByGroupId(group)?.ScienceId ?? 0) >= link.id
}

/** Researches one science, or a chain of prerequisites and then the science that needed them. */
export class ScienceLearnPanel extends BaseUI {
  static override readonly hears = hearing<ScienceLearnPanel>({
    ScienceShareGetNewUser: 'onMeansChanged',
    Item_Update: 'onMeansChanged',
    Resource_Update: 'onMeansChanged',
    Building_Drop: 'onMeansChanged',
    Building_Update: 'onMeansChanged',
  })

  summary!: ScienceSummary
  NeedNomalNode!: Node
  LabCoin!: NeedBar
  getCoinButton!: Node
  ItemNode!: Node
  ItemIcon!: PropItem
  LabItem!: NeedBar
  getItemButton!: Node
  NeedPreconditionNode!: Node
  preNameLabel!: Label
  preLevelLabel!: Label
  preIcon!: Sprite
  preLab!: NeedBar
  BtnResearch!: Button
  BtnResearchNow!: Node
  LabGold!: Label
  BtnGetCoin!: Node

  /** Null while the panel is closed. */
  private route: ResearchRoute | null = null
  private LearnScienceCallBack: OnEnd | undefined
  /** For the missing items: 0 when none is missing, negative when the gold shop doesn't sell them. */
  private _GoldNeed = 0
  private readonly asker = new Asker(this, () => this.row)

  override onShow(para: [science: number | ScienceGuideNode, callBack?: OnEnd]): void {
    super.onShow(para)
    const [science, callBack] = para
    // A bare id becomes a chain of one without conditions, so its prerequisites are not shown; a
    // caller who wants them passes a chain.
    this.route = new ResearchRoute(typeof science === 'object' ? science : { id: science, conditions: [] })
    this.LearnScienceCallBack = callBack
    this.UpdateView()
  }

  /** The step on which the line broke may have been learned. */
  override renew(): void {
    // If nothing was learned meanwhile, the route stays where it is and the view is just redrawn.
    this.goOn()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    // A panel that is disabled without close() still answers its caller.
    this.finish(false)
  }

  override close(): void {
    this.finish(false)
    super.close()
  }

  onFMessage_GOLD_BUY_ITEM_SUC(): boolean {
    this.UpdateView()
    return true
  }

  /** The payment is pushed before the reply; drawing it would show the paid research as unaffordable. */
  onMeansChanged(): void {
    if (!this.asker.isWaiting) this.UpdateView()
  }

  private get row(): Science | undefined {
    return this.route ? scienceOf(this.route.shown) : undefined
  }

  UpdateView(): void {
    const { route, row } = this
    if (!route) return
    // A science that is not in the table can't be drawn; closing tells the caller false.
    if (!row) return this.close()
    // Links without a row in the table are dropped, so they don't hold the research back.
    const lacking = route.shown.conditions.flatMap(link => scienceOf(link) ?? [])
    this.summary.updateTopIcons(row)
    this.NeedPreconditionNode.active = lacking.length > 0
    this.NeedNomalNode.active = this.BtnResearch.interactable = lacking.length === 0
    if (lacking.length > 0) this.showPrerequisite(lacking)
    else this.showCost(row)
  }

  private showPrerequisite(lacking: Science[]) {
    const first = lacking[0]!
    // Levels of one group follow one another in the list, and the run at its start is shown as one
    // prerequisite. With levels 3, 4 and 5 of one group before another group, `other` is 3 and the
    // level is that at index 2, so 5; the bar then shows 2 of 5. If there is no other group, -1
    // picks the last row.
    const other = lacking.findIndex(({ group_id }) => group_id !== first.group_id)
    const { level } = lacking.at(other < 0 ? -1 : other - 1)!
    this.preNameLabel.text = `[${LOCAL.getText(first.name)}]${LOCAL.getText('105033')}`
    this.preLevelLabel.text = levelText(level)
    UpdateScienceIcon(first, this.preIcon)
    this.preLab.show(first.level - 1, level)
    // The button stays visible, though UpdateView has made it not interactable.
    this.offer(this.BtnResearch.node)
  }

  private showCost(row: Science) {
    const { UserData } = DATA
    const [coins, price] = [
      UserData.Resource.getResource(GameDefine.ResourceType.Coin),
      getScienceLevelUpCoin(row),
    ]
    this.LabCoin.show(coins, price)
    this.getCoinButton.active = coins < price

    const held = UserData.getItemAmount(row.item_id)
    this.ItemNode.active = TABLE.getTableDataById('item', row.item_id) !== undefined
    // An item id without a row in the item table means that the research takes no item, so nothing
    // is missing.
    const missing = this.ItemNode.active ? row.item_amount - held : 0
    this.ItemIcon.UpdateItem(row.item_id)
    this.LabItem.show(held, row.item_amount)
    // With 5 needed, 2 held and a price of 10 this is 3 * 10 = 30. A negative price makes the
    // product negative, which keeps "not for sale" apart from 0, "nothing missing".
    this._GoldNeed = missing > 0 ? missing * service('shop').getGoldShopItemPriceByItemId(row.item_id) : 0
    this.getItemButton.active = this._GoldNeed > 0
    this.LabGold.text = String(this._GoldNeed)

    // Missing coins come first, as the gold pays for items only. A negative _GoldNeed leaves the
    // plain research button, and OnLearnClick answers it with a tip.
    if (coins < price) this.offer(this.BtnGetCoin)
    else this.offer(this._GoldNeed > 0 ? this.BtnResearchNow : this.BtnResearch.node)
  }

  private offer(button: Node) {
    for (const one of [this.BtnResearch.node, this.BtnResearchNow, this.BtnGetCoin])
      one.active = one === button
  }

  // ── taps ──

  onPreconditionLearnClick(): void {
    this.route?.descend()
    this.UpdateView()
  }

  OnLearnClick(): void {
    const { _GoldNeed: gold, row } = this
    if (!row || this.asker.holdsBackAll()) return
    if (gold < 0) tip('100112')
    else if (hasGold(gold)) {
      // Read anew through a function, since items may arrive while the player is being asked. Once
      // another science is shown, _GoldNeed belongs to that one, so the price from the tap is
      // kept.
      const current = () => (this.row === row ? this._GoldNeed : gold)
      confirmGold(current, this, agreed => this.SureLevelUp(row, agreed), '100164', '100165')
    }
  }

  getItemBtnClick(): void {
    // An absent OpenWorldLevel counts as 0 and holds nobody back.
    const { Level, OpenWorldLevel = 0 } = DATA.UserData
    if (Level < OpenWorldLevel) tip('100167', OpenWorldLevel)
    else if (this.row) UI.OpenUI('GetItemPanel', { itemid: this.row.item_id, needNum: this.row.item_amount })
  }

  getCoinBtnClick(): void {
    if (!service('welcomePopups').judgeIfShowFirstCharge()) offerCoins()
  }

  private SureLevelUp(row: Science, gold: number) {
    // The route may have moved on or been closed during the confirmation. Rows are compared by
    // identity, so this relies on the table returning the same object for an id.
    if (this.row !== row) return
    // Worked out before the request and without the buff. It serves the display below; the request
    // itself carries no coin price.
    const coins = getScienceLevelUpCoin(row, false)
    this.asker
      .send(RequestId.Science_LevelUp, { scienceId: row.id, gold })
      .always(({ data }) => {
        if (data?.science) {
          // Must be stored before goOn runs: isLearned reads the player's data, and without this
          // the route would stay on the same science.
          DATA.UserData.UpdateScience(data.science, false)
          tip('118749', LOCAL.getText(row.name))
        }
        // Draws what onMeansChanged passed over during the wait, also when the reply brings no
        // science. The panel may be gone by then, hence the check.
        if (this.isLive()) this.UpdateView()
      })
      .draw(({ data }) => {
        if (!data?.science) return
        GameTools.AddCoinCostExp(coins, this.BtnResearch.node)
        this.goOn()
      })
  }

  private goOn() {
    if (this.route?.advance(isLearned)) return this.UpdateView()
    // Has to come before close(), which would otherwise report false for a finished chain.
    this.finish(true)
    this.close()
  }

  /** Tells the caller once. */
  private finish(isLearned: boolean) {
    // The fields are cleared before the call, so a callback that shows this panel again doesn't
    // lose its new route.
    const callBack = this.LearnScienceCallBack
    this.LearnScienceCallBack = undefined
    this.route = null
    callBack?.(isLearned)
  }
}
