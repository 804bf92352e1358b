// Players who have played for weeks, to look at and to try what they have. The account "day30:anything" owns what the
// practised player of `npm run month` had after thirty days; `npm run month 85 3 keep` writes all of them down anew.
import type { Feature } from '../core/Feature'
import { PLAYED_ON, type Player } from '../core/Player'
import { tellChanges } from '../home/changes'
import { PARTS } from './parts'

type Kept = Record<string, unknown>

const files = import.meta.glob<Kept>('./days/*.json', { eager: true, import: 'default' })
/** By the beginnings of the accounts: "day30". */
export const keptDays = Object.fromEntries(
  Object.entries(files).map(([path, kept]) => [path.replace(/.*\/|\.json/g, ''), kept]),
)

export const remember = (player: Player): Kept =>
  Object.fromEntries(Object.entries(PARTS).map(([name, { keep }]) => [name, keep(player)]))

export default {
  furnish(player) {
    const kept = keptDays[String(PLAYED_ON.exec(player.account))]
    if (!kept) return
    for (const [name, { restore }] of Object.entries(PARTS)) restore(player, kept[name] as never)
    tellChanges(player)
  },
} satisfies Feature
