/*
 * Plays the first hour of the game against the real tables and fails when the player is left idle
 * or levels come too early or too late. Each turn goes down a fixed list of deeds until one
 * succeeds; if none does, one second passes. Every deed runs through `act`, which takes the coins,
 * gives experience, makes the change and then lets the time pass, while `advance` also times the
 * gaps between lasting steps. Nothing is drawn at random, so a result changes only with the tables
 * or the numbers here.
 */
import { expect, test } from 'vitest'
import { SETTING } from '@/core/const/settings'
import army from './army/army'
import reward from './goods/reward'
import area_unlock from './island/area_unlock'
import building from './island/building'
import init_obstacle from './island/init_obstacle'
import player_level from './player/player_level'
import { ASK } from './quests/conditions'
import task from './quests/task'
import science from './science/science'
import data_config from './settings/data_config'

const config = (id: number) => Number(data_config.row(id).value)

/** Seconds that things take someone who also looks around. */
const TAKES = {
  claim: 8,
  build: 8,
  repair: 10,
  merge: 6,
  train: 5,
  clear: 8,
  unlock: 60,
  research: 15,
  fight: 60,
}
const CELLS_OF_AN_AREA = 16
const OBSTACLES_OF_AN_AREA = 3

/** Someone fresh from the tutorial, who plays without a plan but without a pause. */
class Player {
  time = 0
  coins = 100
  experience = 0
  energy = 100
  level = 1
  /**
   * Runs two ahead of `unlocks`, and both rise together: the first area he can buy is row 2 of
   * area_unlock.
   */
  areas = 3
  unlocks = 1
  obstacles = 3 * OBSTACLES_OF_AN_AREA
  houses = [1, 1, 1]
  units = [1, 1]
  trained = 0
  beaten = 0
  quest = 0
  /** Buildings of which there is one, and researches, by their rows. */
  standing = new Set<number>()
  learnt = new Set<number>()

  /** Minutes at which levels were reached, and the longest spells in seconds. */
  levels: Record<number, number> = {}
  idle = 0
  /** With the minute and the level at which each ended. */
  longestIdle = { seconds: 0, until: '' }
  lastStep = 0
  longestStep = { seconds: 0, until: '' }

  get income() {
    return this.houses.reduce((coins, level) => coins + building.row(1700 + level).para, 0) / 60
  }

  get freeCells() {
    // Houses and standing buildings take four cells each, as does one more that is in neither
    // list; units and obstacles take one. At the start that leaves 48 − (4 × 4 + 2 + 9) = 21
    // cells.
    const taken = 4 * (this.houses.length + this.standing.size + 1) + this.units.length + this.obstacles
    return CELLS_OF_AN_AREA * this.areas - taken
  }

  /** He would rather keep his coins when they open an area within a minute. */
  get saving() {
    const { min_level, cost_coin } = area_unlock.row(this.unlocks + 1)
    return min_level <= this.level && cost_coin - this.coins < 60 * this.income
  }

  pass(seconds: number) {
    this.time += seconds
    this.coins += seconds * this.income
    this.energy = Math.min(100, this.energy + seconds / 300)
  }

  gain(experience: number) {
    this.experience += experience
    // `exp` is compared with all experience since the start, which is never reset, so one big gain
    // can pass several levels at once. The minute noted leaves out the current deed's own seconds,
    // since `act` passes them last.
    while (this.experience >= player_level.row(this.level).exp) this.levels[++this.level] = this.time / 60
  }

  /** Does something if he has the coins. Spending them brings experience. */
  act(seconds: number, coins: number, change: () => void): boolean {
    // On false nothing has changed, so the caller can go on to another deed. The change comes
    // before the time passes: a house just bought already earns during the seconds it takes to
    // build.
    if (this.coins < coins) return false
    this.coins -= coins
    this.gain(coins / config(SETTING.coinsPerExperience))
    change()
    this.pass(seconds)
    this.idle = 0
    return true
  }

  /** The same for what changes the island for good. */
  advance(seconds: number, coins: number, change: () => void): boolean {
    if (!this.act(seconds, coins, change)) return false
    this.longestStep = this.longer(this.longestStep, this.time - this.lastStep)
    this.lastStep = this.time
    return true
  }

  claim() {
    const { exp, newReward } = reward.row(task.rows[this.quest]!.reward_id)
    // `newReward` reads `1|steps`, as gift() packs it. A quest without an income would make the
    // steps NaN, and his coins with them.
    const steps = Number(newReward.split('|')[1])
    const house = building.row(1700 + this.level).para / 60
    return this.advance(TAKES.claim, 0, () => {
      // A step is worth ten seconds of his income, but at least a second and a half of what one
      // house of his own level makes.
      this.coins += steps * Math.max(10 * this.income, 1.5 * house)
      this.gain(exp)
      this.quest++
    })
  }

  /** Repairs what stands broken, and buys what there is one of. */
  raise() {
    const next = building.rows.find(
      ({ id, build_count, repair_level, player_level }) =>
        build_count === 1 && (repair_level || player_level) <= this.level && !this.standing.has(id),
    )
    // Only the first candidate in table order counts: if he can't pay for it, he doesn't look at
    // later, cheaper ones.
    if (!next) return false
    return this.advance(TAKES.repair, next.repair_cost_coin + next.build_coin, () =>
      this.standing.add(next.id),
    )
  }

  unlock() {
    const { min_level, cost_coin } = area_unlock.row(this.unlocks + 1)
    if (min_level > this.level) return false
    return this.advance(TAKES.unlock, cost_coin, () => {
      this.areas++
      this.unlocks++
      this.obstacles += OBSTACLES_OF_AN_AREA
    })
  }

