/*
 * Spends experience items on a hero, either one per tap on a cell or a whole plan by the button.
 * The plan passes through a confirmation first, and useListed checks it again before anything is
 * sent. Both ways meet in use, which sends the items and plays the effect on the stage if the
 * level has risen. The drawing starts in show, and showAmounts repeats it for the same hero.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import type { Button, Label, Node } from '@/engine'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { UseItemListPopup } from '@/ui/items/UseItemListPopup'
import { itemsOfType } from '../rules/items'
import { type ExpPlan, getCanLvUpItems, getItemsCanLvUp } from '../rules/levelUp'
import { FollowsBag } from '../widgets/FollowsBag'
import type { HeroStage } from './HeroStage'

/** The level-up tab: a tap on an experience item uses one, the button uses all that the level cap has room for. */
export class LevelPage extends FollowsBag {
  stage!: HeroStage
  cells!: PropItem[]
  /** Below each cell: the experience of one item. */
  gains!: Label[]
  levelUpBtn!: Button
  maxLevelNode!: Node
  private hero!: HeroData
  private readonly asker = new Asker(this, () => this.hero.Id)

  show(hero: HeroData): void {
    this.hero = hero
    // Lowest quality first. If there are more kinds of item than cells, those of the highest
    // quality are cut off.
    const rows = itemsOfType(GameDefine.ItemType.HeroExpItem)
      .toSorted((a, b) => a.quality - b.quality)
      .slice(0, this.cells.length)
    const held = ({ id }: { id: number }) => DATA.UserData.getItemAmount(id)
    for (const [i, cell] of this.cells.entries()) {
      const row = rows[i]
      cell.node.active = !!row
      this.gains[i]!.text = row ? `+${row.para1}` : ''
      if (!row) continue
      cell.UpdateItem(row.id, held(row))
      cell.NumberNode!.active = true
      cell.SetClickDel(this.onExpItemClick, this)
    }
    this.maxLevelNode.active = hero.Level >= hero.MaxLevel
    this.levelUpBtn.node.active = hero.Level < hero.MaxLevel
    // One item of a kind shown is enough to enable the button; the plan itself is made on the tap.
    this.levelUpBtn.interactable = rows.some(row => held(row) > 0)
  }

  showAmounts(): void {
    // The page may hear of items before it has been shown.
    if (this.hero) this.show(this.hero)
  }

  private onExpItemClick(itemId: number) {
    if (this.hero.Level >= this.hero.MaxLevel) tip('hero_UI037')
    else this.use(new Map([[itemId, 1]]))
  }

  onLevelUpClick(): void {
    const { hero } = this
    const plan = getCanLvUpItems(hero)
    if (plan.size === 0) return
    // Taken before the list opens, so that useListed can tell whether the hero has changed in the
    // meantime.
    const before = this.progress
    const outcome = LOCAL.getText('hero_UI045', LOCAL.getText(hero.Name), getItemsCanLvUp(hero, plan))
    UseItemListPopup.showUseItemListView(
      Object.fromEntries(plan),
      () => this.useListed(plan, before),
      this,
      LOCAL.getText('hero_UI021'),
      outcome,
    )
  }

  /** He has agreed to these items only, and they may be too many by now. */
  private useListed(plan: ExpPlan, before: string) {
    if (!this.isLive()) return
    const isHeld = [...plan].every(([id, count]) => DATA.UserData.getItemAmount(id) >= count)
    // If the hero went from "7,12,300" to "7,13,0" while the list was open, the strings differ and
    // nothing is sent, even if the items are still there.
    if (isHeld && this.progress === before) this.use(plan)
    else tip('changed_meanwhile')
  }

  /**
   * A string compares by value, so it still works when this.hero has become another object.
   */
  private get progress(): string {
    const { Id, Level, Exp } = this.hero
    return [Id, Level, Exp].join()
  }

  private use(plan: ExpPlan) {
    if (plan.size === 0) return
    const { Id: heroId, Level: before } = this.hero
    // Sorted by item id and written as "id,count": 3 of item 1002 and 5 of item 1001 become
    // ["1001,5", "1002,3"].
    const items = [...plan].sort(([a], [b]) => a - b).map(entry => entry.join())
    this.asker.send(RequestId.HERO_USE_EXP_ITEMS, { items, heroId }).draw(({ data }) => {
      // The level before was copied on sending, while this.hero is read only now, so the effect
      // needs show to have brought in the raised hero.
      if (data && this.hero.Level > before) this.stage.showLevelUpEffect()
    })
  }
}
