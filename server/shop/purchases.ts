import { slice } from '../core/Player'

export const purchasesOf = slice(() => ({
  /** How often each row was bought today. */
  bought: new Map<number, number>(),
}))
