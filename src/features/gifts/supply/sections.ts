import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'

/** The row of the next gift for staying online; none after the last. */
export function nextOnlineReward(): RowOf<'online_reward'> | undefined {
  const { timeReward } = DATA.UserData
  const row = timeReward ? TABLE.getTableDataById('online_reward', timeReward.times + 1) : undefined
  return row?.time !== undefined && row.reward !== undefined ? row : undefined
}

export interface Section {
  prefab: string
  isNeeded(): boolean
}

export const ONLINE: Section = {
  prefab: 'ko_prefab/ui/prefabSupplyGiftCellFirstNode',
  isNeeded: () => nextOnlineReward() !== undefined,
}
export const ADVANCE: Section = {
  prefab: 'ko_prefab/ui/prefabSupplyGiftCellSecondNode',
  isNeeded: () => service('exchange').isHaveAdvanceGiftPayGift(),
}
export const LUXURY: Section = {
  prefab: 'ko_prefab/ui/prefabSupplyGiftCellThridNode',
  isNeeded: () => service('exchange').isHaveLuxuryGiftPayGift(),
}

/** The component on the root of a section's prefab. */
export class SupplySection extends ComponentBase {
  /** Runs only while the section is needed. `refresh` has the column fill or hide the section anew. */
  fill(_refresh: () => void): void {}
}
