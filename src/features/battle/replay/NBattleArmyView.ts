/*
 * Receives the battle's messages, hands them to the helpers for units, shots, hits and skills, and
 * sets the pace of the queue. A handler that returns true lets the next message follow; one that
 * returns false keeps the queue waiting until a timer completes the message. The helpers that show
 * the fight share one clock with these holds, so a single `clear` drops effects, damage and holds
 * alike. Rounds are not read from the messages but counted here from the side that fires.
 */
import { NBattleForces, NBattleUnitAction } from '@/core/const/battle'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { X } from '@/framework/errors'
import { type FMessage, FMessageConnectionAbstract } from '@/framework/messages'
import { provide, service } from '@/framework/service'
import { UI } from '@/ui'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleFactory } from '../display/NBattleFactory'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import { BattleReport } from '../report/BattleReport'
import { BattleClock } from './BattleClock'
import { Hits } from './Hits'
import { getTimeLineRate } from './PvPBattleController'
import { preloadEffects } from './preload'
import { Shots } from './Shots'
import { Skills } from './Skills'
import { showEffect } from './showEffect'
import { Units } from './Units'

/** How long a message holds the queue, in milliseconds at speed 1. A buff takes the same at any speed. */
const HOLD = { group: 1000, skill: 2000, crit: 600, buff: 100 }

/** Plays the battle's messages on the field. How long it holds each of them is the pace of a replay. */
export class NBattleArmyView extends FMessageConnectionAbstract {
  /** 0 before the first shot. */
  battleRound = 0
  /** The side that fired last, and the one that fired first. */
  battleForce = NBattleForces.Attacker
  startForce = NBattleForces.Attacker

  /**
   * This field must stay above the helpers, because initialisers run in order and three of them
   * take the clock. It gets the function, not a number, so each new timer asks for the speed anew.
   */
  private readonly clock = new BattleClock(getTimeLineRate)
  private readonly units = new Units()
  private readonly shots = new Shots(this.clock)
  private readonly hits = new Hits(this.clock)
  private readonly skills = new Skills(this.clock)

  static getInstance(): NBattleArmyView {
    return service('battleShots')
  }

  /**
   * For a fight over an area the report may come only later, by message, so the battle type has to
   * announce the need for effects.
   */
  override onConnect(): void {
    // Where the formation only sets out on a march, no fight will show.
    if (BattleReport.current || DATA.CurBattleData?.Type === BattleType.PVE_OBSTACLE) preloadEffects()
  }

  override onDisconnect(): void {
    // Drops pending hits, landings and holds, so that none of them acts on the field after the
    // battle has ended.
    this.clock.clear()
    NBattleFactory.getInstance().endBattle()
  }

  // ── the field ──

  /** The next level of an area plays on the same screen. */
  onFMessage_NBattle_Init(): boolean {
    // Without this, a shot or hit left over from the previous level would strike the units of the
    // next one.
    this.clock.clear()
    return true
  }

  onFMessage_NBattle_SetPosition({ data }: FMessage<'NBattle_SetPosition'>): boolean {
    this.units.place(data)
    return true
  }

  onFMessage_NBattle_ClearBattleArmys({ data }: FMessage<'NBattle_ClearBattleArmys'>): boolean {
    if (data.a) facade.clearModelNode(NBattleForces.Attacker)
    if (data.d) facade.clearModelNode(NBattleForces.Defender)
    // Clearing even one side restarts the count, so the next shot counts as the first and names
    // the starting side again.
    this.battleRound = 0
    return true
  }

  onFMessage_NBattle_Update_Army_Units(): boolean {
    this.units.showOwnPiglet()
    return true
  }

  // ── the course of a battle ──

  onFMessage_NBattle_Start(): boolean {
    // `battleForce` and `startForce` need no reset here: the first shot overwrites both.
    this.battleRound = 0
    return true
  }

