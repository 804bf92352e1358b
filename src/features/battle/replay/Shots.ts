/*
 * Draws an attack in separate parts: a shot leaves the shooter, a second projectile comes in at
 * the target, and a burst or a miss ends it. Some attacks skip the projectile and appear right on
 * the target. Life is not touched here; damage arrives with a message of its own. The methods
 * start their effects through the shared clock and return at once with a duration, by which the
 * caller holds the queue. Those durations are for speed 1, while the engine's actions get times
 * already divided by the speed.
 */
import { NBattleDamageFlags, NBattleForces } from '@/core/const/battle'
import { SOUND } from '@/core/sound'
import type { RowOf } from '@/core/table'
import { call, delay, fadeOut, moveTo, type Point, point, remove, runAction, sequence } from '@/engine'
import { FWS2DUtils, FWSTool } from '@/framework/tool'
import { elementOf } from '../display/armyClass'
import { NBattleDisplayObjectFacade as facade, originIn } from '../display/NBattleDisplayObjectFacade'
import type { BattleClock } from './BattleClock'
import { forward, NBattleActions } from './NBattleActions'
import { removeAfter, showEffect } from './showEffect'
import type { Aim, Bullets, BulletToTarget, Fire, From, SpecFire } from './steps'

type Bullet = RowOf<'bullet'>

/** How far a projectile flies when it leaves, and from how far it comes in. */
const RANGE = { out: 1000, in: 600 }
/** How far a salvo's bullets stray from each other, and a miss from its target. */
const SPREAD = { salvo: 40, miss: 50 }
/** The effect of a miss for each element of the target. */
const MISS_EFFECTS = ['dodge_land', 'dodge_sea', 'dodge_air'] as const

function play(sound: string) {
  if (sound) SOUND.playClip(`sound/${sound}`)
}

/**
 * Each axis strays on its own, so the points fill a square: with 40, x and y each move by up to 40
 * either way.
 */
const scatter = ({ x, y }: Point, most: number) =>
  point(x + FWSTool.Random.getFloat(-most, most), y + FWSTool.Random.getFloat(-most, most))

/** Flashes and bursts are drawn for a defender's shot. */
const turnOf = (shooter: NBattleForces) => (shooter === NBattleForces.Attacker ? 180 : 0)

/**
 * Bullets with delays of 0 and 0.2 seconds and flights of 0.4 and 0.5 give 700 ms. The leading 0
 * keeps an empty list from giving minus infinity.
 */
const longest = (bullets: Bullets, flight: 'flying_upeffect' | 'flying_downeffect') =>
  1000 * Math.max(0, ...bullets.map(bullet => bullet.delay + bullet[flight]))

/**
 * Muzzle flashes, projectiles and their impacts. Each action returns how long it takes at speed 1, in milliseconds.
 * Projectiles are drawn pointing down, so each is turned by its direction plus 90°.
 */
export class Shots {
  constructor(private readonly clock: BattleClock) {}

  doActionFire(fire: Fire, [, skill, bullets]: NonNullable<Fire['args']>): number {
    // Each bullet waits for its own delay, so a salvo leaves one by one.
    for (const bullet of bullets) this.clock.delayed(bullet.delay, () => this.launch(fire, skill, bullet))
    return longest(bullets, 'flying_upeffect')
  }

  /** An attack that appears on its target, without a projectile. */
  doActionSpecFire(aim: Aim, [, , bullets, target, type]: NonNullable<SpecFire['args']>): number {
    // Taken now, so the impact has a place even if the target is gone by then.
    const place = facade.getPositionByForceNode(aim.toForce, aim.toPos)
    let seconds = 0
    for (const bullet of bullets.filter(({ special }) => special)) {
      const effect = showEffect(bullet.special, facade.getModelNode(aim.toForce, aim.toPos))
      seconds = Math.max(seconds, bullet.flying_upeffect)
      play(bullet.fire_sound)
      this.clock.after(1000 * bullet.flying_upeffect, () => this.hitEffect(bullet, aim, place, target, type))
      if (effect) runAction(effect, sequence(delay(seconds / this.clock.speed()), fadeOut(1), remove()))
    }
    // With flights of 0.4 and 0.9 seconds this gives 1400 ms. The last effect begins to fade after
    // 0.9 seconds and takes one more, so the queue moves on before it has vanished. Without a
    // special bullet 500 ms remain.
    return 1000 * (seconds + 0.5)
  }

