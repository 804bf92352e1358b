/*
 * Stores changes to the alliance's buildings before announcing them, and passes news of its boss
 * on as a message without storing it.
 */
import type { PushOf } from '#/protocol'
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

/**
 * Ties the message name to its data, so that a wrong payload fails at type checking.
 */
declare module '@/framework/messages' {
  interface MessageData {
    AllianceMsgBossInfoChange: PushOf<'PUSH_ALLIANCE_BOSS'>
  }
}

handle(ResponseId.PUSH_ALLIANCE_BUILDING_CHANGE, building => {
  DATA.UserData.Alliance.territoryData.handleSingleServerData(building)
  EVENT.emit(EventId.AllianceTerritoryDataUpdate)
})
handle(ResponseId.PUSH_ALLIANCE_BOSS, boss => new FMessage('AllianceMsgBossInfoChange', boss).send())
