import type { RoomSession } from '#/server/chat/rooms/RoomSession'
import type { Push } from '#/server/core/Feature'
import type { GameServer } from '#/server/core/GameServer'
import type { Player } from '#/server/core/Player'
import type { Session } from '#/server/core/Session'
import type { Island } from '#/server/home/Island'
import { ROOM_CHAT_PATH } from '@/core/const/chat'
import type { HeadlessDevice, TextSocket, TextStorage } from '@/engine'
import type { PanelName } from '@/ui/panels'
import { Page } from './Page'
import { type Client, newProgram } from './program'
import type { Phone, Start, World } from './World'

/** Seconds of play in which a client must be ready. */
const PATIENCE = 60

/** A player with a phone in hand. What he touches and reads is what the client shows. */
export class Game {
  /** The client's own modules: `game.client.DATA`. */
  client!: Client
  device!: HeadlessDevice
  /** The stand-in platform of the mini-game edition: `game.mini!.faults.video = true`. */
  mini: ReturnType<Client['boot']>
  /** The error records of all his clients so far. */
  readonly errors: string[] = []
  /** The first error since the last step that the client's code didn't catch. */
  private stray: string | undefined
  private page: Page | undefined
  private storage: TextStorage | undefined
  private session: Session | undefined
  private chatSession: RoomSession | undefined
  private connected = true
  private restarts = false

  constructor(
    private readonly world: World,
    private readonly account: string,
    private readonly phone: Phone = {},
  ) {}

  /** Lets the player press the back key until he starts anew, as in a browser on Android. */
  withBackKey(): this {
    this.client.engine.keys.hasBack = true
    return this
  }

  /** Seconds of play, for everybody in this world. */
  wait(seconds: number): Promise<void> {
    return this.world.wait(seconds)
  }

  /** Touches a node, by its name, its path or its text. */
  tap(target: string): void {
    this.client.screen.tap(target)
  }

  /** Taps each in turn, with time for an answer and for a panel's motion after each. */
  async press(...targets: string[]): Promise<void> {
    for (const target of targets) {
      this.tap(target)
      await this.wait(1)
    }
  }

  /** Drags it by so many pixels to the right and up. */
  drag(target: string, x: number, y: number): void {
    this.client.screen.drag(target, x, y)
  }

  /** Writes into a field. */
  type(target: string, text: string): void {
    this.client.screen.type(target, text)
  }

  /** Whether it can be seen: a node by its name or path, or a text. */
  sees(target: string): boolean {
    return this.client.screen.find(target) !== undefined
  }

  isOpen(panel: PanelName): boolean {
    return this.client.service('ui').getUIByUIData(panel) !== null
  }

  text(target: string): string {
    return this.client.screen.text(target)
  }

  screenTexts(): string[] {
    return this.client.screen.screenTexts()
  }

  /** A second client in the same world, of another player or of the same. */
  join(start: Start): Promise<Game> {
    return this.world.join(start)
  }

  /** Starts the client anew, and waits until he can play. Only what it has stored on the device is left. */
  async reload(): Promise<void> {
    await this.start()
    for (const end = this.world.now + PATIENCE; !this.client.isPlaying(); ) {
      if (this.world.now > end) throw new Error(`The client hangs at: ${this.screenTexts().join(' | ')}`)
      await this.wait(0.05)
    }
  }

  /** He leaves the game, and starts it again so many days later. The server works on meanwhile. */
  async comeBackAfter(days: number): Promise<void> {
    this.leave()
    this.world.host.workOn(days * 86_400)
    await this.reload()
  }

  /** Closes the page, and with it its lines. */
  private leave() {
    this.page?.close()
    this.loseLine()
    this.loseChatLine()
  }

  /** Hours that his phone spends in the background, where timers run but no frames. */
  async stayInBackground(hours: number): Promise<void> {
    this.world.host.workOn(hours * 3600)
    await this.settle()
  }

  /** The server on which he logged in last. */
  get server(): GameServer {
    return this.world.program.homeOf(this.world.server, this.account)
  }

  /** The resource host and the server list. */
  get site(): World['site'] {
    return this.world.site
  }

  /** What the server knows of the player. */
  get player(): Player {
    return this.server.player(this.account)
  }

  /** What the server has on the player's island. Who changes it also tells the client: `push('PUSH_BUILDING', …)`. */
  get island(): Island {
    return this.world.islandOf(this.player)
  }

  /**
   * The functions that `program/server.ts` exports: `game.onServer.store(game.player, 'items', id, 5)`. A test can't
   * import them itself, because each game runs a copy of the server's modules.
   */
  get onServer(): World['program'] {
    return this.world.program
  }

  /** The server tells the player something of its own accord. */
  readonly push: Push = (name, data) => this.player.push(name, data)

  /** The timers that wait on the world's clock, of all clients and the server. */
  get pendingTimers(): number {
    return this.world.host.pendingTimers
  }

  get online(): boolean {
    return this.connected
  }

  /** Whether the phone has a network; without one its line breaks too. */
  set online(online: boolean) {
    this.connected = online
    this.device.accept = online ? (line, url) => this.accept(line, url) : null
    this.device.serve = request => (online ? this.world.serve(request) : undefined)
    if (online) return
    this.loseLine()
    this.loseChatLine()
  }

  private accept(line: TextSocket, url: string) {
    if (url.endsWith(ROOM_CHAT_PATH)) this.chatSession = this.world.acceptChat(line)
    else this.session = this.world.accept(line, url)
  }

  /** Breaks the connection to the room-chat service. */
  loseChatLine(): void {
    this.chatSession?.close()
  }

  loseLine(): void {
    this.session?.close()
  }

  /** Lets everything happen that no clock drives. Fails if an error has gone uncaught in the client. */
  async settle(): Promise<void> {
    if (this.restarts) await this.start()
    await this.client?.engine.outsideWork()
    const { stray } = this
    this.stray = undefined
    if (stray) throw new Error(stray)
  }

  /** Starts the client without waiting until it is ready. */
  async start(): Promise<void> {
    this.leave()
    this.restarts = false
    this.page = new Page(this.world.host)
    this.client = await newProgram().client()
    this.client.onError((text, isStray) => {
      this.errors.push(text)
      if (isStray) this.stray ??= text
    })
    this.device = this.client.switchOn(this.page, this.storage)
    this.storage = this.device.storage
    this.device.on('restart', () => (this.restarts = true))
    this.online = this.connected
    this.mini = this.client.boot(this.account, this.phone)
  }
}
