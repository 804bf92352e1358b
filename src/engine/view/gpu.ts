import type { WebGLRenderer } from 'pixi.js'

/** What painters need to know of the screen that they draw for. */
export const gpu = {
  renderer: null as unknown as WebGLRenderer,
  /** Dots of the display to a design pixel. */
  density: 1,
  /** Behind everything, where no camera says otherwise. */
  paper: 0x2456b4,
}
