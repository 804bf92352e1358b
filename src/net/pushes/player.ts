/*
 * Writes pushed resources, power, energy, experience, counters, buffs and states to
 * `DATA.UserData`, then raises an event for each push. The write comes first in each handler, so
 * that a listener reading `UserData` finds the new values.
 */
import { EventId, EventTool, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_RESOURCE, resources => {
  DATA.UserData.UpdateResource(resources)
  EventTool.emit(EventId.Resource_Update)
})
handle(ResponseId.PUSH_STAR, power => {
  DATA.UserData.UpdatePower(power)
  EventTool.emit(EventId.Power_UPDATE)
})
handle(ResponseId.PUSH_ENERGY, energy => {
  DATA.UserData.UpdateEnergy(energy)
  // Donation energy raises this event ahead of the general one; other types raise only the general
  // one.
  if (energy.type === GameDefine.EnergyType.ALLIANCE_DONATE_NUM)
    EVENT.emit(EventId.Energy_AllianceCoinDonateRemainNum)
  EventTool.emit(EventId.ENERGY_UPDATE, energy)
})
handle(ResponseId.PUSH_EXP, progress => {
  DATA.UserData.UpdateLevelAndExp(progress)
  EventTool.emit(EventId.Exp_Update)
})
handle(ResponseId.PUSH_USER_DATA_COMMON, counters => {
  DATA.UserData.UpdateUserCommonData(counters)
  EVENT.emit(EventId.UserData_Update)
})
handle(ResponseId.PUSH_BUFF, buff => {
  DATA.UserData.UpdateBuff(buff)
  EVENT.emit(EventId.Buff_Update, buff.id)
})
handle(ResponseId.PUSH_STATE, state => {
  DATA.UserData.UpdateState(state)
  // Carries no id, unlike the event for a single buff above.
  EVENT.emit(EventId.Buff_Update)
})
