import { screen } from '../scene/screen'

/** The widest picture, as width to height: on anything wider it stands in the middle. */
const WIDEST = 3 / 4

/** Holds the canvas in an element of the page, and tells the engine how large the picture is. */
export class PictureFrame {
  readonly element = document.createElement('div')
  readonly canvas = document.createElement('canvas')

  constructor(private readonly parent: HTMLElement) {
    this.element.style.cssText = 'position:relative;margin:auto;overflow:hidden'
    this.canvas.style.cssText =
      'display:block;touch-action:none;user-select:none;-webkit-user-select:none;-webkit-touch-callout:none'
    this.element.append(this.canvas)
    parent.append(this.element)
    this.fit()
  }

  fit(): void {
    const { clientWidth, clientHeight: height } = this.parent
    const width = Math.min(clientWidth, Math.round(height * WIDEST))
    // The element is currently hidden.
    if (width === 0) return
    this.element.style.width = `${width}px`
    this.element.style.height = `${height}px`
    screen.resize({ width, height })
  }
}
