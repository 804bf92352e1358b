import { GameConst, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import {
  type Animation,
  covers,
  delay,
  instantiate,
  type MotionTrail,
  type Node,
  type ParticleSystem,
  type Point,
  type Prefab,
  point,
  runAction,
  type Sprite,
  sequence,
  stopAllActions,
  toLocal,
  touches,
  toWorld,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { X } from '@/framework/errors'
import { findService, serviceInUse } from '@/framework/service'
import { LoadManager } from '@/ui'
import { AddRes } from './AddRes'
import { burst, flyTo } from './paths'
import { ResFlyTarget } from './ResFlyTarget'
import { ArmyFly, ArmyFlyWithPos, BuildFly, ItemFly } from './singleFlights'

type Maybe<T> = T | null | undefined

const { Coin, Exp, Gold, Power, Wood } = GameDefine.ResourceType
const ICON = 'ko_prefab/item/ResFly'
/** Seconds from the first icon of a kind to its last. */
const SPREAD = 0.36
const SOUNDS: Record<number, string> = {
  [Coin]: SoundPath.Coin_Get,
  [Wood]: SoundPath.Wood_Get,
  [Exp]: SoundPath.Exp_Get,
}

function countOf(kind: number, amount: number): number {
  if (kind === Power) return 1
  return kind === Gold ? GameConst.GetGoldNum(amount) : GameConst.GetResNum(amount)
}

interface Errand {
  kind: number
  /** Seconds until the icon shows. */
  delay: number
  goal: Node
  /** True when the goal is a HUD counter, which reacts when the icon lands. */
  isCounter: boolean
  /** Set on the last icon: shows the gained amount when it takes off. */
  tell?: () => void
  /** Set on the first icon: called when its flight ends, for whatever reason. */
  done: Maybe<() => void>
}

export interface Flight {
  /** 2 marks a doubled reward. */
  rate?: number
  /** Seconds until the first icon starts. */
  delay?: number
  /** Where the icons go, in place of their counters. */
  target?: Maybe<Node>
  /** Runs once, when the last kind arrives, and also when nothing can fly. */
  done?: Maybe<() => void>
  /** What the icons fly on, for panels that would cover them. */
  layer?: Maybe<Node>
  /** False for panels that say the amounts themselves. */
  hasWords?: boolean
}

/** A pooled icon that flies to a counter. */
export class ResFlyCompent extends ComponentBase {
  /** Maximum number of icons in flight; further ones are skipped. */
  static readonly maxPoolNum = 30
  private static resFlyPool: ResFlyCompent[] = []
  private static readonly resFlyingPool = new Set<ResFlyCompent>()
  private static resFlyPrefabNood: Prefab | null = null

  // Flights of a single picture, exposed here as well.
  static readonly ArmyFly = ArmyFly
  static readonly ArmyFlyWithPos = ArmyFlyWithPos
  static readonly ItemFly = ItemFly
  static readonly BuildFly = BuildFly

  /** The icon's visible part, shown once its delay has passed. */
  iconNode!: Node
  picture!: Sprite
  /** The spin and the trail are used for coins only. */
  spin!: Animation
  trail!: MotionTrail
  /** In place of a picture for power. */
  particle!: ParticleSystem
  private errand: Errand | null = null

  /** Flies an amount of one kind; `ResFly.FlyFromPos` does so for a whole reward. */
  static ResFly(
    from: Point,
    kind: number,
    amount: number,
    { rate = 1, delay = 0, target, done, layer, hasWords = true }: Flight = {},
  ): void {
    const { maxPoolNum, resFlyingPool } = ResFlyCompent
    if (!amount) X.log('ResFly: nothing to fly', kind)
    if (!amount || resFlyingPool.size >= maxPoolNum) return done?.()
    if (kind !== Coin || findService('scenes')?.CurSceneName === 'Home')
      SOUND.playClip(SOUNDS[kind] ?? SoundPath.OtherRes_Get)
    const text = `+${GameTools.GetLargeNumberShow(amount)}`
    const tell = () => AddRes.AddResByWorldPos(kind, text, from, rate)
    const hasLabel = hasWords && !target && kind !== Power
    ResFlyCompent.withIcon(prefab => {
      const goal = target ?? ResFlyTarget.of(kind)?.node
      const count = countOf(kind, amount)
      const room = Math.min(count, maxPoolNum - resFlyingPool.size)
      if (!prefab || !goal?.activeInHierarchy || room <= 0) return done?.()
      for (let i = 0; i < room; i++)
        ResFlyCompent.take(prefab).fly(from, layer ?? goal, {
          kind,
          delay: delay + (SPREAD * i) / Math.max(1, count - 1),
          goal,
          isCounter: !target,
          tell: hasLabel && i === count - 1 ? tell : undefined,
          done: i === 0 ? done : null,
        })
    })
  }

  private static withIcon(use: (prefab: Prefab | null) => void) {
    const known = ResFlyCompent.resFlyPrefabNood
    if (known) return use(known)
    LoadManager.loadPrefab(ICON, (_, prefab) => use((ResFlyCompent.resFlyPrefabNood = prefab)))
  }

  private static take(prefab: Prefab): ResFlyCompent {
    const idle = ResFlyCompent.resFlyPool.pop()
    if (idle) return idle
    const icon = instantiate(prefab).getComponent(ResFlyCompent)!
    touches.on('landing', icon.touched, icon)
    return icon
  }

  /** Clears the pools after a game reset. The nodes are destroyed with the canvas. */
  static purge(): void {
    ResFlyCompent.resFlyPool = []
    ResFlyCompent.resFlyingPool.clear()
  }

  /** `from` is in the layer's world coordinates. */
  private fly(from: Point, layer: Node, errand: Errand) {
    const { node, iconNode, trail } = this
    const { kind, delay: wait } = errand
    layer.addChild(node)
    node.position = toLocal(layer, from)
    node.active = true
    ResFlyCompent.resFlyingPool.add(this)
    this.errand = errand
    iconNode.active = false
    trail.enabled = false
    const start = [delay(wait), this.cpnCallFunc(this.appear, this)]
    if (kind !== Power || wait > 0) start.push(burst())
    runAction(node, sequence(...start, this.cpnCallFunc(this.PlayFly, this)))
  }

  private appear() {
    const { iconNode, picture, spin, trail, particle, errand } = this
    if (!errand || iconNode.active) return
    const { kind } = errand
    iconNode.active = true
    particle.node.active = kind === Power
    picture.node.active = kind !== Power
    trail.enabled = kind === Coin
    if (kind === Power) particle.restart()
    else if (kind === Coin) spin.play()
    else {
      spin.stop()
      GameTools.setSpriteFrame(GameTools.getResourceIcon(kind), picture)
    }
  }

  /** Touching a new icon sends it to its goal at once. The touch is meant for what lies beneath, and gets there. */
  private touched(at: Point) {
    if (covers(this.node, at)) this.PlayFly()
  }

  /** Flies the icon to the goal's current position. */
  PlayFly(): void {
    const { node, errand } = this
    if (!errand) return
    touches.off('landing', this.touched, this)
    stopAllActions(node)
    this.appear()
    errand.tell?.()
    const to = toLocal(node.parent!, toWorld(errand.goal, point()))
    runAction(node, sequence(flyTo(to), this.cpnCallFunc(this.land, this)))
  }

  private land() {
    const { errand } = this
    if (errand?.isCounter) ResFlyTarget.of(errand.kind)?.land()
    this.finish(() => this.InPool())
  }

  /** Ends the flight and calls `done`, even if the icon's panel closed mid-flight. */
  private finish(leave: () => void) {
    const done = this.errand?.done
    this.errand = null
    ResFlyCompent.resFlyingPool.delete(this)
    leave()
    done?.()
  }

  private InPool() {
    const layer = serviceInUse('ui')?.flyLayer
    if (!layer?.isValid) return this.node.destroy()
    this.node.active = false
    layer.addChild(this.node)
    ResFlyCompent.resFlyPool.push(this)
  }

  override cpnDisable(): void {
    if (this.errand) this.finish(() => this.node.destroy())
  }

  override cpnDestroy(): void {
    touches.off('landing', this.touched, this)
    ResFlyCompent.resFlyPool = ResFlyCompent.resFlyPool.filter(icon => icon !== this)
  }
}
