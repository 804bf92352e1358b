import type { Reward } from '#/protocol/rewards'
import type {
  NBattleDamageFlags,
  NBattleForces,
  NBattleSkillShowType,
  NBattleUnitAction,
} from '@/core/const/battle'
import type { RowOf } from '@/core/table'
import type { HeroData } from '@/data/heroes'

type Army = RowOf<'army'> | undefined
export type Bullets = readonly RowOf<'bullet'>[]

export interface From {
  fromForce: NBattleForces
  fromPos: number
}

/** Who shoots at whom. */
export interface Aim extends From {
  toForce: NBattleForces
  toPos: number
  /** More bullets and hits of the same group follow. */
  MERGE_ATTACK?: boolean
}

export interface Fire extends Aim {
  action: NBattleUnitAction.Fire
  args?: [model: RowOf<'model'>, skill: RowOf<'skill'>, bullets: Bullets]
}

export interface SpecFire extends Aim {
  action: NBattleUnitAction.SpecFire
  args?: [
    model: RowOf<'model'>,
    skill: RowOf<'skill'>,
    bullets: Bullets,
    target: Army,
    type: NBattleDamageFlags,
  ]
}

export interface BulletToTarget extends Aim {
  action: NBattleUnitAction.BulletToTarget
  args: [shooter: Army, target: Army, bullets: Bullets, type: NBattleDamageFlags]
}

export interface Hit extends Aim {
  action: NBattleUnitAction.Hit
  offsetTimer: number
  args: [
    effect: string,
    /** Negative. */
    damage: number,
    type: NBattleDamageFlags,
    sound: string,
    mayShake: boolean,
    dieEffect: string,
    heal: number,
    /** Seconds until the damage shows. */
    delay: number,
    randomPos: number,
    hitTime: number,
  ]
}

export type UnitAction = Fire | SpecFire | BulletToTarget | Hit | (Aim & { action: NBattleUnitAction.Dead })

export interface SkillOnUnit extends From {
  skillId: number
}

export interface UnitSkill extends SkillOnUnit {
  /** With `all`, `fromPos` is -1. */
  type: NBattleSkillShowType
  heroId?: number
  heroData: HeroData | null
}

/** What the server said beside the report. A replayed mail has neither. */
export interface ResultBattle {
  energyBattleEnd?: number
  reward?: Reward
}

declare module '@/framework/messages' {
  interface MessageData {
    NBattle_UnitAction: UnitAction
    /** The pause after one unit's attack. */
    NBattle_ActionGroup: undefined
    NBattle_UnitSkill: UnitSkill
    NBattle_AddBuff: SkillOnUnit
    NBattle_RemoveBuff: SkillOnUnit
    NBattle_Round: undefined
    /** `curBattleResult` is 1 when the player's side has won. */
    NBattle_Result: { resultBattle?: ResultBattle; curBattleResult: number; engryBattleEnd?: number }
    /** Milliseconds at speed 1. */
    NBattle_Delay: number
    NBattle_Crit_Anim: From & { args?: [effect: string] }
    NBattle_Update_Army_Units: undefined
    NBattle_SetRoundNum: number
    NBattle_HeroSkill: { force: NBattleForces; heroId?: number }
  }
}
