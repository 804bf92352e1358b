import type { AllianceInfo, MoveInvitation } from '#/protocol/alliance'
import { EventId, type GameDefine } from '@/core/const'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import type { LoginSteps, UserData } from '../store'
import { AllianceData } from './AllianceData'
import { AllianceMoveInviteData } from './records/AllianceMoveInviteData'

/** The player's alliance. The record exists even without one; check `isInAlliance`. */
export class OwnAlliance {
  Alliance = new AllianceData()
  /** How many players wait to be let in. */
  AllianceApplyCount = 0
  IsJoinedAllianceBefore?: boolean
  /** 1 once the gift for newcomers was taken. */
  HaveReceiveAllianceFakeGift = 0
  MoveInviteData = new AllianceMoveInviteData()

  UpdateAllianceInfo(this: UserData, info?: AllianceInfo | null): void {
    if (!info) return
    const joins = !this.Alliance.isInAlliance()
    this.storeAllianceInfo(info)
    if (joins) this.GetAllianceExchangesByTypeHandler()
  }

  /** Asks for what the members offer each other. */
  GetAllianceExchangesByTypeHandler(this: UserData): void {
    if (this.Alliance.isInAlliance()) service('net').send(RequestId.GetAllianceExchangesByTypeHandlerNew, {})
  }

  storeAllianceInfo(info: AllianceInfo): void {
    this.Alliance.UpdateData(info)
    this.AllianceApplyCount = info.applyCount ?? this.AllianceApplyCount
  }

  addAllianceApply(change: number): void {
    this.AllianceApplyCount += change
  }

  /** The player is in an alliance, and the server has this feature of alliances switched on. */
  hasAllianceFeature(this: UserData, key: GameDefine.FunctionKey): boolean {
    return this.Alliance.isInAlliance() && this.FunctionOn(key)
  }

  /** Clears the state after the player has left or the alliance was dissolved. */
  clearAllianceInfo(this: UserData): void {
    this.Alliance = new AllianceData()
    this.AllianceApplyCount = 0
    this.allianceExchangesDatas = []
    this.AllianceAssemlbyDatas = []
    EVENT.emit(EventId.AssemblysUpdate, this.AllianceAssemlbyDatas)
    EVENT.emit(EventId.AllianceHelpUpdate)
  }

  updateHaveReceiveAllianceFakeGift(taken: number): void {
    this.HaveReceiveAllianceFakeGift = taken
  }

  UpdateAllianceMoveInviteData(invite?: MoveInvitation | null): void {
    this.MoveInviteData.UpdateData(invite)
  }

  static readonly login: LoginSteps = {
    allianceInfo: (user, info) => {
      if (info) user.storeAllianceInfo(info)
      // The player was removed from the alliance while offline.
      else if (user.Alliance.isInAlliance()) {
        user.clearAllianceInfo()
        findService('alliance')?.leaveAlliance()
      }
      // Only pushes tell him of rallies, and those that have ended meanwhile would stay.
      else user.AllianceAssemlbyDatas = []
      EVENT.emit(EventId.AllianceDataUpdate)
    },
    isJoinedBefore: (user, joined) => (user.IsJoinedAllianceBefore = joined),
    fakeAlReward: (user, taken) => user.updateHaveReceiveAllianceFakeGift(taken ?? 0),
  }
}
