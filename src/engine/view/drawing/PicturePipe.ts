import { ExtensionType, type InstructionSet, type Renderer } from 'pixi.js'
import type { AnyPicture } from './Picture'
import { type PictureView, SHOWS } from './PictureView'

/** Hands the pictures of a view to the batches. */
export class PicturePipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'pictures' }

  constructor(private readonly renderer: Renderer) {}

  addRenderable(view: PictureView, instructions: InstructionSet): void {
    for (const picture of view.pictures) {
      if (!picture.packAsQuad) picture.packed = picture.indices
      this.renderer.renderPipes.batch.addToBatch(picture, instructions)
    }
  }

  updateRenderable(view: PictureView): void {
    const { pictures } = view
    for (let i = 0; i < pictures.length; i++) {
      const picture = pictures[i]!
      picture._batcher.updateElement(picture)
    }
  }

  /** Whether the batches have to be put together anew. */
  validateRenderable(view: PictureView): boolean {
    // What is hidden has no place in the batches; showing it puts them together anyway.
    return view.globalDisplayStatus === SHOWS && view.pictures.some(outgrewBatch)
  }

  destroy(): void {}
}

function outgrewBatch(picture: AnyPicture): boolean {
  if (!picture.packAsQuad && picture.packed !== picture.indices) return true
  return !picture._batcher?.checkAndUpdateTexture(picture, picture.texture)
}
