// The chat over the game connection: links and lines of the system.
import type { ChatRecord } from '#/protocol/chat'
import { id, int, text, z } from '#/protocol/core'
import { ChatRoomType, ChatShareLinkSubType, ChatShareLinkType } from '@/core/const/chat'
import { Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { type Alliance, allianceOf, allianceSlice } from '../alliance/Alliance'
import { ownAlliance } from '../alliance/rights'
import type { Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { shareMail } from '../mail/sharing'
import { checkMayWrite, checkText } from './rights'
import { keep, senderInfoOf } from './rooms/history'

export const worldChannelOf = sharedSlice((): ChatRecord[] => [])
const allianceChannelOf = allianceSlice((): ChatRecord[] => [])

const shortText = text.max(300)
/**
 * A position must lie on the map: x runs from 0 to Tile_Count_X - 1, and y likewise. Keys that are
 * not listed here are dropped in parsing, so they never reach other members.
 */
const link = z.object({
  t: z.enum(ChatShareLinkType),
  st: z.enum(ChatShareLinkSubType),
  p: z.object({ x: int.min(0).lt(Tile_Count_X), y: int.min(0).lt(Tile_Count_Y), z: int.default(0) }),
  s: shortText,
  icon: shortText,
  pid: z.union([shortText, int]).optional(),
  vsuid: z.union([shortText, int]).optional(),
  mId: id.optional(),
  vsn: shortText.optional(),
  isw: z.boolean().nullish(),
})

export function allianceHistoryFor(player: Player): ChatRecord[] {
  const { alliance } = allianceOf(player)
  return alliance ? allianceChannelOf(alliance) : []
}

/** A message with its sender stamped on it. */
export function recordOf(sender: Player, c: ChatRoomType, m: string): ChatRecord {
  const { playerInfo, allianceTag, province, level } = senderInfoOf(sender)
  const fp = JSON.stringify(playerInfo._data)
  return { fu: String(sender.uid), c, t: sender.server.now(), m, fp, fat: allianceTag, a: province, l: level }
}

/** Puts a line of the system into the alliance channel; each client words it in its own language. */
export function announce(alliance: Alliance, textId: string, ...values: (string | number)[]): void {
  // The text id comes before the bar and the values follow, split by semicolons. Both signs are
  // therefore blanked inside a value: 'chat_joined' with the name 'A|B;C' gives 'chat_joined|A B
  // C', still one value.
  const m = `${textId}|${values.map(value => String(value).replace(/[|;]/g, ' ')).join(';')}`
  post(alliance, { fu: '-1', c: ChatRoomType.alliance, t: alliance.server.now(), m })
}

function post(alliance: Alliance, record: ChatRecord) {
  alliance.push('PUSH_WORLD_CHAT', keep(allianceChannelOf(alliance), record))
}

export function postMessage({
  player,
  params: { c, m, llm },
  server,
}: Call<'PostChatMsg'>): Record<string, never> {
  // Links are for the alliance channel only; a world message that carries one is refused, as is
  // any other room type.
  must(c === ChatRoomType.alliance || (c === ChatRoomType.world && !llm))
  checkMayWrite(player)
  checkText(m)
  if (c === ChatRoomType.alliance) {
    // acceptLink runs before post, so a broken link throws before anything is kept or pushed. A
    // message without a link skips it.
    post(ownAlliance(player), { ...recordOf(player, c, m), llm: llm && acceptLink(player, llm) })
    return {}
  }
  const record = keep(worldChannelOf(server), recordOf(player, c, m))
  server.broadcast('PUSH_WORLD_CHAT', record)
  return {}
}

/** The link as the members get it. A battle link opens the sender's report to them. */
function acceptLink(sender: Player, json: string): string {
  // Text that is no JSON arrives here as undefined, which fails the schema just like a wrong
  // shape, so both end in the same refusal.
  const { data } = link.safeParse(parsed(json))
  if (!data) throw new Refusal('chat_link_broken')
  // A position needs no report behind it, so it returns before the mail is shared and carries no
  // fuid.
  if (data.t === ChatShareLinkType.POSITION) return JSON.stringify(data)
  shareMail(sender.server, sender, data.mId ?? '')
  // The fuid is taken from the player who sends. The schema has no such key, so one written by the
  // client is already gone.
  return JSON.stringify({ ...data, fuid: String(sender.uid) })
}

function parsed(json: string): unknown {
  try {
    return JSON.parse(json)
  } catch {
    return undefined
  }
}
