import building from '../island/building'

/** Something that a player level opens, as the level-up popup shows it. */
interface Opening {
  /** 1 a building, 4 a picture of the popup. */
  type: 1 | 4
  id: number | string
  title: string
  desc: string
}

/** Features without a building of their own. */
const FEATURES: Record<string, number> = {
  chapter: 3,
  chat: 3,
  hero: 4,
  world: 5,
  daily: 5,
  alliance: 6,
  market: 7,
  equipment: 8,
}

/** The popup has room for this many. */
const SLOTS = 4

const features = Object.entries(FEATURES).map(([name, level]) => ({
  level,
  opening: { type: 4, id: name, title: `open_${name}`, desc: `open_${name}_desc` } as Opening,
}))
const buildings = building.rows
  .filter(row => row.build_count > 0 && row.level === 1 && row.player_level > 1)
  .map(({ id, player_level, name, desc }) => ({
    level: player_level,
    opening: { type: 1, id, title: name, desc } as Opening,
  }))

export const openings = (level: number): Opening[] =>
  [...features, ...buildings]
    .filter(entry => entry.level === level)
    .map(({ opening }) => opening)
    .slice(0, SLOTS)
