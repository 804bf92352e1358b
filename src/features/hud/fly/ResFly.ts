import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { type Node, type Point, point, toWorld, worldToScreen } from '@/engine'
import { ResFlyCompent } from './ResFlyCompent'
import { ResFlyTarget } from './ResFlyTarget'

type Maybe<T> = T | null | undefined
type Reward = Record<string, any>

const { Coin, Energy, Exp, Gold, Honor, Power } = GameDefine.ResourceType

/** Seconds between the flights of two resource kinds. */
const flyCD = 1.2

/** The kinds and amounts of a reward that fly, in flight order. */
function kindsIn(reward: Reward): [kind: GameDefine.ResourceType, amount: number][] {
  const { coin, gold, honor } = reward.resource ?? reward
  const { power, energy, exp } = reward
  const all: [GameDefine.ResourceType, Maybe<number>][] = [
    [Coin, Math.ceil(coin ?? 0)],
    [Gold, gold],
    [Honor, honor],
    [Power, power],
    [Energy, energy],
    [Exp, exp],
  ]
  return all.flatMap(([kind, amount]) => (amount ? [[kind, amount]] : []))
}

/**
 * Shows a gain: its icons fly to their counters, one kind after another. It changes no number. `done` runs once, when
 * the last kind arrives, and also when nothing can fly.
 */
export const ResFly = {
  /** Lets a reward fly from a node to its counter; see `FlyFromPos`. */
  Fly(
    from: Maybe<Node>,
    reward: Maybe<Reward>,
    rate = 1,
    delay = 0,
    target: Maybe<Node> = null,
    done: Maybe<() => void> = null,
    layer: Maybe<Node> = null,
    hasWords = true,
  ): void {
    if (!from?.parent) return done?.()
    const place = toWorld(from, point())
    // Icons that stay on the map keep world coordinates; the others need screen coordinates.
    const start = target && !layer ? place : worldToScreen(from, place)
    ResFly.FlyFromPos(start, reward, rate, delay, target, done, layer, hasWords)
  },

  /**
   * `rate` 2 marks a doubled reward. With a `target` the icons go there and not to the counters; `layer` is what they
   * fly on, for panels that would cover them. `hasWords` false is for panels that say the amounts themselves.
   */
  FlyFromPos(
    from: Point,
    reward: Maybe<Reward>,
    rate = 1,
    delay = 0,
    target: Maybe<Node> = null,
    done: Maybe<() => void> = null,
    layer: Maybe<Node> = null,
    hasWords = true,
  ): void {
    const kinds = kindsIn(reward ?? {}).filter(([kind]) => target || ResFlyTarget.of(kind))
    for (const [i, [kind, amount]] of kinds.entries()) {
      const last = i === kinds.length - 1 ? done : null
      ResFlyCompent.ResFly(from, kind, amount, delay + i * flyCD, target, last, layer, rate, hasWords)
    }
    if (kinds.length === 0) done?.()
    const army = reward?.army_id && TABLE.getTableDataById('army', reward.army_id)
    const model = army && TABLE.getTableDataById('model', army.model_id)
    if (model) ResFlyCompent.ArmyFlyWithPos(from, `UI/ko_icon_production/${model.icon}`)
  },

  FlyCallBack(from: Maybe<Node>, reward: Maybe<Reward>, done: () => void): void {
    ResFly.Fly(from, reward, 1, 0, null, done)
  },

  purge: (): void => ResFlyCompent.purge(),
}
