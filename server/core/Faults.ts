import { setTimer } from '@/engine'
import type { ClientFrame, RequestName, ServerFrame } from '@/net/ids'
import { Refusal } from './refusals'
import { errorTo, type Session } from './Session'

/** Injects a fault into a request; `answer` runs the normal handling. */
export type Fault = (session: Session, frame: ClientFrame, answer: () => ServerFrame) => void

/**
 * What goes wrong with the next request of a name, for tests:
 *
 *     game.server.faults.loseAnswer('BUILDING_MERGE')
 */
export class Faults {
  private readonly planned = new Map<RequestName, Fault[]>()
  /** Called for each request before its fault is looked up, so that it can still plan one. */
  onRequest: ((name: RequestName) => void) | null = null

  /** Drops the connection before the server receives the request. */
  loseRequest(name: RequestName): void {
    this.plan(name, session => session.close())
  }

  /** Executes the request, then drops the connection before the reply is sent. */
  loseAnswer(name: RequestName): void {
    this.plan(name, (session, _frame, answer) => {
      answer()
      session.close()
    })
  }

  /** Executes the request and delays the reply by `seconds`. */
  delay(name: RequestName, seconds: number): void {
    this.plan(name, (session, _frame, answer) => {
      const reply = answer()
      setTimer(() => session.send(reply), seconds * 1000)
    })
  }

  /** Executes the request only `seconds` later, as a busy server does, and not at all if the connection has ended. */
  slow(name: RequestName, seconds: number): void {
    this.plan(name, (session, _frame, answer) => {
      setTimer(() => session.isClosed || session.send(answer()), seconds * 1000)
    })
  }

  /** Executes the request and holds back all frames for `seconds`, its own first. Unlike with `delay`, they keep their order. */
  stall(name: RequestName, seconds: number): void {
    this.plan(name, (session, _frame, answer) => {
      const { send } = session
      const held: ServerFrame[] = []
      session.send = frame => void held.push(frame)
      session.send(answer())
      setTimer(() => {
        session.send = send
        for (const frame of held) session.send(frame)
      }, seconds * 1000)
    })
  }

  answerTwice(name: RequestName): void {
    this.plan(name, (session, _frame, answer) => {
      const reply = answer()
      session.send(reply)
      session.send(reply)
    })
  }

  refuse(name: RequestName, textId: string, ...values: (string | number)[]): void {
    const { status, message } = new Refusal(textId, ...values)
    this.plan(name, (session, { c, o }) => session.send({ c, o, s: status, d: message }))
  }

  /** An error comes in place of the answer. */
  fail(name: RequestName): void {
    this.plan(name, (session, frame) => session.send(errorTo(frame, 'server error')))
  }

  /** Faults of one name come in the order in which they were planned. */
  plan(name: RequestName, fault: Fault): void {
    this.planned.set(name, [...(this.planned.get(name) ?? []), fault])
  }

  take(name: RequestName): Fault | undefined {
    this.onRequest?.(name)
    return this.planned.get(name)?.shift()
  }
}
