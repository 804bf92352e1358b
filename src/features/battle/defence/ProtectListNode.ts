/*
 * Shows the heroes and units that defend the city, and builds both rows anew on each refresh
 * instead of changing single cells. Messages arrive through `hears` or through the `onFMessage_`
 * methods, and both lead to `refresh`, at once or by way of `refreshSoon`. The unit counts are
 * worked out from the stored defence and from what the player owns now.
 */
import { slotCapacity } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { instantiate, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { PropItem } from '@/ui/items'
import { HeroItem } from '@/ui/items/HeroItem'
import { heroesMayFight } from '../formation/marchHeroes'
import { extraPlacesWith } from '../formation/NBattlePositionBiz'
import { slotCountFor } from '../scene/slotCount'
import { battle } from '../start/setUp'

/**
 * The row of heroes is filled up to this number: one hero leaves one empty place, and two or more
 * leave none.
 */
const HERO_PLACES = 2

/** The tab that shows who defends the city. */
export class ProtectListNode extends ComponentBase {
  /**
   * The values are names of methods below, so renaming one means changing it here too.
   */
  static override readonly hears = hearing<ProtectListNode>({
    PanelsRenewed: 'refresh',
    Army_Update: 'refreshSoon',
    Army_Drop: 'refreshSoon',
  })

  /** The row of heroes, with its card and its empty place. */
  haveContent!: Node
  haveItem!: Prefab
  cancelItem!: Prefab
  /** The row of units, with its cell. */
  notHaveContent!: Node
  notHaveItem!: Prefab

  override cpnEnable(): void {
    this.refresh()
  }

  override cpnDisable(): void {
    this.clear()
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.refreshSoon()
    return true
  }

  onFMessage_MVC_HERO_LIST_REFRESH(): boolean {
    this.refresh()
    return true
  }

  /** A merge or a march changes many units at once. */
  refreshSoon(): void {
    // Dropping the refresh that is already waiting lets a burst of messages end in a single
    // rebuild.
    this.cpnUnschedule(this.refresh)
    this.cpnScheduleOnce(this, this.refresh)
  }

  refresh(): void {
    this.clear()
    const heroes = service('heroes').getProtectHeroList()
    for (const hero of heroes) add(this.haveItem, this.haveContent).getComponent(HeroItem)!.init(hero)
    for (let place = heroes.length; place < HERO_PLACES; place++) add(this.cancelItem, this.haveContent)
    // Heroes can add places to the slots, but only when they may fight; otherwise the units are
    // counted as if there were none.
    const troops = defendingUnits(heroesMayFight() ? heroes.map(({ Id }) => Id) : [])
    for (const [armyId, count] of troops)
      add(this.notHaveItem, this.notHaveContent).getComponent(PropItem)!.UpdateArmyItem(armyId, count)
  }

  setProtectArmy(): void {
    // The panel stays open when the choice of a defence does not start.
    if (battle.chooseDefence()) UI.CloseUI('ProtectCastleAssitantPanel')
  }

  private clear() {
    this.haveContent.destroyChildren()
    this.notHaveContent.destroyChildren()
  }
}

function add(prefab: Prefab, row: Node): Node {
  const node = instantiate(prefab)
  row.addChild(node)
  return node
}

/** How many units of each kind the stored defence can be filled with, by rising army id. */
function defendingUnits(heroIds: number[]): [armyId: number, count: number][] {
  const { UserData } = DATA
  const [slots, extra] = [slotCountFor(BattleType.Protect_Select_solider), extraPlacesWith(heroIds)]
  const counts = new Map<number, number>()
  for (const { pos, armyId } of UserData.DefenseArmyInfo) {
    // Slots with the same unit add up, but never beyond what the player owns. With two slots of
    // 100 places and 150 units, the first gives 100 and the second min(200, 150) = 150.
    const wanted = (counts.get(armyId) ?? 0) + slotCapacity(pos, slots, extra)
    counts.set(armyId, Math.min(wanted, UserData.getArmyNumByArmyId(armyId)))
  }
  // Kinds of which the player has none left are dropped, so they get no cell.
  return [...counts].filter(([, count]) => count > 0).sort(([a], [b]) => a - b)
}
