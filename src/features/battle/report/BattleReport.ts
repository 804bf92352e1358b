import type { Battle, ReportSide, ReportUnit } from '#/protocol/battle'
import { NBattleForces } from '@/core/const/battle'
import { getIndexFromPosID } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import {
  BattleArmyData,
  BattleData,
  BattleItemData,
  BattleScene,
  BattleType,
  isWinner_Report,
} from '@/data/battle'
import { HeroData } from '@/data/heroes'
import { sameId } from '@/data/store'
import { NBattleModel } from '../formation/NBattleModel'

const { Attacker, Defender } = NBattleForces

/** Lookups in a battle's report. A stack is found by its own uuid and by those of its soldiers. */
export class BattleReport {
  /** The report that the battle screen plays; the replay sets and clears it. */
  static current: BattleReport | null = null

  constructor(
    readonly battle: Battle,
    /** The row of "monster" when the defender is one. */
    readonly pveId?: number,
  ) {}

  getSide(force: NBattleForces): ReportSide {
    return force === Attacker ? this.battle.attacker : this.battle.defender
  }

  getPosCount(force: NBattleForces): number {
    return this.getSide(force).attackPointNum
  }

  getIndexFromPosID(code: number, force: NBattleForces): number {
    return getIndexFromPosID(code, this.getPosCount(force))
  }

  isAttacker(uuid?: string): boolean {
    return this.find(Attacker, uuid) !== undefined
  }

  /** An unknown uuid counts as the attacker's. */
  getForce(uuid?: string): NBattleForces {
    return !this.isAttacker(uuid) && this.find(Defender, uuid) ? Defender : Attacker
  }

  getArmyUnit(uuid?: string): ReportUnit | null {
    return this.find(Attacker, uuid) ?? this.find(Defender, uuid) ?? null
  }

  getArmyId(uuid?: string): number {
    return Number(this.getArmyUnit(uuid)?.armyId ?? -1)
  }

  getArmyMaxPower(uuid?: string): number {
    return this.getArmyUnit(uuid)?.maxPower ?? 0
  }

  /** The slot in which the formation model holds it, or -1. The model knows a stack only by its soldiers. */
  getArmyPos(uuid?: string): number {
    return NBattleModel.instance.getUnit(uuid ?? '')?.BattleItemCoreData.pos ?? -1
  }

  /** Makes the report's sides the current battle setup. */
  parseBattleData(): BattleData {
    const { attacker, defender } = this.battle
    const setup = new BattleData(BattleType.REPLAY_NewFight, parsePlayer(attacker), parsePlayer(defender))
    setup.CurBattleWin = isWinner_Report(this.battle)
    DATA.CurBattleData = setup
    return setup
  }

  private find(force: NBattleForces, uuid?: string) {
    return this.getSide(force).units?.find(
      unit => sameId(unit.uuid, uuid) || unit.uuids?.some(one => sameId(one.uuid, uuid)),
    )
  }
}

/** Only the first player's heroes are shown. */
export function parsePlayer({ uid, units = [], players }: ReportSide): BattleItemData {
  const armys = units
    .filter(Boolean)
    .map(unit => new BattleArmyData(Number(unit.armyId), String(unit.uuid), unit.maxPower))
  const heros = (players?.[0]?.heroList ?? []).map(hero => new HeroData(hero))
  return new BattleItemData(uid, '', BattleScene.Land, '', '', armys, null, heros)
}
