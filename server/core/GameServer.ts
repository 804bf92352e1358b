import { host } from '@/engine'
import type { ClientFrame, PushName } from '@/net/ids'
import { AnswerMemory } from './AnswerMemory'
import { Faults } from './Faults'
import { type Call, type Feature, type Push, StatusRefusal } from './Feature'
import { PLAYER_KINDS, Player, type PlayerKind } from './Player'
import { byRequest, checkParams } from './requests'
import { type Line, Session } from './Session'
import { Slices } from './Slices'
import { onRefusal } from './transaction'

type Answer = (call: Call) => unknown

const found = import.meta.glob<Feature>('../*/feature.ts', { eager: true, import: 'default' })

/** The game's authority: players live in its memory, features answer their requests. */
export class GameServer extends Slices {
  readonly memory = new AnswerMemory()
  readonly faults = new Faults()
  /** A development run also grants what a released server must not, such as purchases without payment. */
  isDevelopment = false
  readonly players = new Map<string, Player>()
  readonly features = Object.values(found)
  /** By the names of requests. */
  readonly answers = byRequest(
    this.features.flatMap(one => one.answers ?? []) as Record<string, Answer>[],
    'answers',
  )
  private readonly sessions = new Map<Player, Session>()

  constructor(
    /** The kind of an account that doesn't name one. */
    private readonly usualKind: PlayerKind = 'finished',
    public report: (error: unknown, frame: ClientFrame) => void = (error, frame) =>
      console.error(`request ${frame.c}:`, error),
  ) {
    super()
  }

  /** Milliseconds since 1970. */
  now(): number {
    return host().now()
  }

  connect(line: Line): Session {
    return new Session(this, line)
  }

  /** Made when first asked for; an account named "new:anything" is of that kind. */
  player(account: string): Player {
    const known = this.players.get(account)
    if (known) return known
    const kind = PLAYER_KINDS.find(one => account.startsWith(`${one}:`)) ?? this.usualKind
    const player = new Player(100_001 + this.players.size, account, kind, this)
    this.players.set(account, player)
    onRefusal(() => this.players.delete(account))
    for (const feature of this.features) feature.furnish?.(player, this)
    return player
  }

  playerOf(uid: number): Player | undefined {
    return [...this.players.values()].find(player => player.uid === uid)
  }

  sessionOf(player: Player): Session | undefined {
    return this.sessions.get(player)
  }

  get online(): Player[] {
    return [...this.sessions.keys()]
  }

  /** Sends a push to every player who is online. */
  readonly broadcast: Push = (name, data) => {
    for (const player of this.online) player.push(name, data)
  }

  login(session: Session, frame: ClientFrame): unknown {
    const { token, lang, platform = '', gaid } = checkParams('LOGIN', frame.p)
    const account = accountOf(token)
    if (!account) throw new StatusRefusal(2, 'no account')
    const player = this.player(account)
    player.language = lang ?? player.language
    player.platform = platform
    player.inviter = Number(gaid) || 0
    this.takeOver(player, session)
    this.memory.login(player, frame)
    const state = this.stateOf(player)
    for (const feature of this.features) feature.welcome?.(player, this)
    return state
  }

  /** All that a login tells the player. */
  stateOf(player: Player): Record<string, unknown> {
    return Object.assign({}, ...this.features.map(feature => feature.login?.(player, this)))
  }

  leave(session: Session): void {
    const { player } = session
    if (!player || this.sessions.get(player) !== session) return
    this.sessions.delete(player)
    player.push = () => {}
    player.lastSeen = Math.floor(this.now() / 1000)
    for (const feature of this.features) feature.departed?.(player)
  }

  /** An account plays on one client at a time: the older one is sent home. */
  private takeOver(player: Player, session: Session) {
    const older = this.sessions.get(player)
    session.player = player
    player.push = (name, data) => session.push(name as PushName, data)
    this.sessions.set(player, session)
    if (older && older !== session) {
      older.push('PUSH_KICK_OUT', { data: 'plays_elsewhere' })
      older.close()
    }
  }
}

/** For local play the platform's login code is the account's name itself. */
function accountOf(token: unknown): string | undefined {
  return typeof token === 'string' && /^[\w:.-]{1,80}$/.test(token) ? token : undefined
}
