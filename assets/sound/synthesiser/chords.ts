const NAMES = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B']
const FLATS: Record<string, string> = { Db: 'C#', Eb: 'D#', Gb: 'F#', Ab: 'G#', Bb: 'A#' }

/**
 * Plays a figure over chords, one chord a round: `accompany('C Am F G7', '1 . 5 . 1 . 5 .', 'C2')`. The digits are
 * steps of the chord from its lowest note: 1, 3, 5, 7 and 8; "c" is the whole chord. The root lies at or above the
 * lowest note given; "G/B" puts another note below it for "1".
 */
export function accompany(chords: string, figure: string, lowest: string): string {
  return chords
    .split(/[\s|]+/)
    .filter(chord => chord !== '')
    .map(chord => {
      const steps = stepsOf(chord, lowest)
      return figure.replace(/[1-8c]/g, digit => steps[digit] ?? '.')
    })
    .join(' ')
}

function stepsOf(chord: string, lowest: string): Record<string, string> {
  const [, root, minor, seventh, bass] = /^([A-G][#b]?)(m?)(7?)(?:\/([A-G][#b]?))?$/.exec(chord) ?? []
  if (!root) throw new Error(`"${chord}" is no chord`)
  const first = above(root, lowest)
  const third = first + (minor ? 3 : 4)
  const notes = [first, third, first + 7, ...(seventh ? [first + 10] : [])]
  return {
    1: nameOf(bass ? above(bass, lowest) : first),
    3: nameOf(third),
    5: nameOf(first + 7),
    7: nameOf(first + 10),
    8: nameOf(first + 12),
    c: notes.map(nameOf).join('+'),
  }
}

/** Semitones from C0 up to the nearest such note that is not below the lowest. */
function above(name: string, lowest: string): number {
  const floor = NAMES.indexOf(lowest.slice(0, -1)) + 12 * Number(lowest.at(-1))
  const tone = NAMES.indexOf(FLATS[name] ?? name)
  return floor + ((((tone - floor) % 12) + 12) % 12)
}

const nameOf = (tone: number) => `${NAMES[tone % 12]}${Math.floor(tone / 12)}`
