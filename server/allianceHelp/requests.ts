import { income } from '#/content/tables/curves'
import type { HelpRecord, OwnHelpRecord } from '#/protocol/allianceHelp'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { playerInfoOf } from '../alliance/info'
import { writeTo } from '../alliance/letters'
import { dailySlice } from '../core/dailySlice'
import { type Player, slice } from '../core/Player'
import { seconds } from '../core/time'
import { progressOf } from '../player/progress'

export const DAILY_REQUESTS = 5
export const [HONOUR_FOR_HELP, DAILY_HONOUR] = [20, 100]

interface Request {
  aid: number
  requestTime: number
  coins: number
  /** Who has paid. From then on the coins wait to be claimed. */
  helper: Player | null
}

/** A player has one request at a time. */
export const helpOf = slice(() => ({ request: null as Request | null }))

export const helpToday = dailySlice(() => ({ requests: 0, honour: 0 }))

const coinsFor = (player: Player) => 2 * income(progressOf(player).level)
const keyOf = ({ uid }: Player) => ({ uid, type: 0, qid: 0 })

/** The player's request, while nobody has helped. */
export function openRequestOf(player: Player): Request | null {
  const { request } = helpOf(player)
  return request?.helper ? null : request
}

export function recordOf(asker: Player): HelpRecord {
  const { aid, requestTime, coins, helper } = helpOf(asker).request!
  return {
    ...keyOf(asker),
    aid,
    requestTime,
    num: coins,
    honor: HONOUR_FOR_HELP,
    state: helper ? 1 : 0,
    playerInfo: playerInfoOf(asker),
  }
}

export function ownHelpOf(player: Player): OwnHelpRecord {
  const { requests, honour } = helpToday(player)
  const { request } = helpOf(player)
  return {
    todayRequestCount: requests,
    requestMaxCount: DAILY_REQUESTS,
    alHelpCoinDailyHonor: honour,
    alHelpCoinDailyMaxHonor: DAILY_HONOUR,
    coin: coinsFor(player),
    requestHelp: request ? recordOf(player) : undefined,
    helperInfo: request?.helper ? { playerInfo: playerInfoOf(request.helper) } : undefined,
  }
}

export function ask(alliance: Alliance, asker: Player): void {
  helpOf(asker).request = { aid: alliance.id, requestTime: seconds(), coins: coinsFor(asker), helper: null }
  const coinHelps = [recordOf(asker)]
  for (const member of alliance.players)
    if (member !== asker) member.push('PUSH_ALLIANCE_HELP_ADD', { coinHelps })
}

/** Marks an open request as helped. The caller has taken the coins. */
export function fulfil(alliance: Alliance, asker: Player, helper: Player): void {
  helpOf(asker).request!.helper = helper
  allianceDid(alliance, 'help')
  alliance.push('PUSH_ALLIANCE_HELP_REMOVE', keyOf(asker))
  if (alliance.server.sessionOf(asker)) asker.push('PUSH_ALLIANCE_HELP_DATA', ownHelpOf(asker))
}

export function withdraw(alliance: Alliance, asker: Player): void {
  if (!openRequestOf(asker)) return
  helpOf(asker).request = null
  alliance.push('PUSH_ALLIANCE_HELP_REMOVE', keyOf(asker))
}

/** The player is out of the alliance, and can't claim there any more: what an ally has paid for him comes by mail. */
export function settle(alliance: Alliance, player: Player): void {
  withdraw(alliance, player)
  const { request } = helpOf(player)
  if (!request) return
  helpOf(player).request = null
  writeTo(player, alliance, 'alliance_letter_coins', { rewardStr: { resource: { coin: request.coins } } })
}
