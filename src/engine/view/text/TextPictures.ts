import { Texture as GpuTexture, ImageSource } from 'pixi.js'
import type { Rect } from '../../geometry/Point'
import { Change, markChanged } from '../../node/changes'
import { stage } from '../../scene/stage'
import { TextRenderer } from '../../text/TextRenderer'
import { gpu } from '../gpu'
import { drawText, type Letters, type TextLook } from './drawText'
import { lacksFont, onFontsCame } from './fonts'

export interface TextPicture {
  readonly texture: GpuTexture
  /** From the left end of the first base line. */
  readonly place: Rect
  users: number
  readonly key: string
}

/** Pixels that may lie unused, for texts that come back soon: lists that scroll, numbers that count. */
const SPARE = 4_000_000

/** The drawn texts. Equal ones share a picture, which lives on the graphics card alone. */
class TextPictures {
  private pictures = new Map<string, TextPicture>()
  /** Those without users, the longest unused first. */
  private readonly spare = new Set<TextPicture>()
  private sparePixels = 0

  constructor() {
    onFontsCame(() => this.forget())
  }

  take(runs: readonly Letters[], look: TextLook): TextPicture {
    const key = JSON.stringify([gpu.density, look, runs])
    let picture = this.pictures.get(key)
    if (!picture) {
      picture = draw(key, runs, look)
      this.pictures.set(key, picture)
    }
    if (this.spare.delete(picture)) this.sparePixels -= pixelsOf(picture)
    picture.users++
    return picture
  }

  giveBack(picture: TextPicture): void {
    if (--picture.users > 0) return
    if (this.pictures.get(picture.key) !== picture) return free(picture)
    this.spare.add(picture)
    this.sparePixels += pixelsOf(picture)
    for (const oldest of this.spare) {
      if (this.sparePixels <= SPARE) break
      this.spare.delete(oldest)
      this.sparePixels -= pixelsOf(oldest)
      this.pictures.delete(oldest.key)
      free(oldest)
    }
  }

  /** Texts are drawn anew from now on. */
  forget(): void {
    for (const picture of this.spare) free(picture)
    this.spare.clear()
    this.sparePixels = 0
    this.pictures = new Map()
  }
}

export const textPictures = new TextPictures()

/** For a screen of another density, or a graphics card that has lost its memory. */
export function redrawTexts(): void {
  textPictures.forget()
  for (const { node } of stage.scene?.getComponentsInChildren(TextRenderer) ?? [])
    markChanged(node, Change.Content)
}

const pixelsOf = ({ texture }: TextPicture) => texture.source.pixelWidth * texture.source.pixelHeight

function draw(key: string, runs: readonly Letters[], look: TextLook): TextPicture {
  const readable = runs.map(run => (lacksFont(run.text, look.family) ? { ...run, text: '' } : run))
  const { canvas, place } = drawText(readable, look, gpu.density)
  const source = new ImageSource({ resource: canvas as unknown as ImageBitmap })
  source.autoGarbageCollect = false
  gpu.renderer.texture.initSource(source)
  // The canvas is reused for the next text.
  source.resource = null as never
  return { texture: new GpuTexture({ source }), place, users: 0, key }
}

function free({ texture }: TextPicture) {
  texture.destroy(true)
}
