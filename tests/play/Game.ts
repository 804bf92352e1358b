import type { GameServer } from '#/server/core/GameServer'
import type { Player } from '#/server/core/Player'
import type { HeadlessDevice } from '@/engine'
import type { PushName, PushOf } from '@/net/ids'
import type { Client } from './program'
import type { Start, World } from './World'

/** A player with a phone in hand. What he touches and reads is what the client shows. */
export class Game {
  constructor(
    private readonly world: World,
    /** The client's own modules: `game.client.DATA`. */
    readonly client: Client,
    readonly device: HeadlessDevice,
    readonly account: string,
  ) {
    this.online = true
  }

  /** Seconds of play, for everybody in this world. */
  wait(seconds: number): Promise<void> {
    return this.world.wait(seconds)
  }

  /** Touches a node, by its name, its path or its text. */
  tap(target: string): void {
    this.client.screen.tap(target)
  }

  /** Drags it by so many pixels to the right and up. */
  drag(target: string, x: number, y: number): void {
    this.client.screen.drag(target, x, y)
  }

  /** Writes into a field. */
  type(target: string, text: string): void {
    this.client.screen.type(target, text)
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

  get server(): GameServer {
    return this.world.server
  }

  /** What the server knows of the player. */
  get player(): Player {
    return this.server.player(this.account)
  }

  /** The server tells the player something of its own accord. */
  push<Name extends PushName>(name: Name, data: PushOf<Name>): void {
    this.player.push(name, data)
  }

  /** Whether the phone has a network; without one its line breaks too. */
  set online(online: boolean) {
    this.device.accept = online ? this.world.accept : null
    this.device.serve = online ? this.world.serve : () => undefined
    if (!online) this.loseLine()
  }

  loseLine(): void {
    this.server.sessionOf(this.player)?.close()
  }
}
