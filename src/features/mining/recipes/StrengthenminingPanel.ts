/*
 * Shows the recipes from the stored mine record, keeps track of the selected one, and sends the
 * player's orders to the `strengthen` service. Taps on rows, changes in the bag and exchange
 * messages lead back to `UpdateView`, which redraws everything from the stored data. The selection
 * is kept as an id and not as an object, so it survives a record that brings new recipe objects.
 */
import type { MineRecipe } from '#/protocol/mining'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { ORE_EXCHANGE } from '@/data/alliance'
import { DialogContentComponent } from '@/display/component'
import type { Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import type { FMessage } from '@/framework/messages'
import { withService } from '@/framework/service'
import { tip, UI } from '@/ui'
import { Choice } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { StrengthenminingItem } from './StrengthenminingItem'

/** Lists the mine's recipes and makes the selected one. It also shows the player's open ore exchange. */
export class StrengthenminingPanel extends DialogContentComponent {
  static override readonly hears = hearing<StrengthenminingPanel>({
    Item_ADD: 'UpdateView',
    Item_Update_Bag: 'UpdateView',
  })

  list!: EntryList
  ingLabel!: Label
  btnexchange!: Node
  btnexchangeing!: Node

  /**
   * The last list received, kept by the `recipes` getter.
   */
  private known: readonly MineRecipe[] = []
  private readonly selectedId = new Choice<number>(this, () => this.UpdateView())

  override onShow(_para: []): void {
    this.selectedId.begin()
    this.list.scrollTo(0)
  }

  // ── taps ──

  /** Makes the selected recipe. */
  GetItem(): void {
    const recipe = this.selected
    if (!recipe) return
    // Holding exactly the needed count is enough: with 10 needed, 9 is refused and 10 passes.
    const isShort = recipe.needItems.some(
      ({ itemId, itemCount }) => DATA.UserData.getItemAmount(itemId) < itemCount,
    )
    if (isShort) return tip('101064')
    // The recipe is the one captured at the tap, so the tip names the right item even if the
    // selection changes before the reply.
    const made = () => this.succeeded('mining020', GameTools.getItemName(recipe.rewardItem.itemId))
    withService('strengthen', mine => mine.BUILD_IN_MINE(recipe.id, made))
  }

  openexchangepanel(): void {
    if (!DATA.UserData.Alliance.isInAlliance()) tip('public156')
    else if (this.selected) UI.OpenUI('StrengthenexchangePanel', this.selected)
  }

  cancelexchange(): void {
    withService('strengthen', mine => mine.CancelAllianceExchangeHandler(() => this.succeeded('mining016')))
  }

  // ── messages ──

  onFMessage_MVC_StrengthenItemSel({ data: row }: FMessage<'MVC_StrengthenItemSel'>): boolean {
    // A message without a recipe leaves the present choice as it is.
    this.selectedId.take(row?.mdata?.id ?? this.selectedId.value)
    return true
  }

  onFMessage_MVC_StrengthenItemExchangeAdd(): boolean {
    this.UpdateView()
    return true
  }

  onFMessage_MVC_StrengthenItemExchangeUpdate(): boolean {
    this.UpdateView()
    return true
  }

  // ── drawing ──

  /** A record may leave the recipes out: those from before still hold. */
  private get recipes(): readonly MineRecipe[] {
    // Reading this also updates `known`, so a later record without recipes falls back to the
    // newest list seen.
    return (this.known = DATA.UserData.StrengthenData?.miningSpecs ?? this.known)
  }

  /** The first recipe, until the player chooses another. */
  private get selected(): MineRecipe | undefined {
    return this.recipes.find(({ id }) => id === this.selectedId.value) ?? this.recipes[0]
  }

  private succeeded(tipId: string, ...values: string[]) {
    tip(tipId, ...values)
    // The reply may come after the panel was closed: the tip still appears, but the nodes are left
    // alone.
    if (this.isLive() && this.node.activeInHierarchy) this.UpdateView()
  }

  UpdateView(): void {
    const { selected } = this
    // Stores the fallback too, so the highlighted row and the recipe that `GetItem` makes stay the
    // same if the list is reordered later.
    this.selectedId.value = selected?.id
    this.list.show(this.recipes, StrengthenminingItem, (row, recipe) =>
      row.InitData(recipe, recipe === selected),
    )
    const request = DATA.UserData.getOpenExchange(ORE_EXCHANGE)
    this.btnexchange.active = !request
    this.btnexchangeing.active = request !== undefined
    // Only the first item on each side is named. Without an open request both lookups receive
    // undefined.
    const names = [request?.items, request?.goalItems].map(items => GameTools.getItemName(items?.[0]?.itemId))
    this.ingLabel.text = LOCAL.getText('mining010', ...names)
  }
}
