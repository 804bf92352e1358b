import type { RowOf } from '@/core/table'

export const LAST_STAR = 5
/** The progress of a talent that is fully understood. */
export const FULL_TALENT = 10_000
const LEVELS_OF_A_STAR = 20
/** Each quality above this one adds a talent's `add_num`. */
const PLAIN_QUALITY = 3

export const levelCap = (star: number): number => LEVELS_OF_A_STAR * (star + 1)

/** What level and stars make of a row of the table "hero". `steps` counts those of the current star. */
export function heroStats(row: Partial<RowOf<'hero'>>, level: number, star: number, starExp: number) {
  const grown = (first = 0, each = 0) => first + (level - 1) * each
  const sum = {
    war: grown(row.war, row.warAdd),
    def: grown(row.def, row.defAdd),
    command: row.command ?? 0,
    steps: 0,
  }
  for (let n = 1; n <= star; n++) {
    // "war|defence|command,…", one entry a step.
    const steps = String(row[`upStar${n as 1}`] ?? '').split(',')
    if (n === star) sum.steps = steps.length
    for (const step of n === star ? steps.slice(0, starExp) : steps) {
      const [war, def, command] = step.split('|').map(Number)
      if (command === undefined) continue
      sum.war += war!
      sum.def += def!
      sum.command += command
    }
  }
  return sum
}

/** What a learnt skill adds to its `para` at a level: that entry of its `para_equip_skill`. */
export const getSkillBuff = (equipSkill: string, level: number): number =>
  Number(equipSkill.split('|')[level - 1]) || 0

/** The stat with which a number of a hero's own skill grows, by its kind in `para_add`. */
const GROWS_WITH = [undefined, 'war', 'def', 'command'] as const

/** The numbers in a hero's own skill as its text shows them, in per cent. */
export function ownSkillValues(
  { para, para_add, para_desc }: { para: string; para_add: string; para_desc: number },
  stats: { war: number; def: number; command: number },
): number[] {
  const growths = para_add ? para_add.split(',') : []
  return para
    .split('|')
    .slice(0, growths.length)
    .map((base, i) => {
      const [kind = 0, percent = 0] = growths[i]!.split('|').map(Number)
      const stat = GROWS_WITH[kind]
      const value =
        kind in GROWS_WITH ? Number.parseInt(base, 10) + (stat ? (stats[stat] / 100) * percent : 0) : 0
      return para_desc === 1 ? value / 100 : value
    })
}

/** A talent's bonus in hundredths of a per cent, at the progress `ttsr` and for a hero of this quality. */
export const talentPoints = (
  talent: { max_num: number; add_num: number },
  ttsr: number,
  quality: number,
): number => (ttsr * (talent.max_num + talent.add_num * Math.max(0, quality - PLAIN_QUALITY))) / FULL_TALENT
