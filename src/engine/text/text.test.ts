/*
 * Lays out labels and rich texts on nodes that stand in no scene, and checks line breaks, font
 * sizes, node sizes, colours, underlines and outlines. One helper builds a component on a fresh
 * node; another turns its runs into a string such as "one two|three", which the tables hold as the
 * expected result. No frame is played: reading the runs or the node's size must already give the
 * finished layout.
 */
import { expect, test } from 'vitest'
import {
  BitmapFont,
  Color,
  escapeRichText,
  HorizontalAlign,
  Label,
  Node,
  Overflow,
  RichText,
  type TextRenderer,
} from '@/engine'

// Without a table of widths every letter is 0.6 wide and a Chinese one 1: 6 and 10 pixels at this font size.
const look = { fontSize: 10, lineHeight: 12, minFontSize: 8 }

/**
 * The text is assigned last, over a node that has its size and a component that has its font
 * sizes; `fields` may override `look`. A width of 0 doesn't limit the text.
 */
function make<T extends TextRenderer>(
  type: new () => T,
  text: string,
  fields: object,
  width = 0,
  height = 0,
) {
  const node = new Node()
  node.setSize(width, height)
  return Object.assign(node.addComponent(type), look, fields, { text })
}

/**
 * Runs with the same y are joined into one line, in the order of the runs. An empty line has no
 * run and so vanishes here: "one\n\ntwo" gives "one|two".
 */
function linesOf(text: TextRenderer) {
  const lines = new Map<number, string>()
  for (const run of text.runs) lines.set(run.y, (lines.get(run.y) ?? '') + run.text)
  return [...lines.values()].join('|')
}

// The widths are chosen to force the break: at 48 pixels a line holds 8 letters of 6, so the 13 of
// "Ottawamandias" can't stay whole and "to Ottaw" fills the first line.
test.each([
  ['between words', 'one two three', 60, 'one two|three'],
  ['where the text says', 'one\n\ntwo', 600, 'one|two'],
  ['inside a word that fills more than a line', 'to Ottawamandias now', 48, 'to Ottaw|amandias|now'],
  ['between Chinese words, never before a mark', '建造一座，新城市', 40, '建造|一座，|新城市'],
  ['evenly', 'one two three four five', 120, 'one two three|four five'],
  ['never after an opening mark', '建造（新城', 30, '建造|（新城'],
  ['never before a dash', 'one two – three', 48, 'one|two –|three'],
  ['between scripts', '升级level3到', 45, '升级|level3|到'],
  ['never before a Japanese particle or ending', '船長！島は今日もお休み', 60, '船長！島は|今日もお休み'],
  [
    'never between a number and its counter',
    '研究は10分の1の時間で終わる',
    60,
    '研究は|10分の1の|時間で終わる',
  ],
  ['nor where a space stands between them', '研究で 1 隊増やせます', 75, '研究で 1 隊|増やせます'],
  ['never inside a name in katakana', 'ファーンのかけら', 60, 'ファーンの|かけら'],
  ['never between a single kanji and its word', '貯金箱と募集券、3回引く', 50, '貯金箱と|募集券、|3回引く'],
  ['never between a name and its title', 'これはゼンマイ元帥のかけら', 90, 'これは|ゼンマイ元帥の|かけら'],
  ['never after a Japanese prefix', 'もう一度ご確認ください', 100, 'もう一度|ご確認ください'],
  [
    'after a particle, where a phrase is longer than a line',
    'この土地もわたしたちのものよ！',
    120,
    'この土地も|わたしたちのものよ！',
  ],
  [
    'as they can, in Japanese without a mark for a whole line',
    'またあとでねまたね',
    36,
    'また|あと|でね|またね',
  ],
])('lines break %s', (_, text, width, lines) => {
  const label = make(Label, text, { overflow: Overflow.ResizeHeight }, width)
  expect(linesOf(label)).toBe(lines)
  expect(label.node.width).toBe(width)
  // The blank line that `linesOf` can't show still takes its 12 pixels: "one\n\ntwo" is 36 high.
  expect(label.node.height).toBe((lines.split('|').length + (text.includes('\n\n') ? 1 : 0)) * 12)
})

