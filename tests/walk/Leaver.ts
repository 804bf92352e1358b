import type { Game } from '#/tests/play'
import type { Reply } from '@/net'
import { RequestId } from '@/net/ids'

type Hear = (reply: Reply) => void
type Send = (id: RequestId, params: object, hear?: Hear) => void

const NAMES = new Map<number, string>(Object.entries(RequestId).map(([name, id]) => [id, name]))
const GAIN = /"(t?box|rewards?)":"?\[?\{/
/** A panel that opens for another reason may be the next step, which nobody needs who has left. */
const [REWARD, PANEL] = ['a reward', 'a panel']

/**
 * Plays somebody who has left the panel when his answer comes. The first success of each request is handed out a second
 * time, once all panels are closed: what it has told him before, it must tell again.
 */
export class Leaver {
  readonly faults: string[] = []
  private readonly tried = new Set<string>()
  private told = new Set<string>()

  constructor(private readonly game: Game) {
    const { NET, service } = game.client
    const ui = service('ui')
    // Told twice, a number may have gone down meanwhile.
    this.listenTo(ui, 'ShowTips', text => `"${text.replace(/\d+/g, '…')}"`)
    this.listenTo(ui, 'OpenUI', name => (name === 'CommonRewardPanel' ? REWARD : PANEL))
    this.listenTo(service('resFly'), 'FlyFromPos', () => REWARD)
    const send = NET.send.bind(NET) as Send
    const sendHeard: Send = (id, params, hear) => {
      const deed = `${NAMES.get(id)} in ${ui.popLayer.children.at(-1)?.name}`
      send(id, params, hear && (reply => this.answer(deed, reply, hear)))
    }
    Object.assign(NET, { send: sendHeard })
  }

  private answer(deed: string, reply: Reply, hear: Hear) {
    const copy = reply.copy()
    const before = this.toldBy(() => hear(reply))
    const isNews = before.size > 0 || GAIN.test(reply.text)
    if (!reply.ok || !isNews || this.tried.has(deed)) return
    this.tried.add(deed)
    this.game.client.service('ui').CloseAllUI()
    const then = this.toldBy(() => hear(copy))
    const missing = [...before].filter(one => one !== PANEL && !then.has(one))
    if (missing.length > 0 || (then.size === 0 && !before.has(PANEL)))
      this.faults.push(`${deed} tells ${missing.join(' and ') || 'nothing'} only while its panel is open`)
  }

  private toldBy(work: () => void): Set<string> {
    this.told = new Set()
    work()
    return this.told
  }

  private listenTo<Owner extends object>(
    owner: Owner,
    name: keyof Owner,
    wordsFor: (first: string) => string,
  ) {
    const method = owner[name] as (...args: unknown[]) => unknown
    Object.assign(owner, {
      [name]: (...args: [string, ...unknown[]]) => {
        this.told.add(wordsFor(args[0]))
        return method.apply(owner, args)
      },
    })
  }
}
