import type { ItemAmount } from '../alliance'
import type { LoginSteps } from '../store'

/** The `state` of a find that is in the bag. */
const COLLECTED = 1

export interface MineFind extends ItemAmount {
  state: number
}

export interface MineRecipe {
  id: number
  needItems: ItemAmount[]
  rewardItem: ItemAmount
}

export interface MineRecord {
  /** When the current or the last run began, in server seconds. */
  startTime: number
  endTime: number
  /** The run's finds, in the order in which they are mined. */
  rewards: MineFind[]
  /** The index of the last collected find; -1 for none. */
  awardIndex: number
  /** Finds of earlier runs that wait to be collected. */
  minedRewards?: MineFind[]
  miningSpecs?: MineRecipe[]
}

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
