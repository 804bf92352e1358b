import type { Game } from '#/tests/play'
import type { Component, Node } from '@/engine'
import { RequestId } from '@/net/ids'

/** Counts the answers to taps that may leave the screen as it was: requests, tips, panels that show anew, the finger. */
export class Ear {
  heard = 0
  /** How many sounds have been asked for. */
  sounds = 0
  /** The button that went down last. */
  pressed: Node | null = null

  constructor({ client }: Game) {
    const { EVENT, NET, service } = client
    client.engine.touches.on('pressed', ({ node }: Component) => (this.pressed = node), this)
    this.listen(NET, 'send')
    this.listen(service('ui'), 'ShowTips')
    this.listen(service('taskGuide'), 'StartTaskGuide')
    const sound = service('sound')
    const play = sound.playClip.bind(sound)
    sound.playClip = (...clip) => {
      this.sounds++
      play(...clip)
    }
    EVENT.on('GuideNodeOnUI', () => this.heard++, this)
  }

  private listen<Owner extends object>(owner: Owner, name: keyof Owner) {
    const method = owner[name] as (...args: unknown[]) => unknown
    Object.assign(owner, {
      [name]: (...args: unknown[]) => {
        if (args[0] !== RequestId.HEART) this.heard++
        return method.apply(owner, args)
      },
    })
  }
}

/** What a player sees before a tap, to be compared with what he sees after it. */
export class Glance {
  private readonly looks: Map<Node, string>
  private readonly words: Set<string>
  /** The scene, and the open panels from the back to the front. */
  private readonly place: unknown[]
  private readonly heard: number

  constructor(
    private readonly game: Game,
    private readonly ear: Ear,
  ) {
    this.looks = this.look()
    this.words = new Set(this.wordsNow())
    this.place = this.placeNow()
    this.heard = ear.heard
  }

  /** Right after the touch. No clock has moved yet, so any difference comes from it. */
  get isAnsweredAtOnce(): boolean {
    const now = this.look()
    return now.size !== this.looks.size || [...now].some(([node, look]) => this.looks.get(node) !== look)
  }

  /** Some seconds later, when clocks have changed many numbers. */
  get isAnswered(): boolean {
    const { ear, heard, place, words } = this
    const now = this.placeNow()
    const hasMoved = now.length !== place.length || now.some((one, i) => one !== place[i])
    return ear.heard !== heard || hasMoved || this.wordsNow().some(word => !words.has(word))
  }

  private look(): Map<Node, string> {
    const { engine, screen } = this.game.client
    const lookOf = ({ x, y, opacity, components }: Node) =>
      [
        x,
        y,
        opacity,
        ...components.map(part => {
          if (part instanceof engine.TextRenderer) return part.text
          if (part instanceof engine.Sprite) return `${part.gray} ${part.spriteFrame?.name}`
          return part instanceof engine.ProgressBar ? part.progress : ''
        }),
      ].join('|')
    return new Map(screen.visible().map(node => [node, lookOf(node)]))
  }

  private wordsNow() {
    return this.game.screenTexts().filter(text => !/\d/.test(text))
  }

  private placeNow() {
    const { service } = this.game.client
    return [service('scenes').CurSceneName, ...service('ui').popLayer.children]
  }
}
