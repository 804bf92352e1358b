/*
 * Lists an activity's recipes and exchanges the player's items for the chosen one. `draw` reads
 * the recipes anew and fills the list; a tap on a row stores its index and redraws. The exchange
 * and the swap popup both start from the recipe at that index, while the swap buttons and the item
 * events come from FragmentView.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { FESTIVAL_EXCHANGE } from '@/data/alliance'
import type { Node, Prefab } from '@/engine'
import { costsIn, showRewards, timesAffordable } from '@/features/activities'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { PropItem } from '@/ui/items'
import type { EntryList } from '@/ui/lists'
import { FragmentView } from './FragmentView'

type Recipe = RowOf<'convert'>

const MOST_AT_ONCE = 999

/** The fragments that a recipe needs, and what it makes. */
export class RecipeRow extends ComponentBase {
  /** Marks the chosen recipe. */
  bg!: Node
  needs: PropItem[] = []
  targetNode!: Node
  itemPrefab!: Prefab

  private shown: Recipe | null = null
  private choose = () => {}

  show(recipe: Recipe, isChosen: boolean, choose: () => void): void {
    const needs = costsIn(recipe.needItem)
    this.bg.active = isChosen
    this.choose = choose
    // The cells are a fixed set: with three cells and two costs, the third finds no need and is
    // hidden.
    for (const [i, cell] of this.needs.entries()) {
      const need = needs[i]
      cell.node.active = need !== undefined
      cell.SetClickDel(isChosen ? null : choose)
      if (need) cell.UpdateItem_new(need.itemId, DATA.UserData.getItemAmount(need.itemId), need.price)
    }
    // What the player owns may change between two draws, but the reward depends on the recipe
    // alone. It is therefore rebuilt only when the row gets another recipe object.
    if (recipe !== this.shown)
      showRewards(this.targetNode, this.itemPrefab, TABLE.getTableDataById('reward', recipe.reward) ?? {})
    this.shown = recipe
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
    // An id without a config yields an empty array, which `flatMap` drops, so the index counts
    // only recipes that exist.
    this.recipes = model
      .getExchangeActivityShowArr(this.activityId)
      .flatMap(({ id }) => model.getExchangeActivityConfigById(id) ?? [])
    this.list.show(this.recipes, RecipeRow, (row, recipe, i) =>
      row.show(recipe, i === this.index, () => this.choose(i)),
    )
  }

  private choose(index: number) {
    this.index = index
    this.list.redraw()
  }

  /**
   * Empty when no recipe stands at the index, and then `exchangeClick` opens no popup.
   */
  protected override swappable(): number[] {
    const recipe = this.recipes[this.index]
    return recipe ? costsIn(recipe.needItem).map(({ itemId }) => itemId) : []
  }

  systhenClick(): void {
    const recipe = this.recipes[this.index]
    if (!recipe) return
    // The scarcest item decides: if the costs can be met 3 and 5 times, `times` is 3, and with
    // 1200 and 2000 it is 999.
    const times = Math.min(MOST_AT_ONCE, ...costsIn(recipe.needItem).map(timesAffordable))
    if (times < 1) return tip('fragment_lacking')
    this.asker.through(settled =>
      service('activity').requestExchangeActivity(this.activityId, recipe.id, times, undefined, settled),
    )
  }

  openDetail(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('activity_65_rules'), LOCAL.getText('100127'))
  }
}
