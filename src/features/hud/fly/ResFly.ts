import type { Reward, RewardRow } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { type Node, type Point, point, toWorld, worldToScreen } from '@/engine'
import { UI } from '@/ui'
import { type Flight, ResFlyCompent } from './ResFlyCompent'
import { ResFlyTarget } from './ResFlyTarget'

type Maybe<T> = T | null | undefined
/** A reward of the server, or a row of the table "reward", whose `resource` names random gifts. */
type Gain = Omit<Reward & RewardRow, 'resource'> & { resource?: Reward['resource'] | string }

const { Coin, Energy, Exp, Gold, Honor, Power } = GameDefine.ResourceType

/** Seconds between the flights of two resource kinds. */
const flyCD = 1.2

/** The kinds and amounts of a reward that fly, in flight order. */
function kindsIn(reward: Gain): [kind: GameDefine.ResourceType, amount: number][] {
  const { resource, power, energy, exp } = reward
  const { coin, gold, honor } = (typeof resource === 'object' && resource) || reward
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
 * Shows a gain: its icons fly to their counters, one kind after another. It changes no number.
 *
 *     service('resFly').Bring(this.claimBtn, reward)
 */
export const ResFly = {
  /** Lets a reward fly from a node. */
  Fly(from: Maybe<Node>, reward: Maybe<Gain>, flight: Flight = {}): void {
    if (!from?.parent) return flight.done?.()
    const place = toWorld(from, point())
    // Icons that stay on the map keep world coordinates; the others need screen coordinates.
    const start = flight.target && !flight.layer ? place : worldToScreen(from, place)
    ResFly.FlyFromPos(start, reward, flight)
  },

  FlyFromPos(from: Point, reward: Maybe<Gain>, flight: Flight = {}): void {
    const { delay = 0, target, done } = flight
    const kinds = kindsIn(reward ?? {}).filter(([kind]) => target || ResFlyTarget.of(kind))
    for (const [i, [kind, amount]] of kinds.entries()) {
      const isLast = i === kinds.length - 1
      ResFlyCompent.ResFly(from, kind, amount, {
        ...flight,
        delay: delay + i * flyCD,
        done: isLast ? done : null,
      })
    }
    if (kinds.length === 0) done?.()
    const army = reward?.army_id && TABLE.getTableDataById('army', reward.army_id)
    const model = army && TABLE.getTableDataById('model', army.model_id)
    if (model) ResFlyCompent.ArmyFlyWithPos(from, `UI/ko_icon_production/${model.icon}`)
  },

  /**
   * Flies what an answer has brought, above all panels: from the button that asked for it, or from the middle of the
   * screen if the player has left its panel meanwhile.
   */
  Bring(from: Maybe<Node>, reward: Maybe<Gain>): void {
    const { flyLayer } = UI
    ResFly.Fly(from?.isValid && from.activeInHierarchy ? from : flyLayer, reward, { layer: flyLayer })
  },

  FlyCallBack(from: Maybe<Node>, reward: Maybe<Gain>, done: () => void): void {
    ResFly.Fly(from, reward, { done })
  },

  purge: (): void => ResFlyCompent.purge(),
}
