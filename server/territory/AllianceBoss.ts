import army from '#/content/tables/army/army'
import { ALLIANCE_BOSS, monsterId } from '#/content/tables/world/groups'
import monster_group from '#/content/tables/world/monster_group'
import pve_monster from '#/content/tables/world/pve_monster'
import type { Position } from '#/protocol/core'
import type { AllianceBossRecord } from '#/protocol/territory'
import { GameDefine } from '@/core/const'
import { clearTimer } from '@/engine'
import { type Alliance, allianceSlice } from '../alliance/Alliance'
import { type Player, slice } from '../core/Player'
import { at, seconds } from '../core/time'
import type { Tile } from '../world/map/Tiles'
import { worldOf } from '../world/World'
import { standingOn } from './land'

export const BOSS_GROUP = monster_group.row(ALLIANCE_BOSS)
/** A weaker boss can't be summoned. */
export const FIRST_LEVEL = 10

/** What the members have made of their boss. `summonFrom` is the second from which it may be summoned again. */
export const bossOf = allianceSlice(() => ({
  level: 1,
  exp: 0,
  summonFrom: 0,
  summoned: null as AllianceBoss | null,
}))

/** The seconds from which a player may donate for free, and attack, again. They follow him into another alliance. */
export const bossTurnsOf = slice(() => ({ freeFrom: 0, attackFrom: 0 }))

export function bossRecord(alliance: Alliance): AllianceBossRecord {
  const { level, exp, summoned } = bossOf(alliance)
  const { hp = 0, x = 0, y = 0, endTime = 0 } = summoned ?? {}
  return { level, exp, state: Number(summoned !== null), hp, x, y, endTime }
}

export const tellBoss = (alliance: Alliance): void =>
  alliance.push('PUSH_ALLIANCE_BOSS', { allianceBoss: bossRecord(alliance) })

/** An alliance's boss while it stands on the map. It keeps its wounds from one attack to the next. */
export class AllianceBoss implements Tile {
  readonly type = GameDefine.WorldMapEntityType.ALLIANCE_BOSS
  readonly id: number
  readonly x: number
  readonly y: number
  readonly level: number
  /** Its row of "pve_monster". */
  readonly lineUp: ReturnType<typeof pve_monster.row>
  readonly endTime = seconds() + BOSS_GROUP.life_time
  readonly attackers = new Set<Player>()
  hp: number
  private readonly fullHp: number
  private timer = 0

  constructor(
    readonly alliance: Alliance,
    { x, y }: Position,
  ) {
    this.id = ++standingOn(alliance.server).lastId
    this.x = x
    this.y = y
    this.level = bossOf(alliance).level
    this.lineUp = pve_monster.row(monsterId(ALLIANCE_BOSS, this.level))
    this.hp = this.fullHp = army.row(Number(this.lineUp.enemy_config)).boss_power
  }

  appear(): void {
    bossOf(this.alliance).summoned = this
    this.timer = at(this.endTime, () => this.leave())
    this.show()
  }

  wound(attacker: Player, damage: number): void {
    this.attackers.add(attacker)
    this.hp = Math.max(0, this.hp - damage)
    if (this.hp > 0) this.show()
    else this.leave()
  }

  leave(): void {
    clearTimer(this.timer)
    bossOf(this.alliance).summoned = null
    worldOf(this.alliance.server).tiles.remove(this)
    tellBoss(this.alliance)
  }

  describe() {
    const { id, level, hp, fullHp, endTime, alliance } = this
    return {
      m: {
        itemId: ALLIANCE_BOSS,
        bossId: ALLIANCE_BOSS,
        level,
        id,
        allianceId: alliance.id,
        power: hp,
        initPower: fullHp,
        expireTime: endTime,
      },
    }
  }

  private show() {
    worldOf(this.alliance.server).tiles.put(this)
    tellBoss(this.alliance)
  }
}
