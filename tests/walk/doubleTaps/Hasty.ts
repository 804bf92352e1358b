import type { Game } from '#/tests/play'
import type { Point } from '@/engine'
import { RequestId } from '@/net/ids'

/** Seconds from one tap to the next. */
const APART = 0.2
const NAMES = new Map(Object.entries(RequestId).map(([name, id]) => [id, name]))

/** Rewards of the quest lists move up under the finger, and each tap claims one: a tap too many does no harm. */
const CLAIMS: readonly string[] = ['CHAPTER_TASK_REWAR', 'GET_DAILY_QUEST_REWARD', 'QUEST_COMPLETE']

/** Taps everything twice, and notes what only the second tap has asked for, or what it has paid more for. */
export class Hasty {
  /** By the kind of request. */
  readonly faults = new Map<string, string>()
  /** What the present tap has asked for, and the gold that was left then. */
  private asked = new Map<string, number>()
  private isHeard = false

  constructor(
    private readonly game: Game,
    private readonly trail: () => readonly string[],
  ) {
    const { NET } = game.client
    const send = NET.send as (...args: unknown[]) => boolean
    Object.assign(NET, {
      send: (id: RequestId, params: object, ...rest: unknown[]) => {
        if (this.isHeard && id !== RequestId.HEART)
          this.asked.set(`${NAMES.get(id)} ${deedOf(params)}`, this.gold)
        return send.call(NET, id, params, ...rest)
      },
    })
  }

  readonly tap = async (point: Point): Promise<void> => {
    const first = await this.tapOnce(point, true)
    // What a new panel reads a moment later belongs to the first.
    const second = await this.tapOnce(point, false)
    for (const [deed, gold] of second)
      if (!CLAIMS.includes(deed.split(' ')[0]!) && !(gold <= (first.get(deed) ?? -1)))
        this.faults.set(
          deed.split(' ')[0]!,
          `${deed} for ${gold} gold, after ${[...first].join(' for ') || 'nothing'}\n    ${this.trail().slice(-4).join('\n    ')}`,
        )
  }

  private async tapOnce(point: Point, hearsOn: boolean) {
    const { game } = this
    this.asked = new Map()
    this.isHeard = true
    new game.client.engine.Finger(point).lift()
    this.isHeard = hearsOn
    await game.wait(APART)
    return new Map([...this.asked].map(([deed, gold]) => [deed, Math.max(0, gold - this.gold)]))
  }

  private get gold(): number {
    return this.game.client.DATA.UserData.Resource.Gold
  }
}

/** A new unit stands beside the one before, and a switch goes back: neither is another deed. */
const deedOf = (params: object) =>
  JSON.stringify(params, (key, value) => (/^([xy]|pushSwitch)$/.test(key) ? undefined : value))
