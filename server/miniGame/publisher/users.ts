import { PUBLISHER_PATH } from '@/platform/mini/standIn/protocol'
import { playingAs } from '../../account/accounts'
import type { GameServer } from '../../core/GameServer'
import type { Player } from '../../core/Player'
import { sharedSlice } from '../../core/Slices'
import type { WebCall, WebServices } from '../WebService'

/** The players who have logged in at the publisher, by their id there. */
const usersOf = sharedSlice(() => new Map<number, { account: string }>())

const FIRST_ID = 500_000
const REFUSED = { error: { code: 1 } }

export function playerOfUser(server: GameServer, userId: unknown): Player | undefined {
  const user = usersOf(server).get(Number(userId))
  return user && playingAs(server, user.account)
}

/** A login names a code of the platform or an open id. For the local server both are the account's name. */
function logIn({ server, fields: { snsId = '', nickName, avatarUrl = '' } }: WebCall) {
  const player = playingAs(server, snsId.replace(/^(three)?wxapp:/, ''))
  if (!player) return REFUSED
  const userId = FIRST_ID + player.uid
  usersOf(server).set(userId, { account: player.account })
  return {
    result: {
      userId,
      userName: nickName || `Player ${userId}`,
      purl: avatarUrl,
      authorCode: `author-${userId}`,
      token: `session-${userId}`,
    },
  }
}

/** The local publisher has no use for what is uploaded. */
const takeIfKnown = (isKnown: unknown) => ({ result: { code: isKnown ? 0 : 1 } })
const takeFromUser = ({ server, fields }: WebCall) => takeIfKnown(playerOfUser(server, fields.userId))

export const userServices: WebServices = {
  [`${PUBLISHER_PATH}open/v6/user/LoginBySnsIdNoVerify`]: logIn,
  [`${PUBLISHER_PATH}open/v6/user/setWxEncryptedData`]: takeFromUser,
  [`${PUBLISHER_PATH}open/v6/user/setWxUserInfo`]: takeFromUser,
  [`${PUBLISHER_PATH}open/v6/user/setThreeWxEncryptedData`]: ({ server, fields }) =>
    takeIfKnown(playingAs(server, fields.wxOpenId ?? '')),
}
