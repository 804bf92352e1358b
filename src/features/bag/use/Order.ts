import { type Node, point, toWorld } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import type { Asker } from '@/ui/controls'

/** A press of one of the bag's buttons. */
export interface Order {
  /** As chosen in the picker. */
  amount: number
  asker: Asker
  /** Where gained resources fly from. */
  button: Node
  /** Lists the bag anew. */
  relist: () => void
}

/** Has the server use the item, and shows what that brought. `done` runs if the bag still shows then. */
export function SureUseItem(itemid: number, { amount, asker, button }: Order, done = () => {}): void {
  // The button may be hidden by the time of the answer.
  const from = toWorld(button, point())
  asker
    .send(RequestId.ITEM_USE, { itemid, amount })
    .always(({ data }) => {
      if (!data) return
      const { tips, box, resource } = data
      tip(tips || '100154')
      if (box) UI.OpenUI('CommonRewardPanel', { serverReward: box })
      else if (resource) service('resFly').FlyFromPos(from, data, { layer: UI.flyLayer })
    })
    .draw(({ ok }) => ok && done())
}