  research() {
    const next = science.rows.find(
      ({ id, unlock_level }) => unlock_level <= this.level && !this.learnt.has(id),
    )
    if (!next || !this.standing.has(1901)) return false
    return this.advance(TAKES.research, next.coin, () => this.learnt.add(next.id))
  }

  merge(pieces: number[]) {
    const limit = Math.max(
      config(SETTING.buildingsMergeUpTo),
      ...[...this.learnt].map(id => science.row(id).level),
    )
    // The first level below the limit that occurs twice: with [1, 2, 2] and a limit of 3 that is
    // 2. Without a pair it is undefined.
    const level = pieces.find((level, i) => level < limit && pieces.indexOf(level, i + 1) > 0)
    if (!level) return false
    return this.act(TAKES.merge, 0, () => {
      // Looked up again for the second piece, since the first removal shifts the places behind it.
      // The list is changed in place, so the comparison with `this.units` below still works.
      for (let i = 0; i < 2; i++) pieces.splice(pieces.indexOf(level), 1)
      pieces.push(level + 1)
      if (pieces === this.units)
        this.gain(army.row(10001 + level).upgrade_coin / config(SETTING.coinsPerExperience))
    })
  }

  /** The best house on offer that he can pay. */
  build() {
    if (this.freeCells < 4) return false
    const offered = [...this.learnt].filter(id => id < 301000).map(id => science.row(id).level)
    return [Math.max(1, ...offered), 1].some(level =>
      this.act(TAKES.build, building.row(1700 + level).build_coin, () => this.houses.push(level)),
    )
  }

  train() {
    if (this.freeCells < 1) return false
    return this.act(TAKES.train, building.row(1041).produce_coin, () => {
      this.units.push(1)
      this.trained++
    })
  }

  clear() {
    // The rows take turns by the number of obstacles left: 9 gives row 3, 7 gives row 1 and 6
    // gives row 7.
    const { energy, experience, income } = init_obstacle.row(1 + (this.obstacles % 7))
    if (this.obstacles === 0 || this.energy < energy) return false
    return this.act(TAKES.clear, 0, () => {
      this.obstacles--
      this.energy -= energy
      this.coins += income * this.income
      this.gain(experience)
    })
  }

  fight() {
    if (this.level < 5 || this.energy < config(SETTING.attackEnergy)) return false
    return this.act(TAKES.fight, 0, () => {
      this.energy -= config(SETTING.attackEnergy)
      this.beaten++
    })
  }

  /** Is the present quest done? Each quest on the world map takes him one more fight. */
  get done(): boolean {
    const { condition, condition_id, condition_num } = task.rows[this.quest]!
    const power = () => this.units.reduce((sum, level) => sum + army.row(10000 + level).power, 0)
    switch (condition) {
      case ASK.building:
        return this.houses.some(level => 1700 + level >= condition_id)
      case ASK.family:
        // Houses are counted, while any other family needs only its first row to stand: 1900 would
        // ask for 1901.
        return condition_id === 1700
          ? this.houses.length >= condition_num
          : this.standing.has(condition_id + 1)
      case ASK.unit:
        return this.units.some(level => 10000 + level >= condition_id)
      case ASK.trained:
        return this.trained >= condition_num
      case ASK.power:
        return power() >= condition_num
      case ASK.areas:
        return this.areas >= condition_num
      case ASK.research:
        return this.learnt.has(condition_id)
      default:
        // The index counts from 0 and every third quest raises the demand: indexes 0 to 2 need one
        // fight in all, 3 to 5 two, 9 to 11 four.
        return this.beaten > this.quest / 3
    }
  }

  /** What the present quest asks for, where he wouldn't do it anyway. */
  pursue(): boolean {
    const { condition } = task.rows[this.quest]!
    if (condition >= ASK.beaten) return this.fight()
    return [ASK.trained, ASK.unit, ASK.power].some(asked => asked === condition) && this.train()
  }

  play(turn: number) {
    // The first deed that succeeds ends the turn, so the order sets his priorities. Claiming comes
    // first because a later merge could undo a quest that counts houses. On odd turns the quest
    // goes before new houses, on even ones after them, so both get a share of the coins.
    const busy =
      (this.done && this.claim()) ||
      this.raise() ||
      this.unlock() ||
      this.research() ||
      this.merge(this.units) ||
      this.merge(this.houses) ||
      (this.saving && this.clear()) ||
      (turn % 2 === 1 && this.pursue()) ||
      this.build() ||
      this.pursue() ||
      this.clear()
    if (busy) return
    this.pass(1)
    this.longestIdle = this.longer(this.longestIdle, ++this.idle)
  }

  private longer(longest: Player['longestIdle'], seconds: number) {
    if (seconds <= longest.seconds) return longest
    return { seconds, until: `minute ${Math.round(this.time / 60)}, level ${this.level}` }
  }
}

test('the first hour always has something to do, and levels come in good time', () => {
  const player = new Player()
  for (let turn = 0; player.time < 3600; turn++) player.play(turn)

  const { longestIdle, longestStep } = player
  expect(longestIdle.seconds, `seconds without anything to do until ${longestIdle.until}`).toBeLessThan(15)
  expect(longestStep.seconds, `seconds without anything new until ${longestStep.until}`).toBeLessThan(8 * 60)
  // Minutes
  for (const [level, from, to] of [
    [2, 1, 4],
    [3, 2, 7],
    [5, 10, 20],
    [8, 25, 40],
    [10, 40, 58],
  ] as const) {
    // A level that he never reached is undefined here and fails as well.
    expect(player.levels[level], `level ${level}`).toBeGreaterThan(from)
    expect(player.levels[level], `level ${level}`).toBeLessThan(to)
  }
})
