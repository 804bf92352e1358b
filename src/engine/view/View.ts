import { Container, extensions, Ticker, WebGLRenderer } from 'pixi.js'
import { imageFiles } from '../assets/ImageFile'
import { device } from '../device/currentDevice'
import { changedNodes } from '../node/changes'
import type { Node } from '../node/Node'
import { settle } from '../node/settling'
import { screen } from '../scene/screen'
import { PictureBatcher } from './drawing/PictureBatcher'
import { PicturePipe } from './drawing/PicturePipe'
import { VertexPipe } from './drawing/VertexPipe'
import { watchFiles } from './FileSource'
import { gpu } from './gpu'
import type { NodeView } from './mirror/NodeView'
import { drop, refreshChanged, takeUp } from './mirror/refresh'
import { aimCameras } from './painters/cameraPainter'
import { redrawTexts } from './text/TextPictures'

/** Frames without a picture after which the game starts anew: five seconds at least. None come while the page is hidden. */
const PATIENCE = 450

extensions.add(PictureBatcher, PicturePipe, VertexPipe)

/** Draws a tree of nodes on a canvas. */
export class View {
  readonly renderer = new WebGLRenderer()
  /** Holds the scene; the one place where y is turned from up to down. */
  private readonly world = new Container()
  private sceneView: NodeView | null = null
  private stale = true
  /** Counts down while the browser has taken the graphics context away. */
  private framesToWait = Number.POSITIVE_INFINITY

  async start(canvas: HTMLCanvasElement): Promise<void> {
    // The renderer's housekeeping would ask for frames of its own; it goes along with ours.
    Ticker.system.autoStart = false
    await this.renderer.init({
      canvas,
      width: screen.frame.width,
      height: screen.frame.height,
      resolution: density(),
      // On high-density screens, aliased edges are not visible.
      antialias: density() < 2,
      autoDensity: true,
      backgroundColor: gpu.paper,
      skipExtensionImports: true,
    })
    gpu.renderer = this.renderer
    watchFiles(this.renderer, () => this.redraw())
    canvas.addEventListener('webglcontextlost', () => (this.framesToWait = PATIENCE))
    canvas.addEventListener('webglcontextrestored', () => {
      this.framesToWait = Number.POSITIVE_INFINITY
      // By itself the renderer forgets only the first sixteen of the textures that it had bound.
      this.renderer.resetState()
      redrawTexts()
      this.stale = true
    })
    this.fit()
  }

  /** Follows the window's size and density. */
  fit(): void {
    const { frame, visible } = screen
    this.renderer.resize(frame.width, frame.height, density())
    this.world.scale.set(1 / screen.scale, -1 / screen.scale)
    this.world.y = visible.height / screen.scale
    const fineness = density() / screen.scale
    if (fineness !== gpu.density) {
      gpu.density = fineness
      redrawTexts()
    }
    this.stale = true
  }

  set scene(scene: Node | null) {
    const old = this.sceneView
    // The new scene first, so that what outlives the old one keeps its views.
    this.sceneView = scene && takeUp(scene)
    if (this.sceneView) this.world.addChild(this.sceneView)
    if (old) {
      old.removeFromParent()
      drop(old)
    }
    this.stale = true
  }

  /** Brings the picture up to date. While nothing has changed the last one stays, at no cost. */
  draw(): void {
    settle()
    // Some browsers never give the context back.
    if (--this.framesToWait === 0) device().restart()
    if (!this.stale && changedNodes.length === 0) return
    this.stale = false
    imageFiles.frame++
    refreshChanged()
    aimCameras()
    // What the renderer made for a lost context, it would keep for the next one.
    if (!this.renderer.context.isLost) this.renderer.render({ container: this.world })
    imageFiles.trim()
    Ticker.system.update()
  }

  /** The next frame draws even if no node has changed. */
  redraw(): void {
    this.stale = true
  }
}

/** A density above 3 costs battery without a visible gain. */
const density = () => Math.min(3, window.devicePixelRatio)
