import type { MineRecord } from '#/protocol/mining'
import type { ItemAmount } from '#/protocol/rewards'
import type { LoginSteps } from '../store'

/** The `state` of a find that is in the bag. */
const COLLECTED = 1

/** What can be collected once the run's first `mined` finds are out, summed by item. */
export function collectable(
  { rewards = [], awardIndex, minedRewards = [] }: MineRecord,
  mined: number,
): ItemAmount[] {
  const sums = new Map<number, number>()
  for (const find of [...rewards.filter((_, i) => !(i <= awardIndex) && i < mined), ...minedRewards])
    if (find && find.state !== COLLECTED) sums.set(find.itemId, (sums.get(find.itemId) ?? 0) + find.itemCount)
  return [...sums].map(([itemId, itemCount]) => ({ itemId, itemCount }))
}

/** The player's mine. The server always sends the whole record. */
export class Mine {
  StrengthenData?: MineRecord

  SetStrengthenData(data?: MineRecord): void {
    this.StrengthenData = data
  }

  static readonly login: LoginSteps = {
    userMine: (user, data) => user.SetStrengthenData(data),
  }
}