  doActionBulletToTarget(aim: BulletToTarget): number {
    const [, target, bullets, type] = aim.args
    let landing = facade.getPositionByForceNode(aim.toForce, aim.toPos)
    const comeIn = (bullet: Bullet) => {
      const impact = () => this.hitEffect(bullet, aim, landing, target, type)
      // Nothing visible flies in, but the impact still comes after the usual flight time.
      if (!bullet.bullet_downeffect || bullet.bullet_speed === 0)
        return this.clock.after(1000 * bullet.flying_downeffect, impact)
      // A missing shooter drops both projectile and burst. The returned duration stays the same,
      // and so does the damage.
      if (!facade.getModelNode(aim.fromForce, aim.fromPos)) return
      if (bullets.length > 1) landing = scatter(landing, SPREAD.salvo)
      // Seen from the target, its enemy's direction is where the shot comes from. The flight goes
      // the opposite way, at `whence` + 180; with the 90 for the drawing that is `whence` + 270,
      // the same as `whence` - 90.
      const whence = forward(aim.toForce)
      const start = FWS2DUtils.position(landing, whence, RANGE.in)
      const node = showEffect(
        bullet.bullet_downeffect,
        facade.getEffectLayer(aim.toForce),
        start,
        whence - 90,
      )
      const flight = moveTo(bullet.flying_downeffect / this.clock.speed(), landing)
      // The burst hangs on the end of the flight, so without a node there is none.
      if (node) runAction(node, sequence(flight, call(impact), remove()))
    }
    for (const bullet of bullets) this.clock.delayed(bullet.delay, () => comeIn(bullet))
    return longest(bullets, 'flying_downeffect')
  }

  /** A burst at the place; for a miss, dust or spray beside the target. */
  hitEffect(bullet: Bullet, aim: Aim, place: Point, target: RowOf<'army'> | undefined, type: number): void {
    const { fromForce, toForce, toPos } = aim
    // An unknown element gives index -1 and thus no column. Such a miss, like one whose column is
    // empty, is drawn as an ordinary burst.
    const column = type === NBattleDamageFlags.Miss && MISS_EFFECTS[elementOf(target) ?? -1]
    const [side, model] = [facade.getEffectLayer(toForce), facade.getModelNode(toForce, toPos)]
    if (!column || !bullet[column]) {
      // A layer that is gone ends the matter before the sound. A miss without a model draws
      // nothing, yet is still heard.
      if (!side?.isValid) return
      removeAfter(showEffect(bullet.hit_effect, side, place, turnOf(fromForce)), 1 / this.clock.speed())
    } else if (model) {
      const beside = scatter(facade.getBgPositionByForceNode(toForce, model), SPREAD.miss)
      showEffect(bullet[column], facade.getForceBgNode(toForce), beside)
    }
    play(bullet.hit_sound)
  }

  private launch({ fromForce, fromPos }: From, skill: RowOf<'skill'>, bullet: Bullet) {
    const [side, model] = [facade.getEffectLayer(fromForce), facade.getModelNode(fromForce, fromPos)]
    // The launch may run after a delay, in which the shooter can have fallen or the field been
    // cleared.
    if (!side?.isValid || !model) return
    const muzzle = originIn(facade.getFireEffectNodeByModel(model, skill), side)
    showEffect(skill.attack_effect, side, muzzle, turnOf(fromForce))
    play(skill.fire_sound)
    NBattleActions.playFireOrHitEffect(model, fromForce)
    const start = originIn(facade.getFireNodeByModel(model, bullet), side)
    const node = showEffect(bullet.bullet_upeffect, side, start, forward(fromForce) + 90)
    // Flash, firing sound and recoil have already played, so a bullet without a picture of its own
    // still looks like a shot.
    if (!node) return
    play(bullet.bullet_sound)
    // At speed 0 the effect stays at the barrel for its flight time. Otherwise it flies 1000
    // towards the enemy whatever the target's distance, since `doActionBulletToTarget` draws the
    // arrival.
    const end = bullet.bullet_speed === 0 ? start : FWS2DUtils.position(start, forward(fromForce), RANGE.out)
    runAction(node, sequence(moveTo(bullet.flying_upeffect / this.clock.speed(), end), remove()))
  }
}
