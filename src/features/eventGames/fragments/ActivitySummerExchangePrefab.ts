/*
 * Lets the player choose one of an activity's recipes and exchange fragments for its reward, many
 * times in one request. Each draw fetches the recipes anew and gives every row its recipe, whether
 * it is chosen, and a callback to choose it. The choice is an index into that array, shared by the
 * rows, the swappable items and the exchange itself.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { FESTIVAL_EXCHANGE } from '@/data/alliance'
import { instantiate, type Node, type Prefab } from '@/engine'
import { costsIn, showRewards, timesAffordable } from '@/features/activities'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { PropItem } from '@/ui/items'
import type { EntryList } from '@/ui/lists'
import { FragmentView } from './FragmentView'

type Recipe = RowOf<'convert'>

const MOST_AT_ONCE = 999
/** The room for the needed items, and the size of a cell with its gap. More than three cells shrink. */
const ROOM = 276
const CELL = 107
const LARGEST = 0.86

/** The fragments that a recipe needs, and what it makes. */
export class RecipeRow extends ComponentBase {
  /** Marks the chosen recipe. */
  bg!: Node
  sourceNode!: Node
  targetNode!: Node
  itemPrefab!: Prefab

  private needs: PropItem[] = []
  private shown: Recipe | null = null
  /**
   * Does nothing until the first `show`, so an early tap is harmless.
   */
  private choose = () => {}

  show(recipe: Recipe, isChosen: boolean, choose: () => void): void {
    this.bg.active = isChosen
    this.choose = choose
    const needs = costsIn(recipe.needItem)
    // Cells are rebuilt only for another recipe object. Handlers and amounts are set on every
    // call, so a new choice or a changed stock reaches the existing cells as well.
    if (recipe !== this.shown) this.makeCells(recipe, needs.length)
    for (const [i, { itemId, price }] of needs.entries()) {
      this.needs[i]!.SetClickDel(isChosen ? null : choose)
      this.needs[i]!.UpdateItem_new(itemId, DATA.UserData.getItemAmount(itemId), price)
    }
  }

  private makeCells(recipe: Recipe, needs: number) {
    this.shown = recipe
    this.sourceNode.destroyChildren()
    // Two cells would fit at 276 / 214, about 1.29, and are held to 0.86; four get 276 / 428,
    // about 0.64. No cells at all divides by zero, and the minimum still gives 0.86.
    this.sourceNode.scale = Math.min(LARGEST, ROOM / (needs * CELL))
    // Kept in the order of the needed items, since `show` finds each cell by its index.
    this.needs = Array.from({ length: needs }, () => {
      const cell = instantiate(this.itemPrefab)
      this.sourceNode.addChild(cell)
      return cell.getComponent(PropItem)!
    })
    showRewards(this.targetNode, this.itemPrefab, TABLE.getTableDataById('reward', recipe.reward) ?? {})
  }

  choiceBgClick(): void {
    this.choose()
  }
}

/** The festival's page: the player chooses a recipe, and makes as many of it as his fragments allow. */
export class ActivitySummerExchangePrefab extends FragmentView {
  list!: EntryList

  protected override readonly swapType = FESTIVAL_EXCHANGE
  private recipes: Recipe[] = []
  private index = 0
  private readonly asker = new Asker(this)

  protected override draw(): void {
    super.draw()
    const model = service('activity')
    // Entries without a configuration are dropped, so the index counts only the recipes that were
    // found.
    this.recipes = model
      .getExchangeActivityShowArr(this.activityId)
      .flatMap(({ id }) => model.getExchangeActivityConfigById(id) ?? [])
    this.list.show(this.recipes, RecipeRow, (row, recipe, i) =>
      row.show(recipe, i === this.index, () => this.choose(i)),
    )
  }

  private choose(index: number) {
    // The row callback compares with `this.index` when it runs, so redrawing the list moves the
    // mark without fetching the recipes again.
    this.index = index
    this.list.redraw()
  }

  protected override swappable(): number[] {
    const recipe = this.recipes[this.index]
    return recipe ? costsIn(recipe.needItem).map(({ itemId }) => itemId) : []
  }

  systhenClick(): void {
    const recipe = this.recipes[this.index]
    if (!recipe) return
    // The scarcest item decides: stock for 4 and for 7 times gives 4, and plenty of everything
    // stops at 999.
    const times = Math.min(MOST_AT_ONCE, ...costsIn(recipe.needItem).map(timesAffordable))
    if (times < 1) return tip('fragment_lacking')
    // The answer may arrive after the page is gone, and then nothing is refreshed.
    const made = () => this.isLive() && this.refresh()
    this.asker.through(
      settled =>
        service('activity').requestExchangeActivity(this.activityId, recipe.id, times, made, settled),
      recipe.id,
    )
  }

  openDetail(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('activity_65_rules'), LOCAL.getText('100127'))
  }
}
