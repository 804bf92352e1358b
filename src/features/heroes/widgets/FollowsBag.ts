import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'

/** Shows amounts of items, and again whenever the bag changes: shards are won in panels that open above a hero's page. */
export abstract class FollowsBag extends ComponentBase {
  static override readonly hears = hearing<FollowsBag>({
    Item_ADD: 'showAmounts',
    Item_Update_Bag: 'showAmounts',
    StoreRenewed: 'showAmounts',
  })

  abstract showAmounts(): void
}
