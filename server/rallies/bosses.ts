import { lesson } from '#/content/tables/curves'
import { monsterId, RALLY_BOSS } from '#/content/tables/world/groups'
import monster from '#/content/tables/world/monster'
import monster_group from '#/content/tables/world/monster_group'
import province from '#/content/tables/world/province'
import pve_monster from '#/content/tables/world/pve_monster'
import type { Reward } from '#/protocol'
import type { Position } from '#/protocol/core'
import type { MonsterPoint } from '#/protocol/worldPoints'
import { GameDefine } from '@/core/const'
import { NBattleReportType } from '@/core/const/battle'
import { pointIdOf } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import { Random } from '@/framework/tool/FWSTool'
import { allianceDid } from '../alliance/deeds'
import { ownAlliance } from '../alliance/rights'
import { wildForce } from '../battle/forces'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { at, seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { give } from '../player/rewards'
import { centreOf } from '../world/cities/settling'
import { firstAround } from '../world/map/places'
import type { Tile } from '../world/map/Tiles'
import { clash } from '../world/marches/clash'
import type { Errand } from '../world/marches/Errand'
import { neighboursOf } from '../world/neighbours/neighbours'
import { type World, worldOf } from '../world/World'
import { findOrMake } from '../world/wilds/finding'
import { countVictory } from '../world/wilds/victories'
import { COMES_BACK } from '../world/wilds/Wilds'

const { WorldMapEntityType } = GameDefine

/** Seconds that a boss stays. The next of its kind then takes over the place. */
const STAY = 3 * 3600
/** The day's first change of bosses, in seconds after midnight UTC. The event's page counts down to these changes. */
const FIRST_CHANGE = 3600
/** Victories a day that bring loot: joining a rally costs nothing, and all together pay what else a day brings. */
const REWARDED = 5
const SEARCHES = 20
/** A victory pays one part in so many of the experience of the boss's level … */
const EXPERIENCE = 10
/** … and one more item for each so many levels. */
const LEVELS_AN_ITEM = 25
/** A search finds a boss that the player has outgrown by so many levels, since his allies may be weak. */
export const HEAD_START = 5
const LEVELS = monster.rows.filter(row => row.group_id === RALLY_BOSS).map(({ level }) => level)
export const WEAKEST = LEVELS[0]!
/** The bosses of each province, from its centre, where new cities stand: the stronger ones keep farther out. */
// biome-ignore format: a table
const LAIRS = [
  [10, 11, 16], [10, -9, -17], [20, -10, 18], [20, 14, -17], [30, 16, 6], [40, -18, -2], [50, 2, 30],
] as const

const TOO_STRONG = 'alliance_120530'

/** A monster that only a rally can attack. */
export class RallyBoss implements Tile {
  readonly type: GameDefine.WorldMapEntityType = WorldMapEntityType.RALLY_BOSS
  /** Its row of "monster_group". */
  readonly group: number = RALLY_BOSS
  readonly x: number
  readonly y: number
  readonly leavesAt?: number

  constructor(
    { x, y }: Position,
    readonly level: number,
    /** Another takes its place after a defeat. */
    readonly comesBack = false,
  ) {
    this.x = x
    this.y = y
  }

  /** Throws a `Refusal` when this player may not lead a rally against it. */
  admit(leader: Player): void {
    if (progressOf(leader).level < this.level) throw new Refusal(TOO_STRONG)
  }

  /** Whether a victory pays this member of the rally. Uses up one of the day's rewarded victories. */
  pays(member: Player): boolean {
    return victoriesToday(member).count++ < REWARDED
  }

  get changesAt(): number {
    return (Math.floor((seconds() - FIRST_CHANGE) / STAY) + 1) * STAY + FIRST_CHANGE
  }

  describe(): { m: MonsterPoint } {
    return { m: { itemId: this.group, level: this.level, mid: pointIdOf(this), expireTime: this.changesAt } }
  }
}

function lair(world: World, near: Position, level: number) {
  const place = firstAround(near, one => world.wilds.hasRoom(one))
  world.tiles.put(new RallyBoss(place, level, true))
}

export function placeBosses(world: World): void {
  // The cities choose their places first.
  neighboursOf(world.server)
  for (const { x, y } of province.rows.map(({ id }) => centreOf(id)))
    for (const [level, dx, dy] of LAIRS) lair(world, { x: x + dx, y: y + dy }, level)
}

/** An unclaimed boss near the player's city, of the highest level up to `most`. */
export function findBoss(
  world: World,
  player: Player,
  most = progressOf(player).level - HEAD_START,
): Tile | undefined {
  const level = LEVELS.findLast(one => one <= most) ?? WEAKEST
  const fits = (tile: Tile) => tile instanceof RallyBoss && tile.group === RALLY_BOSS && tile.level === level
  return findOrMake(world, player, fits, place => new RallyBoss(place, level))
}

const victoriesToday = dailySlice(() => ({ count: 0 }))

function lootOf({ group, level }: RallyBoss): Reward {
  const drops = monster_group.row(group).drop_client.split('|')
  return {
    exp: Math.ceil(lesson(level) / EXPERIENCE),
    items: [{ itemId: Number(Random.getArray(drops)), itemCount: Math.ceil(level / LEVELS_AN_ITEM) }],
  }
}

export const bossHunt: Errand<RallyBoss> = {
  rally: 'only',
  accepts: tile => tile instanceof RallyBoss,

  check(player, boss) {
    boss.admit(player)
    return { energy: monster_group.row(boss.group).cost_energy, itemId: boss.group }
  },

  arrive(march) {
    const { target: boss, world } = march
    const row = monster.row(monsterId(boss.group, boss.level))
    const won = clash(march, {
      fightType: NBattleReportType.PvM,
      defenders: [wildForce(pve_monster.row(row.monster_level).enemy_config)],
      mailType: MailType.type_AssemblyBoss,
      report: { pveId: row.id },
      onVictory({ owner }) {
        countVictory(owner, boss.level)
        return boss.pays(owner) ? give(owner, lootOf(boss)) : undefined
      },
    })
    for (const { owner } of march.party)
      owner.push('MARCH_ATTACKMONSTER_FINISH', { result: Number(won), pveId: row.id })
    if (!won) return
    allianceDid(ownAlliance(march.owner), 'rallyBoss')
    world.tiles.remove(boss)
    if (boss.comesBack) at(seconds() + COMES_BACK, () => lair(world, boss, boss.level))
  },
}

/** The client counts along by itself. */
export const searchesToday = dailySlice(() => ({ left: SEARCHES }))

export const bossAnswers = {
  ACTIVITY_WATHAMMER_COUNT: ({ player }) => ({ count: Math.max(0, REWARDED - victoriesToday(player).count) }),

  WORLD_SEARCH_RALLYBOSS({ player, server }) {
    const searches = searchesToday(player)
    if (searches.left-- <= 0) throw new Refusal('warhammer_no_searches')
    const boss = findBoss(worldOf(server), player)
    if (!boss) throw new Refusal('alliance_no_city')
    return { point: { x: boss.x, y: boss.y } }
  },
} satisfies Answers
