import type { Rally, RallyBattle, Reinforcement, ReinforcementRecord } from '#/protocol/rallies'
import { EventId, MvcMsgs } from '@/core/const'
import { tip } from '@/core/local'
import { EVENT } from '@/framework/events'
import { sameId, type UserData } from '../store'
import { AllianceAssemlbyController } from './AllianceAssemlbyController'
import { removeFirst } from './AllianceData'
import { rallyTargetOf } from './rallyTarget'

declare module '@/framework/events' {
  interface EventValues {
    /** The server's lists, or the store's empty list when the player has left the alliance. */
    AssemblysUpdate: [rallies: { assault?: Rally[]; covering?: Rally[] } | Rally[]]
    AssemblyCreate: [rally: Rally]
    AssemblyUpdate: [rally: Rally]
    AssemblyDel: [teamId: number | string]
    AssemblyBattleRecordUpdate: [records: RallyBattle[]]
    [EventId.AssistanceUpdate]: [helpers: Reinforcement[]]
    AssistanceRecordUpdate: [records: ReinforcementRecord[]]
  }
}

/** Attacks that members make together, and the troops that they send each other. */
export class Rallies {
  AllianceAssemlbyDatas: Rally[] = []
  /** Troops in the player's city, and those that came before. */
  AllianceAssistanceDatas: Reinforcement[] = []
  AllianceAssistanceRecordDatas: ReinforcementRecord[] = []
  AllianceBattleRecordDatas: RallyBattle[] = []

  /** Loads all four lists, which only members have. */
  UpdateAlliacneAssemly(this: UserData): void {
    if (this.Alliance.isInAlliance()) AllianceAssemlbyController.GetAssemlbyDatas()
  }

  UpdateAlliacneAssemlyDatas(data?: { assault?: Rally[]; covering?: Rally[] } | null): void {
    if (!data) return
    // A server leaves out a list that is empty.
    this.AllianceAssemlbyDatas = [...(data.assault ?? []), ...(data.covering ?? [])]
    EVENT.emit(EventId.AssemblysUpdate, data)
  }

  /** Stores a rally and notifies those concerned: its leader, its target and the leader's alliance. */
  CreateAlliacneAssemlyData(this: UserData, rally: Rally): void {
    this.removeRally(rally.teamId)
    this.AllianceAssemlbyDatas.push(rally)
    EVENT.emit(EventId.AssemblyCreate, rally)

    const { leaderUid, targetUid, leaderAid } = rally
    const own = this.Alliance.isInAlliance() && sameId(leaderAid, this.Alliance.Aid)
    if (sameId(leaderUid, this.UID)) tip('assembly_createinfo', rallyTargetOf(rally, this.Alliance.Aid).name)
    else if (sameId(targetUid, this.UID) || own)
      MvcMsgs.send(MvcMsgs.Names.MVC_SHOW_Assembly_MAIL_TIPS, rally)
  }

  UpdateSingleAlliacneAssemlyData(rally: Rally): void {
    const place = this.AllianceAssemlbyDatas.findIndex(({ teamId }) => sameId(teamId, rally.teamId))
    if (place < 0) return
    this.AllianceAssemlbyDatas[place] = rally
    EVENT.emit(EventId.AssemblyUpdate, rally)
  }

  DelSingleAlliacneAssemlyData(teamId: number | string): void {
    if (this.removeRally(teamId)) EVENT.emit(EventId.AssemblyDel, teamId)
  }

  removeRally(id: number | string): boolean {
    return removeFirst(this.AllianceAssemlbyDatas, ({ teamId }) => sameId(teamId, id))
  }

  UpdateAlliacneAssistanceDatas(list?: Reinforcement[] | null): void {
    if (!list) return
    this.AllianceAssistanceDatas = list
    EVENT.emit(EventId.AssistanceUpdate, list)
  }

  UpdateAlliacneAssistanceRecordDatas(list?: ReinforcementRecord[] | null): void {
    if (!list) return
    this.AllianceAssistanceRecordDatas = list
    EVENT.emit(EventId.AssistanceRecordUpdate, list)
  }

  UpdateAssemblyBattleRecordDatas(list?: RallyBattle[] | null): void {
    if (!list) return
    this.AllianceBattleRecordDatas = list
    EVENT.emit(EventId.AssemblyBattleRecordUpdate, list)
  }
}
