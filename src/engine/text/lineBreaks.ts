/** Width of a text in shares of the font size. */
export type Measure = (text: string) => number

/** A stretch of the text, from letter `start` up to before `end`. */
export interface Stretch {
  start: number
  end: number
}

/** What stays together on one line. */
export interface Word extends Stretch {
  width: number
  /** The width together with the spaces that follow. */
  advance: number
  /** Where it may break after all, if it is longer than a line. */
  parts?: Word[]
  /** A compound, or a name with its title: the letters rather shrink a little than that it breaks. */
  isName?: boolean
}

// Chinese and Japanese write no spaces: a dictionary knows their words. No line begins with a closing mark or a
// small kana, nor ends with an opening mark. A dash between spaces stays on the line of the word before it.
const WIDE = '\\u2e80-\\u9fff\\uf900-\\ufaff\\uff00-\\uffef\\u{20000}-\\u{3ffff}'
const OPENING = '“‘（「『《【〈［'
const CLOSING = '”’，。！？：；、）」』》】〉］…％ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々・〜～,.!?:;)%'
const WORD = new RegExp(
  `[${OPENING}]*(?:[${WIDE}]|[^${WIDE} \\t]+)?[${CLOSING}]*[ \\t]*(?:[–—][ \\t]+)?`,
  'gu',
)

const UNSPACED = new RegExp(`[${WIDE}]{2}`, 'u')

let dictionary: Intl.Segmenter | undefined

/** The pieces between which a line may end. */
function piecesOf(paragraph: string): { word: string; index: number }[] {
  const pieces = Array.from(paragraph.matchAll(WORD), ({ 0: word, index }) => ({ word, index }))
  if (!UNSPACED.test(paragraph)) return pieces.filter(({ word }) => word !== '')
  dictionary ??= new Intl.Segmenter(undefined, { granularity: 'word' })
  const starts = new Set(Array.from(dictionary.segment(paragraph), ({ index }) => index))
  const whole: typeof pieces = []
  for (const piece of pieces) {
    const last = whole.at(-1)
    // An opening mark belongs to the word behind it, so the piece's own start may lie before that word.
    if (!last || starts.has(piece.index)) whole.push(piece)
    else last.word += piece.word
  }
  return whole.filter(({ word }) => word !== '')
}

const KANA = /[ぁ-ゖァ-ヺ]/
/** A short text may be a name without kana; in Chinese ones the same joints do no harm. */
const NAME = /^(?=.*\p{Script=Han}).{1,8}$/u
/** Compounds, titles with the name before them, and levels with their number. */
const NAMES = [
  /\p{Script=Han}{2}\|\p{Script=Han}{2}[^|]*$/u,
  /[ァ-ヺー]\|[\p{Script=Han}\d][^|]*$/u,
  /\p{Script=Han}\|[ァ-ヺ][^|]*$/u,
]
/** What a Japanese reader expects on one line, the strongest first. A bar stands for each seam between the last words. */
const JOINTS = [
  [
    // っ and the sound that it doubles, names in katakana, お and ご with the word that they honour …
    /[っッ]\|[^|]+$/,
    /[ァ-ヺー]\|[ァ-ヺー][^|]*$/,
    /(?:^|\|)[おご]\|\p{Script=Han}[^|]*$/u,
    // … a single kanji with what it begins or ends, unless it counts something …
    /(?<!\d ?)(?:^|\|)\p{Script=Han}\|[\p{Script=Han}ァ-ヺ][^|]*$/u,
    /(?<!\d ?\|)[\p{Script=Han}ァ-ヺー]\|\p{Script=Han}(?![^|\p{P}\s])[^|]*$/u,
    /[^\p{P}\s]\|(?:[目間分]|済み|以[上下内外])(?![^|\p{P}\s])[^|]*$/u,
    // … two verbs that make one …
    /(?:^|\|)\p{Script=Han}[えきぎけげしせちてねびべみめりれ]\|\p{Script=Han}[^|]*$/u,
    // … what is quoted with its particle …
    /[」』]\|[ぁ-ゖ][^|]*$/,
    // … a number or range and its counter …
    /[\d〜～] ?\|[^|\p{P}\s][^|]*$/u,
    /(?:^|\|)もう\|[一\d][^|]*$/,
    /\d\|?分\|?の\|\d[^|]*$/,
  ],
  // … then the short pieces into which the dictionary cuts verbs, but not what follows a particle …
  [/(?<!(?:^|\|)[はがをにの])(?<![\p{P}\s])\|[ぁ-ゖ]{1,2}(?![^|\p{P}\s])[^|]*$/u],
  NAMES,
  // … then all particles and endings with their word.
  [/[^\p{P}\s]\|[ぁ-ゖ][^|]*$/u],
]

/** Joins the words where one of `joints` fits. */
function join(words: readonly Word[], joints: readonly RegExp[], letters: string, offset: number): Word[] {
  const textOf = ({ start, end }: Word) => letters.slice(start - offset, end - offset)
  const groups: Word[][] = []
  for (const [i, word] of words.entries()) {
    const seams = words
      .slice(Math.max(0, i - 3), i + 1)
      .map(textOf)
      .join('|')
    if (i > 0 && joints.some(joint => joint.test(seams))) groups.at(-1)!.push(word)
    else groups.push([word])
  }
  return groups.map(parts => {
    const last = parts.at(-1)!
    if (parts.length === 1) return last
    const advance = parts.reduce((sum, part) => sum + part.advance, 0)
    return {
      start: parts[0]!.start,
      end: last.end,
      width: advance - last.advance + last.width,
      advance,
      parts,
      isName: joints === NAMES,
    }
  })
}

/** The width of the widest name. */
export const widestName = (words: readonly Word[]): number =>
  words.reduce(
    (widest, { isName, width, parts = [] }) => Math.max(widest, isName ? width : widestName(parts)),
    0,
  )

