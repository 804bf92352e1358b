import alliance_science from '#/content/tables/alliance/alliance_science'
import type { AllianceScienceRecord } from '#/protocol/allianceScience'
import { type Alliance, allianceOf, allianceSlice } from '../alliance/Alliance'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'

/** For a request made on an outdated view of the science. */
export const CHANGED = 'alliance_science_changed'
export const [NORMAL, RISING] = [0, 1]

export type Science = AllianceScienceRecord

export const rowOf = ({ sid, lv }: Science) => alliance_science.row(sid + lv)

const FIRST_ROWS = alliance_science.rows.filter(({ level }) => level === 0)

/** The open sciences of an alliance, by their groups. */
export const allianceSciencesOf = allianceSlice(alliance => {
  const sciences = new Map<number, Science>()
  openSciences(alliance, sciences)
  return sciences
})

/** Refuses a science that is still closed. */
export function scienceIn(alliance: Alliance, group: number): Science {
  const science = allianceSciencesOf(alliance).get(group)
  if (!science) throw new Refusal(CHANGED)
  return science
}

/** Opens the sciences whose condition holds by now, and returns them. */
export function openSciences(alliance: Alliance, sciences = allianceSciencesOf(alliance)): Science[] {
  const opened: Science[] = []
  for (const { group_id: sid, unlock_condition } of FIRST_ROWS) {
    const [group = 0, level = 0] = unlock_condition.split(';').map(Number)
    if (sciences.has(sid) || (sciences.get(group)?.lv ?? 0) < level) continue
    const science = { aid: alliance.id, sid, lv: 0, exp: 0, status: NORMAL, endTime: 0, recommend: false }
    sciences.set(sid, science)
    opened.push(science)
  }
  return opened
}

/** The experience that the level still lacks; 0 at the top level too. */
export const lackingExp = (science: Science): number => rowOf(science).lvup_exp - science.exp

export const isReady = (science: Science): boolean =>
  science.status === NORMAL && rowOf(science).lvup_exp > 0 && lackingExp(science) <= 0

/** `except` is the member whose reply brings the same records. */
export function pushSciences(alliance: Alliance, scs: Science[], except?: Player): void {
  for (const member of alliance.players)
    if (member !== except) member.push('PUSH_ALLIANCE_SCIENCEDATA', { scs })
}

/** The bonuses that the sciences of his alliance give a player. */
export function scienceBuffsOf(player: Player): { id: number; val: number }[] {
  const { alliance } = allianceOf(player)
  const rows = alliance ? [...allianceSciencesOf(alliance).values()].map(rowOf) : []
  return rows.filter(({ parm2 }) => parm2 > 0).map(({ parm1, parm2 }) => ({ id: parm1, val: parm2 }))
}
