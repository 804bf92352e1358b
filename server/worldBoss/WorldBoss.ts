import army from '#/content/tables/army/army'
import bosses from '#/content/tables/world/boss'
import pve_monster from '#/content/tables/world/pve_monster'
import type { Position } from '#/protocol/core'
import type { BossInfo } from '#/protocol/worldBoss'
import { NBattleReportType } from '@/core/const/battle'
import { WorldMapEntityType } from '@/core/world'
import { fight, type Outcome } from '../battle/fight'
import { type Force, wildForce } from '../battle/forces'
import type { Tile } from '../world/map/Tiles'
import type { World } from '../world/World'
import { mailPrizes } from './prizes'
import { Scores } from './Scores'

export const BOSS = bosses.rows[0]!
const LINE_UP = pve_monster.row(BOSS.pve_monster).enemy_config
/** The least that a boss can take. */
export const LEAST_HP = army.row(Number(LINE_UP)).boss_power

/** One visit of the world boss. It keeps its wounds from one attack to the next, and pays when it falls or leaves. */
export class WorldBoss implements Tile {
  readonly type = WorldMapEntityType.Boss
  readonly area = 4
  readonly x: number
  readonly y: number
  readonly scores = new Scores()
  hp: number

  constructor(
    private readonly world: World,
    readonly id: number,
    { x, y }: Position,
    readonly endTime: number,
    private readonly fullHp = LEAST_HP,
  ) {
    this.x = x
    this.y = y
    this.hp = fullHp
  }

  get isHere(): boolean {
    return this.world.tiles.has(this)
  }

  get info(): BossInfo {
    return { bossId: BOSS.id, id: this.id, x: this.x, y: this.y, finishTime: 1000 * this.endTime }
  }

  /** Fights a player's force. With `simulate` as `battle`, the force comes to no harm. */
  meet(force: Force, battle: typeof fight = fight): Outcome {
    const outcome = battle(NBattleReportType.PvB, [force], [wildForce(LINE_UP, this.hp)])
    // A boss that has held out keeps at least one point.
    const damage = outcome.won ? this.hp : Math.min(Math.round(outcome.damage), this.hp - 1)
    this.hp -= damage
    this.scores.add(force.player!, damage)
    if (this.hp <= 0) this.leave()
    else if (this.isHere) this.world.tiles.put(this)
    return { ...outcome, damage }
  }

  leave(): void {
    if (!this.isHere) return
    this.world.tiles.remove(this)
    mailPrizes(this.scores)
  }

  describe() {
    const { bossId, id, finishTime } = this.info
    return { wb: { bossId, id, finishTime, power: this.hp, initPower: this.fullHp } }
  }
}
