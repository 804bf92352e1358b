// What the king may do. His chancellor may do the same, except rename, write the notice or give his own title.
import effect_buff from '#/content/tables/science/effect_buff'
import throne_buff, { BOUGHT } from '#/content/tables/throne/throne_buff'
import throne_gift from '#/content/tables/throne/throne_gift'
import throne_title from '#/content/tables/throne/throne_title'
import type { GiftRecord } from '#/protocol/throne'
import { SETTING } from '@/core/const/settings'
import {
  KINGDOM_NAME,
  KINGDOM_NAME_LENGTH,
  KINGDOM_NOTICE_LENGTH,
  THRONE_RULERS,
  ThroneTitle,
} from '@/core/const/world'
import { bonusText, SHARE } from '@/core/tools/rules/bonus'
import { MailType } from '@/data/mail/MailType'
import { NO_RIGHT } from '../alliance/rights'
import type { Answers } from '../core/Feature'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { at, seconds } from '../core/time'
import { tellChanges } from '../home/changes'
import { sendMail, wordsFor } from '../mail/mails'
import { pay } from '../player/purse'
import { favoursOf, type Kingdom, kingdomOf, subjectOf } from './Kingdom'

const RENAMING = setting(SETTING.throneRenamingPrice)
/** Seconds that a bought buff runs. */
export const BUFF_TIME = 1800
const KING = [ThroneTitle.King]

/** Refuses a player without one of the titles, and everybody during the war. */
function ruledBy(player: Player, titles: readonly number[]): Kingdom {
  const kingdom = kingdomOf(player.server)
  // The title is checked before the war, so a player without the right reads about that in either
  // phase.
  if (!titles.includes(kingdom.titleOf(player))) throw new Refusal(NO_RIGHT)
  if (kingdom.isFight) throw new Refusal('kingdom_at_war')
  return kingdom
}

/** The player whom a ruler names: neither the king nor the ruler himself. */
function subject(ruler: Player, uid: number): Player {
  // An unknown uid is refused here, before anything has changed.
  const target = ruler.server.receiverOf(uid)
  must(target)
  // The chancellor can therefore neither give the king another title nor change his own.
  if (target === ruler || target === kingdomOf(ruler.server).king) throw new Refusal(NO_RIGHT)
  return target
}

export const giftRecord = (kingdom: Kingdom, id: number): GiftRecord => ({
  id,
  players: (kingdom.receivers.get(id) ?? []).map(subjectOf),
})

/**
 * A kingdom's buff counts for every player, so each one's values are told afresh, both when it
 * starts and when it ends.
 */
function tellBuffs(server: GameServer) {
  for (const player of server.players.values()) tellChanges(player)
  kingdomOf(server).tellAll()
}

/** The bearer reads what his title does to him. */
function mailTitle(bearer: Player, { name, buff, buff_value }: ReturnType<typeof throne_title.row>) {
  // The two columns are parallel lists: the first value belongs to the first buff id, and so on.
  const values = buff_value.split(',').map(Number)
  const effects = buff.split(',').map((id, i) => {
    // Only a gain needs a sign added, since a negative number brings its own minus.
    const sign = values[i]! > 0 ? '+' : ''
    return `${wordsFor(bearer, effect_buff.row(Number(id)).string)} ${sign}${bonusText(SHARE, values[i]!)}`
  })
  const title = wordsFor(bearer, name)
  const content = wordsFor(bearer, 'kingdom_title_letter', title, effects.join('\n'))
  sendMail(bearer, MailType.type_system, { title, content })
}

export const rulingAnswers = {
  THRONE_CHANGE_PLAYER_OFFICIAL({ player, params: { id, uid } }) {
    // The chancellor could otherwise hand on his own title; all other titles are open to both
    // rulers.
    const kingdom = ruledBy(player, id === ThroneTitle.Chancellor ? KING : THRONE_RULERS)
    const title = throne_title.find(id)
    // The title of king comes only with a coronation, never by appointment.
    must(title && id !== ThroneTitle.King)
    // A uid of 0 names nobody: the title is taken from its holder, and no letter is sent.
    const bearer = uid === 0 ? undefined : subject(player, uid)
    kingdom.appoint(id, bearer)
    if (bearer) mailTitle(bearer, title)
    return { ret: 0 }
  },

  THRONE_CHANGE_SERVER_NAME({ player, params: { name } }) {
    const kingdom = ruledBy(player, KING)
    if (!KINGDOM_NAME.test(name) || name.length > KINGDOM_NAME_LENGTH) throw new Refusal('100317')
    if (name === kingdom.name) throw new Refusal('wonder_046')
    // Payment comes after all checks and before the change, so a refused name costs nothing and a
    // refused payment leaves the old name.
    pay(player, { gold: RENAMING })
    kingdom.name = name
    kingdom.tellAll()
    return {}
  },

  THRONE_CHANGE_NOTICE({ player, params: { desc } }) {
    const kingdom = ruledBy(player, KING)
    // An empty notice gets a message of its own, while one that is too long fails the plain check
    // below.
    if (desc === '') throw new Refusal('kingdom_066')
    must(desc.length <= KINGDOM_NOTICE_LENGTH)
    kingdom.notice = desc
    kingdom.tellAll()
    return {}
  },

  THRONE_BUY_BUFF({ player, params: { id }, server }) {
    const kingdom = ruledBy(player, THRONE_RULERS)
    const row = throne_buff.find(id)
    // Refuses an unknown id too, because the type of a missing row is undefined.
    must(row?.type === BOUGHT)
    // The same buff can't be prolonged while it runs, so there is one timer for each running id
    // and none can end a later purchase early.
    if (kingdom.buffs.has(id)) throw new Refusal('kingdom_buff_runs')
    pay(player, { gold: row.diamond })
    const [beginTime, endTime] = [seconds(), seconds() + BUFF_TIME]
    kingdom.buffs.set(id, { beginTime, endTime })
    tellBuffs(server)
    // Uses the same endTime that the kingdom has stored. The buff is deleted first, so that the
    // players are told their values without it.
    at(endTime, () => {
      kingdom.buffs.delete(id)
      tellBuffs(server)
    })
    return {}
  },

  THRONE_GIVE_GIFT({ player, params: { id, uid } }) {
    const kingdom = ruledBy(player, THRONE_RULERS)
    const row = throne_gift.find(id)
    must(row)
    const receiver = subject(player, uid)
    const before = kingdom.receivers.get(id) ?? []
    // The kingdom's stock of this gift is checked first, then whether this receiver has had it.
    // Both checks come before either record changes, so a refusal leaves the two in step.
    if (before.length >= row.item_num) throw new Refusal('kingdom_gift_gone')
    const { gifts } = favoursOf(receiver)
    if (gifts.has(id)) throw new Refusal('kingdom_gift_given')
    gifts.add(id)
    // Stores a new list, because the empty one used for a gift without receivers isn't in the map
    // yet.
    kingdom.receivers.set(id, [...before, receiver])
    sendMail(receiver, MailType.type_system, {
      title: wordsFor(receiver, 'kingdom_034'),
      content: wordsFor(receiver, 'item_desc_throne_gift'),
      itemStr: [{ itemId: row.item, amount: 1 }],
    })
    return giftRecord(kingdom, id)
  },
} satisfies Answers