// At 120 pixels 20 letters fit, so "one two three four" (18) could stand in the first line, but
// "five" alone would be a scrap. With "five six seven" left over, the first line does get full.
test.each([
  ['one two three four five', 'one two three|four five'],
  ['one two three four five six seven', 'one two three four|five six seven'],
  ['one two three four\none two three four five', 'one two three four|one two three|four five'],
])('lines on the left are full, but leave no scrap: %j', (text, lines) => {
  // Hides the outer `look` in this test only; `make` still applies the outer one first, so the
  // font size stays 10.
  const look = { overflow: Overflow.ResizeHeight, horizontalAlign: HorizontalAlign.Left }
  expect(linesOf(make(Label, text, look, 120))).toBe(lines)
})

// "Upgrade now" is 66 pixels wide at size 10. In 60, `Fit` takes size 9 (59.4) to keep one line,
// while `Shrink` stays at 10 and breaks, as two rows have room. In 48 one line would need size 7,
// below the minimum of 8, so `Fit` breaks too, or cuts where there is just one row.
test.each([
  // text, mode, width, height, expected lines, expected font size
  ['Upgrade now', Overflow.Clamp, 48, 12, 'Upgrade', 10],
  ['Upgrade now', Overflow.Fit, 66, 12, 'Upgrade now', 10],
  ['Upgrade now', Overflow.Fit, 60, 12, 'Upgrade now', 9],
  ['Upgrade now', Overflow.Fit, 48, 24, 'Upgrade|now', 10],
  ['Upgrade now', Overflow.Fit, 48, 12, 'Upgrade n…', 8],
  ['Headquarters', Overflow.Fit, 48, 12, 'Headquart…', 8],
  ['Upgrade now', Overflow.Shrink, 60, 24, 'Upgrade|now', 10],
  ['ゼンマイ元帥のかけら', Overflow.Fit, 66, 24, 'ゼンマイ元帥の|かけら', 9],
  ['One two three four', Overflow.Shrink, 55, 24, 'One two|three four', 9],
  ['One two three four five', Overflow.Shrink, 48, 20, 'One two|three fou…', 8],
])('%s in mode %i and %i × %i', (text, overflow, width, height, lines, size) => {
  const label = make(Label, text, { overflow }, width, height)
  expect([linesOf(label), label.runSize]).toEqual([lines, size])
  // In these modes the text gives way and the node keeps the size it was given.
  expect(label.node.size).toEqual({ width, height })
})

// Three blanks before and one behind would shift the word by 6 pixels if they counted towards the
// line's width.
test('blanks around a centred line don’t move it', () => {
  const xOf = (text: string) => make(Label, text, { overflow: Overflow.Fit }, 100, 12).runs[0]!.x
  expect(xOf('   boss ')).toBe(xOf('boss'))
})

test('a detached node has its new size as soon as it is read', () => {
  const label = make(Label, 'abc', {})
  expect(label.node.size).toEqual({ width: 18, height: 12 })
  label.text = 'abcdef\nx'
  expect(label.node.size).toEqual({ width: 36, height: 24 })
  // Three letters (18) fit into 20, so "abcdef" breaks in two and "x" makes the third line.
  Object.assign(label, { maxWidth: 20 })
  expect(label.node.size).toEqual({ width: 18, height: 36 })
  label.text = ''
  expect(label.node.size).toEqual({ width: 0, height: 0 })

  const wrapped = make(Label, 'one two', { overflow: Overflow.ResizeHeight }, 100)
  expect(wrapped.node.height).toBe(12)
  // Setting the node's width alone must lay the text out again: "one two" needs 42 pixels, so at
  // 20 it takes two lines.
  wrapped.node.width = 20
  expect(wrapped.node.height).toBe(24)
})

