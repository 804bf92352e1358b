import { BOX, SHARE_POINTS } from '#/content/sharePoints'
import type { Reward } from '#/protocol'
import type { ShareBox } from '#/protocol/share'
import { GameDefine } from '@/core/const'
import { MailType } from '@/data/mail/MailType'
import { nameOf, playerInfoOf } from '../alliance/info'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { prolong } from '../home/harvest'
import { coinsIn } from '../home/income'
import { sendMail, wordsFor } from '../mail/mails'
import { helpWithDaily } from '../quests/daily'
import { earnKeys } from './activities/keyBoxes'

/** How many friends a day can help a player in each way. */
const HELPERS_A_DAY = 5
/** What a visit brings, in seconds of the sharer's income. */
const VISIT_INCOME = 300
const HELPING_HAND_ENERGY = 5
const COUNTED_BEFORE = 'share_helped_already'

/** The friends who followed a player's links, by box or request: today's, and the one who earns the welcome reward. */
const helpersOf = dailySlice(() => new Map<number | string, Player[]>())
export const welcomeOf = slice(() => ({ friend: null as Player | null, isTaken: false }))

export function boxesOf(player: Player): ShareBox[] {
  const { friend } = welcomeOf(player)
  const boxes = [...helpersOf(player), ...(friend ? [[BOX.welcome, [friend]] as const] : [])]
  return boxes.flatMap(([id, friends]) => {
    // Some friends are counted by a request.
    if (typeof id !== 'number') return []
    const playerList = friends.map(one => ({ uid: one.uid, state: 0, playerInfo: playerInfoOf(one) }))
    return [{ id, time: 0, playerList }]
  })
}

function tellBoxes(player: Player): void {
  player.push('PUSH_SHAREBOX', { shareBoxs: boxesOf(player) })
}

function sharerOf(guest: Player, uid: number): Player {
  const sharer = guest.server.playerOf(uid)
  must(sharer)
  if (sharer === guest) throw new Refusal('share_own_link')
  return sharer
}

/** Counts a friend's help, once a day. False if it doesn't count. */
function count(sharer: Player, guest: Player, purpose: number | string): boolean {
  const helpers = helpersOf(sharer).get(purpose) ?? []
  if (helpers.includes(guest) || helpers.length >= HELPERS_A_DAY) return false
  helpersOf(sharer).set(purpose, [...helpers, guest])
  return true
}

/** Does something for the sharer if the guest's help counts, and says which it was. */
function help(guest: Player, uid: number, purpose: string, deed: (sharer: Player) => void) {
  const sharer = sharerOf(guest, uid)
  if (!count(sharer, guest, purpose)) return { state: COUNTED_BEFORE }
  deed(sharer)
  return { state: '100496' }
}

function mailGift(sharer: Player, guest: Player, rewardStr: Reward) {
  const title = wordsFor(sharer, 'share_mail_title')
  const content = wordsFor(sharer, 'share_mail_text', nameOf(guest))
  sendMail(sharer, MailType.type_system, { title, content, rewardStr })
}

/** A player has come by a link that the player `uid` had shared. */
export const linkAnswers = {
  TENURE: ({ player, params }) =>
    help(player, params.uid, 'visit', sharer =>
      mailGift(sharer, player, { resource: { coin: coinsIn(sharer, VISIT_INCOME) } }),
    ),

  RENDUOLILIANGDA: ({ player, params }) =>
    help(player, params.uid, 'hands', sharer => mailGift(sharer, player, { energy: HELPING_HAND_ENERGY })),

  SpeedDailyTask: ({ player, params }) =>
    help(player, params.uid, 'task', sharer => helpWithDaily(sharer, params.id)),

  ClickSharebox({ player, params: { id, uid, query } }) {
    must(id !== 0 && SHARE_POINTS.some(point => point.box === id && String(point.id) === query.sharetype))
    const sharer = sharerOf(player, uid)
    if (id === BOX.welcome) {
      const welcome = welcomeOf(sharer)
      if (welcome.friend || welcome.isTaken) return { state: -1 }
      welcome.friend = player
    } else if (!count(sharer, player, id)) {
      if (id === BOX.activity) return { state: -1 }
      throw new Refusal(COUNTED_BEFORE)
    }
    if (id === BOX.collector) prolong(sharer)
    if (id === BOX.activity) {
      earnKeys(sharer, 1)
      sharer.push('SHARE_PUSH', { shareId: GameDefine.LumSharePoint.SP_ActivityShareBox })
    }
    tellBoxes(sharer)
    return { state: 0 }
  },
} satisfies Answers
