// Reads and writes fields that the renderer keeps for itself (render groups, `didViewUpdate`, `globalDisplayStatus`).
// They are no part of its interface: look at them again when its version changes.
import { Container, type InstructionSet, type Renderer, type RenderLayer } from 'pixi.js'
import type { AnyPicture } from './Picture'

const NOTHING: readonly AnyPicture[] = []
/** The renderer's `globalDisplayStatus` of what shows: visible, renderable and not culled, with all above it. */
export const SHOWS = 0b111

/** Draws pictures, below those of its children. */
export class PictureView extends Container {
  /** Names the pipe that draws the view's own content. */
  override renderPipeId = ''
  pictures: readonly AnyPicture[] = NOTHING
  /** If there is just one. */
  protected onlyPicture: AnyPicture | null = null

  /** Draws these from now on. Call it too after a change within the pictures. */
  show(pictures: readonly AnyPicture[]): void {
    if (this.renderPipeId === 'pictures' && sameList(pictures, this.pictures)) this.contentChanged()
    else {
      this.pictures = pictures
      this.onlyPicture = pictures.length === 1 ? pictures[0]! : null
      this.drawThrough('pictures')
    }
  }

  showNothing(): void {
    if (this.renderPipeId === '') return
    this.pictures = NOTHING
    this.onlyPicture = null
    this.drawThrough('')
  }

  drawThrough(pipe: string): void {
    this.renderPipeId = pipe
    this.orderChanged()
  }

  /** The renderer goes through the tree anew before the next picture. */
  orderChanged(): void {
    const group = this.renderGroup ?? this.parentRenderGroup
    if (group) group.structureDidChange = true
  }

  private contentChanged() {
    if (this.didViewUpdate) return
    this.didViewUpdate = true
    const group = this.renderGroup ?? this.parentRenderGroup
    group?.onChildViewUpdate(this)
  }

  override collectRenderablesSimple(
    instructions: InstructionSet,
    renderer: Renderer,
    layer: RenderLayer,
  ): void {
    if (this.renderPipeId) (renderer.renderPipes as any)[this.renderPipeId].addRenderable(this, instructions)
    this.didViewUpdate = false
    for (const child of this.children) child.collectRenderables(instructions, renderer, layer)
  }
}

const sameList = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((entry, place) => entry === b[place])
