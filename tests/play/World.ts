import type { RoomSession } from '#/server/chat/rooms/RoomSession'
import type { GameServer } from '#/server/core/GameServer'
import type { Player, PlayerKind } from '#/server/core/Player'
import type { Session } from '#/server/core/Session'
import type { Island } from '#/server/home/Island'
import type { FakeHost, HttpAnswer, HttpRequest, TextSocket } from '@/engine'
import { Game } from './Game'
import { hostedFiles, newProgram, type Server } from './program'

export interface Start {
  /** How the player begins: "finished" unless said otherwise. "day30" has played for thirty days. */
  player?: PlayerKind | `day${number}`
  account?: string
  /** The tutorial that a new player gets. Without one he begins just after it. */
  tutorial?: 'story' | 'classic'
  /** An iPhone unless said otherwise; the mini-game edition runs on Android, where it can pay. */
  system?: 'ios' | 'android'
  edition?: 'native' | 'mini'
  /** The query of the link that starts the mini-game edition. `{ publisher: '' }` switches the publisher's SDK on. */
  query?: Record<string, string>
}

export type Phone = Pick<Start, 'system' | 'edition' | 'query'>

/** An id in the test group of the classic tutorial. */
const CLASSIC_UID = 122_880

/** Files and modules come between steps of so many seconds. */
const STEP = 0.05

/** One clock, two game servers, and all who play there. */
export class World {
  /** The first server, where every account begins. */
  readonly server: GameServer
  readonly host: FakeHost
  readonly site: InstanceType<Server['Site']>
  private readonly games: Game[] = []

  /** The clocks of all phones and servers are so many hours ahead of UTC. */
  static async begin(timeZone = 0): Promise<World> {
    return new World(await newProgram().server(), timeZone)
  }

  private constructor(
    readonly program: Server,
    timeZone: number,
  ) {
    this.host = Object.assign(new program.FakeHost(), { timeZone })
    program.installHost(this.host)
    this.server = new program.GameServer()
    this.server.addWorld()
    this.site = new program.Site(this.server)
  }

  get now(): number {
    return this.host.now() / 1000
  }

  async join({ player = 'finished', account = 'ann', tutorial, ...phone }: Start): Promise<Game> {
    const ending = player === 'new' && !tutorial ? this.program.SKIPS_TUTORIAL : ''
    const game = new Game(this, `${player}:${account}${ending}`, phone)
    if (player === 'new' && tutorial === 'classic') Object.assign(game.player, { uid: CLASSIC_UID })
    this.games.push(game)
    await game.reload()
    return game
  }

  async wait(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-9; left -= STEP) {
      this.host.advance(Math.min(left, STEP))
      for (const game of this.games) await game.settle()
    }
  }

  islandOf(player: Player): Island {
    return this.program.islandOf(player)
  }

  /** The server's end of a new line. */
  accept(line: TextSocket, url: string): Session {
    return listen(line, this.program.worldAt(this.server, new URL(url).pathname)!.connect(line))
  }

  acceptChat(line: TextSocket): RoomSession {
    return listen(line, new this.program.RoomSession(this.server, line))
  }

  serve({ url, body }: HttpRequest): HttpAnswer | undefined {
    const service = this.program.miniGameService(this.server, new URL(url, 'http://game.local'))
    if (service) return new this.program.HttpAnswer(200, service(body))
    if (this.program.takeStoreNotice(this.server, url)) return new this.program.HttpAnswer(200)
    const file = this.fileAt(url)
    return file && new this.program.HttpAnswer(200, file.body)
  }

  private fileAt(url: string) {
    const [path = url] = /^[^?]+/.exec(url) ?? []
    // A hot update may bring other ones.
    if (!path.includes('/DynRes/') || this.site.update) return this.site.get('game.local', url)
    const file = hostedFiles.get(path) ?? this.site.get('game.local', url)
    if (file) hostedFiles.set(path, file)
    return file
  }
}

function listen<End extends Session | RoomSession>(line: TextSocket, session: End): End {
  line.onmessage = ({ data }) => session.receive(data)
  line.onclose = () => session.closed()
  return session
}
