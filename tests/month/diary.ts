/*
 * Turns a player's day into text: a row of figures, then what the server refused, then new errors.
 * Writing a line uses up what it tells: it empties the player's waits and refusals, moves the mark
 * in the list of errors and remembers what was new. So it must be called just once for each day,
 * after the day's deeds.
 */
import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import * as GameDefine from '@/core/const/GameDefine'
import type { Regular } from './Regular'

/** What counts as new, with one letter each. */
const KINDS = ['building', 'unit', 'research', 'area', 'hero', 'chapter'] as const
type Kind = (typeof KINDS)[number]

const DAY = 86_400

/** Writes a line about each day, and remembers what the player has seen. */
export class Diary {
  /**
   * Keys such as "unit 10012"; the kind keeps equal ids of different kinds apart.
   */
  private readonly known = new Set<string>()
  /**
   * How many errors have been told already.
   */
  private errors = 0

  constructor(private readonly me: Regular) {
    // The result is dropped on purpose: what he owns at the start becomes known, and the first day
    // tells only what came later.
    this.news()
  }

  static readonly HEAD =
    `${'day lvl areas   power   coins   a day    gold house unit quests  chapter  new'.padEnd(107)} waits for`

  line(day: number): string {
    const { me } = this
    const { player, onServer, island, errors } = me.game
    const { main, chapter } = onServer.questsOf(player)
    const taken = (some: typeof main) =>
      [...some.values()].filter(({ state }) => state === GameDefine.QuestState.FINISHED).length
    // The highest level among his houses; other buildings count as 0.
    const house = Math.max(
      ...[...island.buildings.values()].map(({ buildingId }) => {
        const { group, level } = building.row(buildingId)
        return group === GameDefine.BuildingGroup.HOUSE ? level : 0
      }),
    )
    const unit = Math.max(...island.troops.map(({ armyId }) => army.row(armyId).level))
    const quests = `${taken(main)}/${main.size}`
    // "4: 7/21" says how many tasks of the fourth chapter are done.
    const tasks =
      chapter.tasks.size > 0 ? `${chapter.number}: ${taken(chapter.tasks)}/${chapter.tasks.size}` : '–'
    const cells = [
      String(day).padStart(3),
      String(me.level).padStart(3),
      String(island.areas.length).padStart(5),
      short(island.power).padStart(7),
      short(me.coins).padStart(7),
      short(onServer.coinsIn(player, DAY)).padStart(7),
      short(me.gold).padStart(7),
      String(house).padStart(5),
      String(unit).padStart(4),
      quests.padStart(7),
      tasks.padStart(8),
    ]
    // Most frequent first, as only four are printed. Both lists must be made before the maps are
    // cleared below.
    const waits = [...me.waits].sort(([, a], [, b]) => b - a).map(([what, times]) => `${what} ${times}`)
    const refused = [...me.refusals].map(([what, times]) => `${what} ${times}`)
    me.waits.clear()
    me.refusals.clear()
    // Only errors since the last line. This relies on the list growing at its end and never being
    // cut.
    const faults = errors.slice(this.errors)
    this.errors = errors.length
    return [
      `${cells.join(' ')}  ${this.news().padEnd(44)} ${waits.slice(0, 4).join(', ')}`,
      ...(refused.length > 0 ? [`    refused: ${refused.join(', ')}`] : []),
      ...[...new Set(faults)].map(fault => `    ERROR ${fault.slice(0, 300)}`),
    ].join('\n')
  }

  /** What he has got for the first time since he last looked: "2 areas, unit 10012". */
  private news(): string {
    const found = new Map<Kind, (string | number)[]>()
    // Notes an id once in the diary's whole life, so ten units of a new kind are one piece of
    // news.
    const see = (kind: Kind, id: string | number) => {
      if (this.known.has(`${kind} ${id}`)) return
      this.known.add(`${kind} ${id}`)
      found.set(kind, [...(found.get(kind) ?? []), id])
    }
    const { player, onServer, island } = this.me.game
    for (const { buildingId } of island.buildings.values())
      if (building.row(buildingId).type !== 5) see('building', buildingId)
    for (const { armyId } of island.troops) see('unit', armyId)
    // The values hold the id of the level reached, so another level of the same research is news
    // again.
    for (const id of onServer.sciencesOf(player).values()) see('research', id)
    for (const id of island.areas) see('area', id)
    for (const id of onServer.heroesOf(player).heroes.keys()) see('hero', id)
    see('chapter', onServer.questsOf(player).chapter.number)
    // In the fixed order of KINDS. A single find shows its id, as in "unit 10012"; two new areas
    // read "area ×2".
    return KINDS.flatMap(kind => {
      const ids = found.get(kind)
      return ids ? `${kind} ${ids.length > 1 ? `×${ids.length}` : ids[0]}` : []
    }).join(', ')
  }
}

const UNITS = ['', 'K', 'M', 'G', 'T', 'P', 'E']
const short = (amount: number): string => {
  // One step for each factor of 1000: 12,345 gives step 1 and "12.3K", 999 stays "999". The inner
  // max keeps 0 from a logarithm of minus infinity, the min stops at the last letter.
  const step = Math.max(0, Math.min(UNITS.length - 1, Math.floor(Math.log10(Math.max(amount, 1)) / 3)))
  return `${(amount / 1000 ** step).toFixed(step > 0 ? 1 : 0)}${UNITS[step]}`
}
