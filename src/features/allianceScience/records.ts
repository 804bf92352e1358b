/*
 * Holds the feature check and the storing of a science list, which the login fetch and the request
 * service share.
 */
import type { ReplyOf } from '#/protocol'
import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { AllianceData } from '@/data/alliance'
import { EVENT } from '@/framework/events'

export const hasAllianceScience = (): boolean =>
  DATA.UserData.hasAllianceFeature(GameDefine.FunctionKey.AllianceScience)

export function storeAllianceScience(
  { scienceData }: AllianceData,
  list: ReplyOf<'ALLIANCE_GET_SCIENCE'>,
): void {
  // The store is filled before the event, because listeners read it at once.
  scienceData.initAllianceInitData(list)
  EVENT.emit(EventId.AllianceScienceInitData)
}