/** Takes joined words apart that are wider than `limit`. */
export function loosen(paragraphs: readonly Word[][], limit: number): Word[][] {
  const apart = (word: Word): Word[] =>
    word.parts && word.width > limit ? word.parts.flatMap(apart) : [word]
  return paragraphs.map(words => (words.some(({ width }) => width > limit) ? words.flatMap(apart) : words))
}

/** The text's words, one list for each paragraph. */
export function wordsOf(text: string, measure: Measure): Word[][] {
  let start = 0
  return text.split('\n').map(paragraph => {
    const words = piecesOf(paragraph).map(({ word, index }): Word => {
      const from = start + index
      const bare = word.trimEnd()
      const width = measure(bare)
      return {
        start: from,
        end: from + word.length,
        width,
        advance: bare.length === word.length ? width : measure(word),
      }
    })
    const joined =
      KANA.test(paragraph) || NAME.test(paragraph)
        ? JOINTS.reduce((words, joints) => join(words, joints, paragraph, start), words)
        : words
    start += paragraph.length + 1
    return joined
  })
}

/** Tolerates rounding errors in the summed widths. */
const ROUNDING = 0.01

/** Puts the words into lines no wider than `limit`; a word wider than that stands alone and sticks out. */
export const flow = (paragraphs: readonly Word[][], limit: number): Stretch[] =>
  fill(paragraphs, limit).flat()

/** The lines of each paragraph. */
function fill(paragraphs: readonly Word[][], limit: number): Stretch[][] {
  let start = 0
  return paragraphs.map(words => {
    let line: Stretch = { start, end: start }
    const lines = [line]
    let used = 0
    for (const word of words) {
      if (used > 0 && used + word.width > limit + ROUNDING) {
        line = { start: word.start, end: word.start }
        lines.push(line)
        used = 0
      }
      used += word.advance
      line.end = word.end
    }
    start = line.end + 1
    return lines
  })
}

/** Longer texts are read as paragraphs, whose lines are full. */
const MOST_EVEN = 4
/** A last line shorter than this share of the room is a scrap, where the room is as narrow as a bubble's. */
const SCRAP = { share: 0.4, narrow: 16 }

/** As many lines as `flow` makes, but in a narrow place no scrap of a line below full ones. `isEven` shares short texts out in any case. */
export function flowEvenly(paragraphs: readonly Word[][], limit: number, isEven: boolean): Stretch[] {
  const filled = fill(paragraphs, limit)
  const isShort = filled.flat().length <= MOST_EVEN
  return filled.flatMap((lines, i) => {
    const words = paragraphs[i]!
    const { start } = lines.at(-1)!
    const rest = words.reduce((sum, word) => (word.start < start ? sum : sum + word.advance), 0)
    const isShared =
      lines.length > 1 && ((isEven && isShort) || (limit < SCRAP.narrow && rest < SCRAP.share * limit))
    return isShared ? shareOut(words, lines.length, limit) : lines
  })
}

/** Shares the words out over `count` lines, with the smallest sum of the squares of their widths. */
function shareOut(words: readonly Word[], count: number, limit: number): Stretch[] {
  const none = { sum: Infinity, lines: [] as Stretch[] }
  // What the words from each one on take at best, in as many lines as the loop has counted.
  let rest = [...words.map(() => none), { sum: 0, lines: [] }]
  for (let line = 0; line < count; line++)
    rest = rest.map((_, first) => {
      let best = none
      for (let end = first, used = 0; end < words.length; end++) {
        const { width, advance } = words[end]!
        if (used > 0 && used + width > limit + ROUNDING) break
        const after = rest[end + 1]!
        const sum = (used + width) ** 2 + after.sum
        if (sum < best.sum)
          best = { sum, lines: [{ start: words[first]!.start, end: words[end]!.end }, ...after.lines] }
        used += advance
      }
      return best
    })
  return rest[0]!.lines
}

/** Takes words apart that are wider than `limit`: addresses, or names without a space. */
export function breakLongWords(
  paragraphs: readonly Word[][],
  limit: number,
  text: string,
  measure: Measure,
): Word[][] {
  const apart = (word: Word): Word[] => {
    if (word.width <= limit) return [word]
    let start = word.start
    return lettersOf(text.slice(word.start, word.end)).map(letter => {
      const advance = measure(letter)
      // Spaces may stick out, so that no line begins with one.
      return { start, end: (start += letter.length), width: letter.trim() ? advance : 0, advance }
    })
  }
  return paragraphs.map(words => (words.some(word => word.width > limit) ? words.flatMap(apart) : words))
}

/** The end of the part of a stretch that fits into `limit`. */
export function fittingEnd({ start, end }: Stretch, limit: number, text: string, measure: Measure): number {
  let at = start
  let used = 0
  for (const letter of lettersOf(text.slice(start, end))) {
    used += measure(letter)
    if (used > limit) break
    at += letter.length
  }
  return at
}

/** Latin, Cyrillic, kana and Chinese letters that nothing joins. */
const PLAIN =
  /^[ -~\u00a1-\u02ff\u0400-\u0482\u048a-\u052f\u2010-\u2027\u3000-\u3029\u3041-\u3096\u30a0-\u30ff\u4e00-\u9fff\uff01-\uff60]*$/
let segmenter: Intl.Segmenter | undefined

/** Letters as a reader sees them: accents and joined emoji stay whole. */
function lettersOf(text: string): string[] {
  // The browser takes long to make a segmenter, and the first panel would wait for it.
  if (PLAIN.test(text)) return text.split('')
  segmenter ??= new Intl.Segmenter()
  return Array.from(segmenter.segment(text), ({ segment }) => segment)
}
