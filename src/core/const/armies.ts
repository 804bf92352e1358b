import type { ValueOf } from './ValueOf'

/** The column "type" of the table "army". Views list the three in this order. */
export const ArmyType = { Land: 101, Sea: 201, Air: 301 } as const
export type ArmyType = ValueOf<typeof ArmyType>

/** The first chapter stage, a scripted opening battle. */
export const PVEFirstID = 101

/** What a cell of the hospital shows. */
export enum HospitalCellState {
  NONE = -1,
  /** An army is being healed. */
  ING = 0,
  /** An army waits for its healing to start. */
  UN_BEGIN = 1,
  /** The queue is empty. */
  UN_IDLE = 2,
  /** The queue has yet to be opened. */
  UN_OPEN = 3,
  /** The cell that offers one more queue; the panel's state, too, while no queue is selected. */
  ADD = 4,
}
