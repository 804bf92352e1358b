/*
 * Runs real messages through the one router and reads the order of delivery from `log`, where a
 * receiver writes its name and the message's number: "a1" is message 1 at receiver a. Receivers
 * connect as they are built, so the order of construction is the order of delivery. The last test
 * is about types and sends nothing.
 */
import { beforeEach, expect, test } from 'vitest'
import { type ErrorInfo, ErrorUtils } from '../errors'
import { FMessage, FMessageConnectionAbstract, FMessageConnectionDelegate, type MessageName, Router } from '.'

declare module '@/framework/messages' {
  interface MessageData {
    Step: number
    Nobody: number
    /**
     * `undefined` makes the data optional, so `new FMessage('Held')` compiles without any.
     */
    Held: undefined
    Ask: { result?: number }
  }
}

const router = Router()
const log: string[] = []
/**
 * `data` is `any`, so the compiler doesn't check it against the key here. An omitted queue becomes
 * '', which no test creates, so the message is delivered at once.
 */
const send = (key: MessageName, data?: any, queue?: string) => {
  const message = new FMessage(key, data, queue)
  message.send()
  return message
}

/** Handles "Step" as told: `true` finishes with it, nothing keeps it open. */
class Receiver extends FMessageConnectionAbstract {
  constructor(
    readonly name: string,
    readonly act: (message: FMessage) => unknown = () => true,
  ) {
    super()
    this.connect()
  }
  onFMessage_Step(message: FMessage) {
    log.push(`${this.name}${message.data}`)
    // `handle` inverts this: true means finished, while the undefined that `act` may return
    // becomes false and keeps the message open.
    return this.act(message) === true
  }
}

// Router and log outlive a test, so receivers and queues of the last one would otherwise show up
// in the next.
beforeEach(() => {
  router.disconnectAll()
  router.removeAllQueues()
  router.createQueue('battle')
  log.length = 0
})

test('a queue hands out its messages one after the other', () => {
  new Receiver('a', () => undefined)
  const messages = [1, 2, 3].map(data => send('Step', data, 'battle'))
  expect(log).toEqual(['a1'])
  messages[0]!.complete()
  // The second call must do nothing: message 2 is the head by now and still open, so only "a2" is
  // added.
  messages[0]!.complete()
  expect(log).toEqual(['a1', 'a2'])
  router.clearQueueMessages('battle')
  // The queue was emptied, so no head is left to go on to, and 3 is never delivered.
  messages[1]!.complete()
  expect(log).toEqual(['a1', 'a2'])
  send('Step', 4, 'battle')
  expect(log).toEqual(['a1', 'a2', 'a4'])
})

test('messages that nobody keeps open, or whose queue does not exist, are delivered at once', () => {
  new Receiver('a')
  const messages = [send('Nobody', 0, 'battle'), send('Step', 1, 'battle'), send('Step', 2, 'gone')]
  expect(messages.map(message => message.completed)).toEqual([true, true, true])
  messages[1]!.send()
  expect(log).toEqual(['a1', 'a2'])
  messages[1]!.reset()
  // Without the `reset` before it this would be ignored, like the `send` above.
  messages[1]!.send()
  expect(log).toEqual(['a1', 'a2', 'a1'])
})

test('a receiver that completes at once brings the next message before the others see this one', () => {
  new Receiver('a', message => message.complete())
  new Receiver('b')
  // Put in directly and so not delivered, it blocks the head until both steps wait behind it.
  // Otherwise step 1 would be over before step 2 was sent.
  router.getQueue('battle')!.add(new FMessage('Held'))
  send('Step', 1, 'battle')
  send('Step', 2, 'battle')
  router.getQueue('battle')!.current!.complete()
  // Completing 1 inside a's handler pushes 2 to both receivers before the loop for 1 gets to b.
  expect(log).toEqual(['a1', 'a2', 'b2', 'b1'])
})

// `push` walks a copy of the connections, taken before the first handler runs.
test('who connects during a delivery comes too late, who leaves is still served', () => {
  const leaving: Receiver[] = []
  new Receiver('a', () => {
    new Receiver('late')
    leaving[0]!.disconnect()
    return true
  })
  leaving.push(new Receiver('b'))
  send('Step', 1)
  expect(log).toEqual(['a1', 'b1'])
})

test('a handler can answer in the data; one that fails has finished', () => {
  const reports: ErrorInfo[] = []
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info),
  )
  const owner = {
    onFMessage_Ask(message: FMessage<'Ask'>) {
      message.data.result = 7
      throw new Error('after the answer')
    },
  }
  new FMessageConnectionDelegate(owner).connect()
  const question = send('Ask', { result: 0 })
  // The error is caught in `handle`, which returns false; nobody keeps the message open, so `push`
  // completes it.
  expect([question.data, question.completed]).toEqual([{ result: 7 }, true])
  expect(reports).toMatchObject([
    { funcName: 'onFMessage_Ask', customInfo: 'FMessageConnectionDelegate onFMessage' },
  ])
})

test('the compiler knows the messages and what they carry', () => {
  new FMessage('Step', 1).data.toFixed()
  // @ts-expect-error a misspelt name
  new FMessage('Stepp', 1)
  // @ts-expect-error it carries a number
  new FMessage('Step', 'one')
  // @ts-expect-error the number is missing
  new FMessage('Step')
  // @ts-expect-error it carries nothing
  new FMessage('Held', 1)
})
