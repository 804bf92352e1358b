/*
 * Shows a text either as one picture of lettering or, with a bitmap font, as one quad for each
 * glyph. Lettering is taken from textPictures and noted in held, so that the next paint or the
 * clearing can give it back. Each take is thus paired with one return, and a new picture is taken
 * before the old one goes.
 */
import type { Color } from '../../geometry/Color'
import { type TextRenderer as Text, TextRenderer } from '../../text/TextRenderer'
import { Quad } from '../drawing/Picture'
import type { NodeView } from '../mirror/NodeView'
import { type TextPicture, textPictures } from '../text/TextPictures'
import { gpuTexture } from '../textures'
import { painter } from './Painter'
import { sharedUv } from './spriteShapes'

/** Pictures that views hold on to. */
const held = new WeakMap<NodeView, TextPicture>()

export default painter(
  TextRenderer,
  (text, view) => {
    const before = held.get(view)
    // Only showLettering notes a picture again, so empty texts and bitmap fonts leave no entry
    // behind.
    held.delete(view)
    if (text.runs.length === 0) view.showNothing()
    else if (text.runFont) showGlyphs(text, view)
    else showLettering(text, view, before !== undefined)
    // The old picture is released last, so that an unchanged text keeps it.
    if (before) textPictures.giveBack(before)
  },
  view => {
    const before = held.get(view)
    held.delete(view)
    if (before) textPictures.giveBack(before)
    view.showNothing()
  },
)

function showLettering(text: Text, view: NodeView, again: boolean) {
  const { runs, runSize: size } = text
  // The caller has ruled out an empty list. Runs are placed relative to the first one, so moving
  // the whole text within its box asks for the same picture; the first run's position is added
  // back to the quad.
  const first = runs[0]!
  const look = {
    family: text.fontFamily,
    size,
    outlineColor: css(text.outlineColor),
    shadow: text.shadow * size,
  }
  const picture = textPictures.take(
    runs.map(run => {
      const color = run.color ?? view.color
      return {
        text: run.text,
        x: run.x - first.x,
        y: run.y - first.y,
        width: run.width,
        color: css(color),
        underline: run.underline ?? false,
        outline: text.outlineFor(color) * size,
      }
    }),
    look,
  )
  held.set(view, picture)
  // A held picture means that the view's first picture is the quad of the last lettering, which
  // can be used again.
  const quad = again ? (view.pictures[0] as Quad) : new Quad(view, picture.texture)
  const { place } = picture
  quad.texture = picture.texture
  quad.round = true
  quad.left = view.box.x + first.x + place.x
  quad.bottom = view.box.y + first.y + place.y
  quad.right = quad.left + place.width
  quad.top = quad.bottom + place.height
  view.show([quad])
}

/** Letters of a bitmap font keep their own colours, under the node's tint. */
function showGlyphs(text: Text, view: NodeView) {
  const font = text.runFont!
  // A font of size 20 shown at 30 gives 1.5, so an advance of 12 moves the pen by 18.
  const scale = text.runSize / font.size
  const quads: Quad[] = []
  for (const run of text.runs) {
    let pen = view.box.x + run.x
    const line = view.box.y + run.y
    for (const letter of run.text) {
      const glyph = font.glyphs.get(letter)
      // A letter that the font lacks takes up no room.
      if (!glyph) continue
      const { frame, offset, advance } = glyph
      const texture = frame.texture && gpuTexture(frame.texture, view)
      if (texture) {
        const quad = new Quad(view, texture)
        quad.left = pen + offset.x * scale
        quad.bottom = line + offset.y * scale
        quad.right = quad.left + frame.rect.width * scale
        quad.top = quad.bottom + frame.rect.height * scale
        quad.uv = sharedUv(frame)
        quad.setTint(run.color ?? view.color)
        quads.push(quad)
      }
      // Moves on even when the texture isn't there, so the other letters keep their places.
      pen += advance * scale
    }
  }
  view.show(quads)
}

/**
 * CSS wants alpha as a fraction: 51 becomes 0.2.
 */
const css = ({ r, g, b, a }: Color) => `rgb(${r} ${g} ${b} / ${a / 255})`
