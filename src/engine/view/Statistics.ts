import type { WebGLRenderer } from 'pixi.js'
import { host } from '../host/Host'
import { director } from '../time/Director'

const LOOK =
  'position:absolute;left:0;bottom:0;padding:2px 6px;font:12px monospace;color:white;background:#000a;pointer-events:none'

/** Tells in a corner of the picture how the game runs, while `director.showsStatistics` is on. */
export class Statistics {
  private readonly print = document.createElement('output')
  private frameStart = 0
  private calls = 0
  /** Draw calls of the last frame that was drawn. A frame without a change isn't drawn. */
  private drawCalls = 0
  private frames = 0
  private work = 0
  private since = 0

  constructor(
    private readonly parent: HTMLElement,
    { geometry }: WebGLRenderer,
  ) {
    this.print.style.cssText = LOOK
    const draw = geometry.draw
    geometry.draw = (...values) => {
      this.calls++
      return draw.apply(geometry, values)
    }
    director.on('frame-start', () => {
      this.frameStart = host().now()
      this.calls = 0
    })
    director.on('draw', () => this.count())
  }

  private count() {
    const now = host().now()
    if (this.calls > 0) this.drawCalls = this.calls
    this.frames++
    this.work += now - this.frameStart
    const time = now - this.since
    if (director.showsStatistics && time < 1000) return
    if (director.showsStatistics) {
      const [rate, work] = [Math.round((1000 * this.frames) / time), (this.work / this.frames).toFixed(1)]
      this.print.textContent = `${rate} frames/s, ${work} ms each, ${this.drawCalls} draw calls`
      this.parent.append(this.print)
    } else this.print.remove()
    this.since = now
    this.frames = this.work = 0
  }
}
