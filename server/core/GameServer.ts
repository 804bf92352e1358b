import type { LoginReply } from '#/protocol'
import { host } from '@/engine'
import type { ClientFrame, PushName } from '@/net/ids'
import { AnswerMemory } from './AnswerMemory'
import { endDay } from './dailySlice'
import { Faults } from './Faults'
import type { Call, Feature, Push } from './Feature'
import { PLAYED_ON, PLAYER_KINDS, Player, type PlayerKind, UIDS_A_WORLD } from './Player'
import { StatusRefusal } from './refusals'
import { byRequest, checkParams } from './requests'
import { type Line, Session } from './Session'
import { Slices } from './Slices'
import { at, nextDay } from './time'
import { onRefusal, onSuccess } from './transaction'

type Answer = (call: Call) => unknown

const found = import.meta.glob<Feature>('../*/feature.ts', { eager: true, import: 'default' })

/** The game's authority: players live in its memory, features answer their requests. */
export class GameServer extends Slices {
  readonly memory = new AnswerMemory()
  readonly faults = new Faults()
  /** A development run also grants what a released server must not, such as purchases without payment. */
  isDevelopment = false
  /** The number by which players know this server. */
  id = 1
  /** All servers behind the server list, by rising id. They share nothing but the accounts. */
  worlds: GameServer[] = [this]
  readonly players = new Map<string, Player>()
  readonly features = Object.values(found)
  /** The answers, keyed by the names of their requests. */
  readonly answers = byRequest(
    this.features.flatMap(one => one.answers ?? []) as Record<string, Answer>[],
    'answers',
  )
  private readonly sessions = new Map<Player, Session>()
  /** The next midnight for which a timer runs, in seconds. */
  private midnight = 0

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

  /** Opens a further server behind the same server list. */
  addWorld(): GameServer {
    const world = new GameServer(this.usualKind, (error, frame) => this.report(error, frame))
    world.worlds = this.worlds
    world.id = this.worlds.push(world)
    world.isDevelopment = this.isDevelopment
    return world
  }

  connect(line: Line): Session {
    return new Session(this, line)
  }

  /** Made when first asked for; an account named "new:anything" is of that kind. */
  player(account: string, kind = this.kindOf(account), language = 'en'): Player {
    const known = this.players.get(account)
    if (known) return known
    const player = new Player(UIDS_A_WORLD * this.id + this.players.size + 1, account, kind, this)
    player.language = language
    this.players.set(account, player)
    onRefusal(() => this.players.delete(account))
    for (const feature of this.features) feature.furnish?.(player, this)
    return player
  }

  /** Detaches a character from its account. Its city stays in the world, but nobody can log in to it. */
  retire(player: Player): void {
    for (const feature of this.features) feature.retired?.(player)
    const session = this.sessions.get(player)
    session?.push('PUSH_KICK_OUT', { data: 'plays_elsewhere' })
    session?.close()
    onSuccess(() => {
      this.players.delete(player.account)
      this.players.set(`retired ${player.uid}`, player)
    })
  }

  /** Also a deleted character, which others may still see. */
  playerOf(uid: number): Player | undefined {
    return [...this.players.values()].find(player => player.uid === uid)
  }

  /** For what is given to a player: nobody would ever get what a deleted character receives. */
  receiverOf(uid: number): Player | undefined {
    const player = this.playerOf(uid)
    return player && this.players.get(player.account) === player ? player : undefined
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

  login(session: Session, frame: ClientFrame): LoginReply {
    const { lang, platform = '', gaid, run, ...credentials } = checkParams('LOGIN', frame.p)
    const account = this.admit(credentials)
    const player = this.player(account, undefined, lang)
    player.language = lang ?? player.language
    player.platform = platform
    player.inviter = Number(gaid) || 0
    this.catchUp()
    this.takeOver(player, session)
    this.memory.login(player, frame, run)
    this.awaitMidnight()
    return this.greet(player)
  }

  private catchUp() {
    for (const feature of this.features) feature.timePassed?.(this)
  }

  /** The login reply. It also begins the player's day, if this is the first one of the day. */
  private greet(player: Player): LoginReply {
    const reply = this.stateOf(player)
    for (const feature of this.features) feature.welcome?.(player, this)
    return reply
  }

  /**
   * At midnight everybody online gets a login reply that he hasn't asked for: his day begins, and his client renews itself
   * as after a lost connection. What ends with the day has ended a second later.
   */
  private awaitMidnight() {
    if (this.midnight === nextDay()) return
    this.midnight = nextDay()
    at(this.midnight + 1, () => {
      this.catchUp()
      for (const player of this.online) player.push('LOGIN', this.greet(player))
      if (this.online.length > 0) this.awaitMidnight()
    })
  }

  /** Builds the login reply from all features. */
  stateOf(player: Player): LoginReply {
    endDay(player)
    const reply = { userStats: {} } as LoginReply
    for (const feature of this.features) feature.login?.(player, reply, this)
    return reply
  }

  leave(session: Session): void {
    const { player } = session
    if (!player || this.sessions.get(player) !== session) return
    this.sessions.delete(player)
    player.push = () => {}
    player.lastSeen = Math.floor(this.now() / 1000)
    for (const feature of this.features) feature.departed?.(player)
  }

  private kindOf(account: string): PlayerKind {
    if (PLAYED_ON.test(account)) return 'new'
    return PLAYER_KINDS.find(one => account.startsWith(`${one}:`)) ?? this.usualKind
  }

  /** The account of a login. Only a development run takes a bare `uuid`, or obeys the mark that starts a character anew. */
  private admit({ token, uuid, kill }: { token?: string; uuid?: string; kill?: string }): string {
    const account = accountOf(token ?? (this.isDevelopment ? uuid : undefined))
    if (!account) throw new StatusRefusal(2, 'no account')
    const marked = kill && this.isDevelopment && this.players.get(account)
    if (marked) this.retire(marked)
    return account
  }

  /** An account plays on one client at a time: the older session is kicked out. */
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
