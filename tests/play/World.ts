import type { GameServer } from '#/server/core/GameServer'
import type { PlayerKind } from '#/server/core/Player'
import type { FakeHost, HttpAnswer, HttpRequest, TextSocket } from '@/engine'
import { Game } from './Game'
import { type Client, newProgram, type Server } from './program'

export interface Start {
  /** How the player begins: "finished" unless said otherwise. */
  player?: PlayerKind
  account?: string
}

/** Seconds of play in which a client must be ready. */
const PATIENCE = 60
/** Files and modules come between steps of so many seconds. */
const STEP = 0.05

/** One clock, one game server, and all who play there. */
export class World {
  readonly server: GameServer
  private readonly host: FakeHost
  private readonly site: InstanceType<Server['Site']>
  private readonly clients: Client[] = []

  static async begin(): Promise<World> {
    return new World(await (await newProgram()).server())
  }

  private constructor(private readonly program: Server) {
    this.host = new program.FakeHost()
    program.installHost(this.host)
    this.server = new program.GameServer()
    this.site = new program.Site()
  }

  async join({ player = 'finished', account = 'ann' }: Start): Promise<Game> {
    const client = await (await newProgram()).client()
    const game = new Game(this, client, client.switchOn(this.host), `${player}:${account}`)
    this.clients.push(client)
    client.boot(game.account)
    for (let waited = 0; !client.isPlaying(); waited += STEP) {
      if (waited > PATIENCE) throw new Error(`The client hangs at: ${game.screenTexts().join(' | ')}`)
      await this.wait(STEP)
    }
    return game
  }

  async wait(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-9; left -= STEP) {
      this.host.advance(Math.min(left, STEP))
      for (const client of this.clients) await client.engine.outsideWork()
    }
  }

  /** The server's end of a new line. */
  readonly accept = (line: TextSocket): void => {
    const session = this.server.connect(line)
    line.onmessage = ({ data }) => session.receive(data)
    line.onclose = () => session.closed()
  }

  readonly serve = ({ url }: HttpRequest): HttpAnswer | undefined => {
    const file = this.site.get('game.local', url)
    return file && new this.program.HttpAnswer(200, file.body)
  }
}
