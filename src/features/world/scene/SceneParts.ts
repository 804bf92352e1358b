import type { MultiTouchHandlers, TouchPoint } from '@/display/map/camera'
import { type FMessage, FMessageConnectionAbstract, FMessageConnectionDelegate } from '@/framework/messages'
import type { MapLayer } from '../extensions'

/**
 * The layers of the scene, as one receiver of messages and touches. It connects before the controller, so layers that
 * are added later still hear each message first.
 */
export class SceneParts extends FMessageConnectionAbstract implements MultiTouchHandlers {
  readonly layers: MapLayer[] = []
  private readonly receivers: FMessageConnectionDelegate[] = []

  /** `taps` gets the touches that no layer keeps. */
  constructor(private readonly taps: MultiTouchHandlers) {
    super()
  }

  add<Layer extends MapLayer>(layer: Layer): Layer {
    this.layers.push(layer)
    this.receivers.push(new FMessageConnectionDelegate(layer))
    return layer
  }

  /** Tells the layers that the player leaves; they hear nothing after that. */
  dismiss(): void {
    this.receivers.length = 0
    for (const layer of this.layers.splice(0)) layer.leave?.()
  }

  override onFMessage(message: FMessage): boolean {
    for (const receiver of this.receivers) receiver.onFMessage(message)
    return false
  }

  readonly onTouchBegin = this.offering('onTouchBegin')
  readonly onTouchMove = this.offering('onTouchMove')
  readonly onTouchEnd = this.offering('onTouchEnd')
  readonly onTouchCancel = this.offering('onTouchCancel')

  private offering(step: keyof MultiTouchHandlers) {
    return (first: TouchPoint | undefined, all: readonly TouchPoint[]) => {
      const isKept = this.layers.some(layer => layer[step]?.(first, all) === true)
      this.taps[isKept ? 'onTouchCancel' : step]?.(first, all)
      return isKept
    }
  }
}
