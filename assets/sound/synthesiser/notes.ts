/**
 * Turns the text of a part into notes timed in steps, with pitches in hertz. readNotes takes the
 * position of each word as its time, and readNote and frequencyOf read the word itself, throwing
 * on one that is no note. "C5 - - ." gives one note of 3 steps and a length of 4, since rests
 * count too.
 */
export interface Note {
  /** In steps from the beginning. */
  start: number
  steps: number
  /** In hertz. */
  frequency: number
  loudness: number
}

const SEMITONES: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 }
const UNPITCHED = 'C4'

/** Reads the notes of a part; `length` counts its steps. */
export function readNotes(text: string): { notes: Note[]; length: number } {
  const notes: Note[] = []
  const words = text.split(/[\s|]+/).filter(word => word !== '')
  let sounding: Note[] = []
  words.forEach((word, start) => {
    // These are the same objects that already stand in notes, so a whole chord grows there. After
    // a rest there is nothing to hold.
    if (word === '-') for (const note of sounding) note.steps++
    else sounding = word === '.' ? [] : word.split('+').map(name => readNote(name, start))
    if (word !== '-') notes.push(...sounding)
  })
  return { notes, length: words.length }
}

function readNote(word: string, start: number): Note {
  const loudness = word.endsWith('!') ? 1.4 : word.endsWith('?') ? 0.55 : 1
  const name = word.replace(/[!?]$/, '')
  return { start, steps: 1, frequency: frequencyOf(name === 'x' ? UNPITCHED : name), loudness }
}

export function frequencyOf(name: string): number {
  const [, letter, accidental, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? []
  if (!letter) throw new Error(`"${name}" is no note`)
  const raised = accidental === '#' ? 1 : accidental === 'b' ? -1 : 0
  // Counted from A4: C5 is 0 + 12 - 9 = 3 semitones up, about 523 Hz.
  return 440 * 2 ** ((SEMITONES[letter]! + raised + 12 * (Number(octave) - 4) - 9) / 12)
}