test('a caption that others stand beside is as wide as its text, up to a limit', () => {
  const caption = make(Label, 'Go', { overflow: Overflow.Hug, maxWidth: 60 }, 0, 12)
  expect(caption.node.size).toEqual({ width: 12, height: 12 })
  caption.text = 'Upgrade now'
  // At size 9 the 11 letters are 59.4 wide; the width is rounded because it is no whole number.
  expect([caption.runSize, Math.round(caption.node.width)]).toEqual([9, 59])
  caption.text = 'Headquarters of all'
  expect(linesOf(caption)).toBe('Headquarter…')
})

test('lines stand side by side as they are aligned', () => {
  const label = make(Label, 'abcd\nab', { horizontalAlign: HorizontalAlign.Right })
  expect(label.runs.map(run => run.x)).toEqual([0, 12])
  // Here y grows upwards, so the first line has the larger one.
  expect(label.runs[0]!.y - label.runs[1]!.y).toBe(12)
})

// Four letters fit into 24 pixels, so the line breaks within the underlined "c d". The blank at
// the break is dropped, and "de", 12 wide, is centred and begins at 6.
test('rich text colours and underlines, also across lines', () => {
  const red = Color.fromHex('ff0000')
  const rich = make(RichText, 'a <color=#ff0000>b<u>c d</u></c>e', { maxWidth: 24 })
  expect(rich.runs.map(({ text, color, underline, x }) => ({ text, color, underline, x }))).toEqual([
    { text: 'a ', color: undefined, underline: false, x: 0 },
    { text: 'b', color: red, underline: false, x: 12 },
    { text: 'c', color: red, underline: true, x: 18 },
    { text: 'd', color: red, underline: true, x: 6 },
    { text: 'e', color: undefined, underline: false, x: 12 },
  ])
})

// An unclosed colour lasts to the end, and a closing tag without an opening one takes nothing away
// but itself. In the last row "&lt;" must come back as those four characters, which works only
// because `escapeRichText` replaces "&" first.
test.each([
  ['<color=#ff0000>open', 'open'],
  ['closed</color> before', 'closed before'],
  ['I <3 you <b>so</b>', 'I <3 you <b>so</b>'],
  ['cut <color=#ff00', 'cut <color=#ff00'],
  ['one<br/>two\nthree', 'one|two|three'],
  [escapeRichText('<u>&lt;</u> & <color=#000000>'), '<u>&lt;</u> & <color=#000000>'],
])('no text gets lost in %s', (markup, shown) => {
  expect(linesOf(make(RichText, markup, {}))).toBe(shown)
})

test('a bitmap font draws only what it has letters for', () => {
  const font = new BitmapFont('digits', 20, 20)
  // Only width and font are checked, so the glyphs need no frame. An advance of 30 comes to 15 at
  // font size 10, which makes "12" 30 wide.
  for (const letter of '12') font.glyphs.set(letter, { frame: null!, offset: { x: 0, y: 0 }, advance: 30 })
  const label = make(Label, '12', { font })
  expect([label.node.width, label.runFont]).toEqual([30, font])
  // One letter without a glyph takes the whole text out of the bitmap font, the "1" too: two
  // letters of 6 pixels.
  label.text = '1a'
  expect([label.node.width, label.runFont]).toEqual([12, null])
})

// The colours go from light to dark. At size 19 the middle ones get a thinner outline than at 24,
// while white keeps 0.2.
test('light and bright letters have an outline, dark ones need none', () => {
  const label = make(Label, '12', { fontSize: 24 })
  const outlines = () =>
    ['ffffff', 'ffb400', 'd041ff', 'ff6a00', 'b5520f', '5a3a6a'].map(hex =>
      label.outlineFor(Color.fromHex(hex)),
    )
  expect(outlines()).toEqual([0.2, 0.2, 0.1, 0.1, 0, 0])
  label.fontSize = 19
  expect(outlines()).toEqual([0.2, 0.1, 0.05, 0.05, 0, 0])
  // An outline set by hand replaces the computed one for dark colours as well.
  label.outline = 0.1
  expect(outlines()).toEqual([0.1, 0.1, 0.1, 0.1, 0.1, 0.1])
})
