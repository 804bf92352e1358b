import { Dict, Queue } from '../data'
import { FWSEnv, X } from '../errors'
import type { FMessage } from './FMessage'
import { traces } from './traces'

export interface FMessageConnection {
  /** Whether this receiver keeps the message open and completes it later. */
  onFMessage(message: FMessage): boolean
}

let router: FMessageRouter | undefined

/** Carries messages to the receivers, in the order in which they connected. */
export class FMessageRouter {
  private readonly _connections = new Set<FMessageConnection>()
  private readonly _queues = new Dict<Queue<FMessage>>()

  constructor() {
    if (router) throw new Error('FMessageRouter被设计为单例, 不能创建多个实例')
  }

  // ── queues ──

  createQueue(name: string): void {
    if (!this._queues.containKey(name)) this._queues.setItem(name, new Queue())
  }

  /** The messages that wait in it are dropped. */
  removeQueue(name: string): void {
    this._queues.deleteKey(name)
  }

  removeAllQueues(): void {
    this._queues.clear()
  }

  /** The queue itself: its head is the message being handled. Callers may edit it. */
  getQueue(name: string): Queue<FMessage> | null {
    return this._queues.getItem(name) ?? null
  }

  clearQueueMessages(name: string): void {
    X.log('FMessage', 'clearQueueMessages', name)
    this.getQueue(name)?.clear()
  }

  clearAllQueueMessages(): void {
    for (const queue of this._queues.values) queue.clear()
  }

  // ── receivers ──

  connect(connection: FMessageConnection): void {
    if (this._connections.has(connection)) return
    this._connections.add(connection)
    if (traces.MVC_CONNECTION_TRACE) X.log('(路由) 接入', connection)
  }

  disconnect(connection: FMessageConnection): void {
    if (!this._connections.delete(connection)) return
    if (traces.MVC_CONNECTION_TRACE) X.log('(路由) 断开', connection)
  }

  disconnectAll(): void {
    this._connections.clear()
  }

  // ── messages ──

  /** Delivers the message now, or when its turn in its queue comes. */
  send(message: FMessage): void {
    if (message.sended) return
    const queue = this.getQueue(message.queue)
    if (!queue) return this.push(message)
    queue.add(message)
    if (queue.length === 1) this.push(message)
    else this.update()
  }

  /** Delivers a message to all receivers that are connected now; completes it when none keeps it open. */
  push(message: FMessage): void {
    const traced = FWSEnv.DEBUG_MVC_TRACE && !traces.mvcMsgTraceChecker(message)
    if (traced) X.log('(FMessage)推送', message.queue, message)
    let open = 0
    for (const connection of [...this._connections]) {
      if (!offer(connection, message)) continue
      open++
      if (traced && traces.MVC_MSG_HANDLER_TRACE) X.log('(FMessage)处理', connection)
    }
    if (open === 0) message.complete()
  }

  complete(_message: FMessage): void {
    this.update()
  }

  /** Each queue whose head is completed goes on to its next message. */
  update(): void {
    for (const queue of this._queues.values) {
      if (!queue.current?.completed) continue
      queue.remove()
      if (queue.current) this.push(queue.current)
    }
  }
}

function offer(connection: FMessageConnection, message: FMessage): boolean {
  try {
    return connection.onFMessage(message)
  } catch (error) {
    X.error(error)
    return false
  }
}

/** The one router of the run. */
export function Router(): FMessageRouter {
  router ??= new FMessageRouter()
  return router
}
