import type { Rally } from '@/data/alliance'
import { type Described, describeRequests, type Id, id, type Loose, request } from './core'

export const requests = describeRequests({
  /** By its leader, before it has set out. */
  ALLIANCE_Assembly_Cancel: request({ teamId: id }),
  ALLIANCE_Assemblys: request().reply<{ assault: Rally[]; covering: Rally[] }>(),
  ALLIANCE_AssemblyBattleRecored: request().reply<{ recordList: Loose[] }>(),
  ALLIANCE_Assistances: request().reply<{ member: Loose[] }>(),
  ALLIANCE_AssistanceRecored: request().reply<{ reinforceList: Loose[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_Assembly: Rally
    PUSH_ALLIANCE_Assembly_Success: Rally
    PUSH_ALLIANCE_Assembly_Created: Rally
    PUSH_ALLIANCE_Assembly_DEL: { teamId: Id }
    /** Others gather against an alliance. */
    PUSH_ALLIANCE_Assemblyed: Rally & { targetAid: number; leaderUid: Id }
  }
}