  onFMessage_NBattle_UnitAction(message: FMessage<'NBattle_UnitAction'>): boolean {
    const { data } = message
    const [from, to] = [NBattleForces[data.fromForce], NBattleForces[data.toForce]]
    X.log(
      `(NBattle) action = ${NBattleUnitAction[data.action]} from = ${from},${data.fromPos} to = ${to},${data.toPos}`,
    )
    switch (data.action) {
      case NBattleUnitAction.Fire:
        // A shot without arguments neither counts towards a round nor holds the queue.
        if (!data.args) return true
        this.countRound(data.fromForce)
        // The shot returns its time at speed 1 and `hold` divides it by the speed: 700 ms become
        // 350 at speed 2. Dividing earlier would apply the speed twice.
        return this.clock.hold(message, this.shots.doActionFire(data, data.args))
      case NBattleUnitAction.SpecFire:
        return !data.args || this.clock.hold(message, this.shots.doActionSpecFire(data, data.args))
      case NBattleUnitAction.BulletToTarget:
        return this.clock.hold(message, this.shots.doActionBulletToTarget(data))
      case NBattleUnitAction.Hit:
        this.hits.doActionHit(data)
        // The queue does not wait for the hit's own delay, so damage may land while later messages
        // play. A merged hit passes straight on; any other waits for a timer of 0 ms.
        return data.MERGE_ATTACK || this.clock.hold(message, 0)
      default:
        return true
    }
  }

  onFMessage_NBattle_ActionGroup(message: FMessage<'NBattle_ActionGroup'>): boolean {
    return this.clock.hold(message, HOLD.group)
  }

  onFMessage_NBattle_Delay(message: FMessage<'NBattle_Delay'>): boolean {
    return this.clock.hold(message, message.data)
  }

  onFMessage_NBattle_Crit_Anim(message: FMessage<'NBattle_Crit_Anim'>): boolean {
    const { fromForce, fromPos, args } = message.data
    // If the shooter is gone, or below no effect appears, the queue goes on without a pause for
    // nothing.
    if (!facade.getModelNode(fromForce, fromPos)) return true
    const place = facade.getPositionByForceNode(fromForce, fromPos)
    const effect = showEffect(args?.[0], facade.getEffectLayer(fromForce), place)
    if (!effect) return true
    effect.scale = 2
    return this.clock.hold(message, HOLD.crit)
  }

  onFMessage_NBattle_UnitSkill(message: FMessage<'NBattle_UnitSkill'>): boolean {
    return !this.skills.doActionSkill(message.data) || this.clock.hold(message, HOLD.skill)
  }

  onFMessage_NBattle_AddBuff(message: FMessage<'NBattle_AddBuff'>): boolean {
    this.skills.showSkillBuffEffect(message.data)
    // `hold` would divide by the speed, so the message is completed by hand after a fixed time.
    this.clock.afterFixed(HOLD.buff, () => message.complete())
    return false
  }

  onFMessage_NBattle_RemoveBuff(message: FMessage<'NBattle_RemoveBuff'>): boolean {
    this.skills.doRemoveSkillBuff(message.data)
    this.clock.afterFixed(HOLD.buff, () => message.complete())
    return false
  }

  onFMessage_NBattle_Result({ data }: FMessage<'NBattle_Result'>): boolean {
    const { curBattleResult, resultBattle, engryBattleEnd } = data
    // The report's controller queues this message last, so the panel opens after the fight has
    // played. For a report replayed from a mail `resultBattle` is empty, and the win panel gets no
    // reward.
    if (curBattleResult === 1) UI.OpenUI('BattleWinPanel', resultBattle?.reward, engryBattleEnd)
    else UI.OpenUI('BattleLosePanel')
    return true
  }

  /** A round begins whenever the side that fired first fires again after the other. */
  private countRound(force: NBattleForces) {
    // Both tests must be made before the fields change. If the attacker fires first, the shots
    // attacker, attacker, defender, attacker fall in rounds 1, 1, 1, 2.
    const isFirstShot = this.battleRound === 0
    const isOtherSide = force !== this.battleForce
    if (isFirstShot) this.startForce = force
    this.battleForce = force
    if (isFirstShot || (isOtherSide && force === this.startForce))
      NBattleMsgs.send('NBattle_SetRoundNum', ++this.battleRound, AT_ONCE)
  }
}

provide('battleShots', () => new NBattleArmyView())
