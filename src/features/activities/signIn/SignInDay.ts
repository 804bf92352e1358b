import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'

const { Gold, Coin } = GameDefine.ResourceType

interface Gift {
  name: string
  draw(cell: PropItem): void
}

const numbersIn = (list: unknown) => (list ? String(list).split('|').map(Number) : [])

/** In the order in which they take the cells: the first kind of unit, the items, gold, coins. */
function giftsIn({ army_id, army_num, item, num, gold, coin }: RowOf<'reward'>): Gift[] {
  const units = numbersIn(army_id).slice(0, 1)
  const resource = (type: GameDefine.ResourceType, amount: number): Gift[] =>
    amount ? [{ name: GameTools.getResourceName(type), draw: cell => cell.UpdateRes(type, amount) }] : []
  return [
    ...units.map<Gift>(id => ({
      name: LOCAL.getText(TABLE.getTableDataById('army', id)?.name ?? ''),
      draw: cell => cell.UpdateArmyItem(id, numbersIn(army_num)[0]),
    })),
    ...numbersIn(item).map<Gift>((id, i) => ({
      name: LOCAL.getText(TABLE.getTableDataById('item', id)?.name ?? ''),
      draw: cell => cell.UpdateItem(id, numbersIn(num)[i]),
    })),
    ...resource(Gold, gold),
    ...resource(Coin, coin),
  ]
}

/** One day of the sign-in, with one slot for a gift or, on the last day, three. */
export class SignInDay extends ComponentBase {
  slots!: Node[]
  cells!: PropItem[]
  names!: Label[]
  /** Turns grey once the day is taken. */
  face!: Node
  highlight!: Node
  takenMark!: Node

  showGifts(rewardId: string): void {
    const row = TABLE.getTableDataById('reward', rewardId)
    const gifts = row ? giftsIn(row) : []
    for (const [i, slot] of this.slots.entries()) {
      slot.active = i < gifts.length
      gifts[i]?.draw(this.cells[i]!)
      this.names[i]!.text = gifts[i]?.name ?? ''
    }
  }

  showState(isTaken: boolean, isNext: boolean): void {
    GameTools.setNodeGray(this.face, isTaken)
    this.takenMark.active = isTaken
    this.highlight.active = isNext
  }
}
