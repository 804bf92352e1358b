import { Label, Node, Overflow } from '@/engine'

/** Height and lines that the text will take, guessed from its letters. */
export function getStringResizeByLength(
  text: string,
  fontSize: number,
  lineHeight: number,
  width: number,
): [height: number, lines: number] {
  // Counted in tenths, since 0.6 has no exact binary representation.
  let tenths = 0
  for (let i = 0; i < text.length; i++) tenths += text.charCodeAt(i) > 255 ? 10 : 6
  const lines = Math.ceil(tenths / (10 * Math.ceil(width / fontSize)))
  return [lines * lineHeight, lines]
}

/** Height and lines of the text as a label of this width breaks it, in the lettering of sentences. */
export function getStringResizeHeightSyn(
  text: string,
  fontSize: number,
  lineHeight: number,
  width: number,
): [height: number, lines: number] {
  const node = new Node()
  node.width = width
  const label = new Label()
  Object.assign(label, { fontFamily: 'body', fontSize, lineHeight, overflow: Overflow.ResizeHeight, text })
  node.addComponent(label)
  const { height } = node
  node.destroy()
  return [height, height / lineHeight]
}
