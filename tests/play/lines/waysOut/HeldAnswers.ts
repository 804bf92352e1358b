import type { Fault } from '#/server/core/Faults'
import type { Game } from '#/tests/play'
import { isDeed } from '../isDeed'

// What may become of an answer.
export const done: Fault = (session, _, answer) => session.send(answer())
export const refused: Fault = (session, { c, o }) => session.send({ c, o, s: 1, d: '' })
export const failed: Fault = (session, { o }) => session.send({ c: -1, o, s: 1, d: '' })

/** Keeps the answers to what the player does until a test says what becomes of them. What he looks up comes at once. */
export class HeldAnswers {
  /** Whether what is asked from now on has to wait. */
  areHeld = false
  private waiting: ((fate: Fault) => void)[] = []

  constructor(game: Game) {
    const { faults } = game.server
    faults.onRequest = name => {
      if (!this.areHeld || name === 'LOGIN' || name === 'HEART') return
      faults.plan(name, (session, frame, answer) => {
        if (isDeed(game, name, frame.p) === false) session.send(answer())
        else this.waiting.push(fate => fate(session, frame, answer))
      })
    }
  }

  get areAwaited(): boolean {
    return this.waiting.length > 0
  }

  /** All that wait come now, and later ones at once. */
  come(fate: Fault): void {
    this.areHeld = false
    for (const come of this.waiting.splice(0)) come(fate)
  }
}
