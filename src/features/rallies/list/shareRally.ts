/*
 * Shares a rally through the platform, with its march and the player's alliance in the query.
 * Where updatable messages are possible, the order is fixed: fetch an activity id, set the share
 * menu, share, then set the menu back. If a step before the sharing fails, the plain share takes
 * its place.
 */
import type { Rally } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { mostMembers } from '../rules'

const { SP_Share_MassCall } = GameDefine.LumSharePoint
/** The "room_limit" of the platform's share menu outside a rally's share. */
const USUAL_LIMIT = 5

/** Invites friends to a rally. Where the platform can, the message counts those who have followed it. */
export function shareRally({ marchId }: Rally): void {
  // The callback runs after success and failure alike; without one, nothing follows the share.
  const share = (after = () => {}) => {
    const query = { marchId, allianceId: String(DATA.UserData.Alliance.Aid) }
    const action = GameDefine.ILumShareType.sharetype_Share
    service('share').LumShareSDKDoAction(SP_Share_MassCall, action, query, {
      success: after,
      fail: after,
    })
  }
  if (!PlatformCommon.canShareDyMessage()) return share()
  NET.send(RequestId.GetShareActId, { type: 0, id: marchId, path: '', versionType: 2 }, ({ data }) => {
    const activityId = data?.activity_id
    // Without an id no message can be updated, so the invitation goes out plain.
    if (!activityId) return share()
    PlatformCommon.updateShareMenu({
      ...menu(activityId, true, mostMembers()),
      // Resets the menu only once the share has ended, so that the rally's id and limit serve this
      // share and don't stay behind.
      success: () => share(() => PlatformCommon.updateShareMenu(menu(activityId, false, USUAL_LIMIT))),
      fail: () => share(),
    })
  })
}

/**
 * A constant below its user works here because shareRally reads it only when called, after the
 * module has loaded.
 */
const menu = (activityId: string, isUpdatableMessage: boolean, limit: number) => ({
  withShareTicket: true,
  isUpdatableMessage,
  activityId,
  templateInfo: {
    parameterList: [
      { name: 'member_count', value: '1' },
      { name: 'room_limit', value: String(limit) },
    ],
  },
})
