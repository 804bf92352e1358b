import { ComponentBase } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'

const HEARS = hearing<FollowsBag>({
  Item_ADD: 'showAmounts',
  Item_Update_Bag: 'showAmounts',
  StoreRenewed: 'showAmounts',
})

/** Shows amounts of items, and again whenever the bag changes: shards are won in panels that open above a hero's page. */
export abstract class FollowsBag extends ComponentBase {
  override cpnEnable(): void {
    super.cpnEnable()
    hear(this, HEARS)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    hearNoMore(this, HEARS)
  }

  abstract showAmounts(): void
}
