/*
 * Draws the gallery's pictures with canvas commands, each when it is first asked for. Every
 * exported picture goes through `once`, which keeps the finished frame under a name, so later
 * calls hand out the same object. The painters work in design pixels and lay shapes over each
 * other from back to front; the helpers at the end supply circles, rings and stars. Pictures with
 * a `slice` are meant to be stretched and keep their corners outside the middle part.
 */
import type { SpriteFrame } from '@/engine'
import { drawn, INK, plate, shade, solid } from './paint'

/** Tops, faces and lips of painted tin. */
const PAINTS = {
  green: ['#8fe05a', '#4db53a', '#2c7d35'],
  blue: ['#6fb2f7', '#2f7fe6', '#23509f'],
  yellow: ['#ffd65c', '#ffb01f', '#b8691b'],
  red: ['#ff8a66', '#ee4b36', '#a12c33'],
  cream: ['#fffaf0', '#ffeecb', '#d9b98a'],
} as const
/**
 * Follows the keys of `PAINTS`, so a new colour there is at once accepted by `button` and `bar`.
 */
export type Paint = keyof typeof PAINTS

/**
 * Frames are shared by all callers: changing one changes it wherever it is shown.
 */
const cache = new Map<string, SpriteFrame>()

/**
 * The name must hold everything that shapes the picture, as `button ${paint}` does. Two pictures
 * under one name would both show whichever was drawn first.
 */
function once(name: string, make: () => SpriteFrame): SpriteFrame {
  let frame = cache.get(name)
  if (!frame) {
    frame = make()
    frame.name = name
    cache.set(name, frame)
  }
  return frame
}

/** A key of enamelled tin on a dark lip. */
export const button = (paint: Paint) =>
  once(`button ${paint}`, () =>
    drawn(
      72,
      72,
      canvas => {
        const [top, face, lip] = PAINTS[paint]
        plate(canvas, [0, 0, 72, 72], 22, INK)
        plate(canvas, [4, 4, 64, 64], 19, lip)
        // Eight pixels shorter than the plate below it, which leaves the lip showing at the
        // bottom, from 60 to 68.
        plate(canvas, [4, 4, 64, 56], 19, shade(canvas, 4, 60, [top, face]))
        plate(canvas, [8, 7, 56, 20], 14, 'rgb(255 255 255 / .3)')
      },
      { slice: [26, 28, 26, 30] },
    ),
  )

/** The key that leads back. */
export const sign = () =>
  once('sign', () =>
    drawn(64, 66, canvas => {
      const [top, face, lip] = PAINTS.blue
      plate(canvas, [0, 0, 64, 66], 22, INK)
      plate(canvas, [4, 4, 56, 58], 18, lip)
      plate(canvas, [4, 4, 56, 50], 18, shade(canvas, 4, 54, [top, face]))
      // The same arrow twice, ink first: 15 wide under 8 leaves an edge of 3.5 on either side.
      for (const [color, width] of [
        [INK, 15],
        ['white', 8],
      ] as const) {
        canvas.strokeStyle = color
        canvas.lineWidth = width
        // Starts at the upper end, runs to the tip at 24, 29 and back out to 37, 41, so it points
        // left.
        canvas.stroke(new Path2D('M37 17 l-13 12 l13 12'))
      }
    }),
  )

/** Cream paper with an ink edge. */
export const paper = () =>
  once('paper', () =>
    drawn(
      72,
      72,
      canvas => {
        plate(canvas, [0, 0, 72, 72], 25, INK)
        plate(canvas, [3, 3, 66, 66], 22, '#fff2d6')
      },
      { slice: [28, 28, 28, 28] },
    ),
  )

/** A shallow dip for things and texts to stand in. */
export const dip = () =>
  once('dip', () =>
    drawn(
      48,
      48,
      canvas => {
        plate(canvas, [0, 0, 48, 48], 16, '#d9b98a')
        // Set in by 2 at the sides and 3 at the top but only 2 at the bottom, so the darker edge
        // is widest above and the plate looks sunken.
        plate(canvas, [2, 3, 44, 43], 14, '#f6dfb4')
      },
      { slice: [18, 18, 18, 18] },
    ),
  )

export const groove = () =>
  once('groove', () =>
    drawn(
      30,
      30,
      canvas => {
        // The radius is half the size, so this is a full circle; the slices of 14 leave 2 pixels
        // in the middle to stretch into a long groove.
        plate(canvas, [0, 0, 30, 30], 15, INK)
        plate(canvas, [3, 3, 24, 24], 12, '#2b1d52')
      },
      { slice: [14, 14, 14, 14] },
    ),
  )

export const bar = (paint: Paint) =>
  once(`bar ${paint}`, () =>
    drawn(
      24,
      24,
      canvas => {
        const [top, face] = PAINTS[paint]
        // Also a circle, with 2 pixels between its slices of 11. The lip colour isn't used here.
        plate(canvas, [0, 0, 24, 24], 12, shade(canvas, 0, 24, [top, face]))
        plate(canvas, [5, 4, 14, 5], 2.5, 'rgb(255 255 255 / .45)')
      },
      { slice: [11, 11, 11, 11] },
    ),
  )

/** The red plate that carries a title. */
export const title = () =>
  once('title', () =>
    drawn(
      96,
      76,
      canvas => {
        plate(canvas, [0, 0, 96, 76], 28, INK)
        // The gold shows as a rim 6 wide, between the ink that ends at 3 and the red that begins
        // at 9.
        plate(canvas, [3, 3, 90, 70], 25, shade(canvas, 3, 73, ['#ffe08a', '#e29a2c']))
        plate(canvas, [9, 9, 78, 58], 20, shade(canvas, 9, 67, ['#ff7a58', '#e8452f']))
        plate(canvas, [16, 13, 64, 14], 7, 'rgb(255 255 255 / .24)')
      },
      { slice: [38, 34, 38, 34] },
    ),
  )

/** Repeats in both directions. */
export const starryGround = () =>
  once('ground', () =>
    drawn(124, 124, canvas => {
      canvas.fillStyle = '#3a7fdb'
      canvas.fillRect(0, 0, 124, 124)
      canvas.fillStyle = 'rgb(255 255 255 / .07)'
      // The stars sit at a quarter and three quarters of the tile, 62 apart. The next tile's first
      // star, at 155, is again 62 further on, so the pattern runs on evenly, and no star touches
      // an edge where it would be cut.
      canvas.fill(starShape(31, 31, 20))
      canvas.fill(starShape(93, 93, 20))
    }),
  )

export const coin = () =>
  once('coin', () =>
    drawn(80, 80, canvas => {
      // The dark disc lies 4 lower than the bright one drawn over it, and what remains visible
      // below is the coin's thickness.
      solid(canvas, circle(40, 42, 33), '#c77a1d')
      canvas.fillStyle = shade(canvas, 6, 70, ['#ffe07a', '#ffb52b'])
      canvas.fill(circle(40, 38, 33))
      canvas.fillStyle = '#f09a20'
      canvas.fill(circle(40, 38, 24))
      canvas.fillStyle = '#ffd65c'
      canvas.fill(starShape(40, 38, 19))
      canvas.fillStyle = 'rgb(255 253 240 / .8)'
      canvas.fill(circle(25, 19, 5))
    }),
  )

export const star = () =>
  once('star', () =>
    drawn(80, 80, canvas => {
      // The outline reaches 4 beyond the shape, which still fits the 80 pixels.
      solid(canvas, starShape(40, 42, 33), shade(canvas, 8, 74, ['#ffe07a', '#ffab1f']))
    }),
  )

/** The brass key that winds everything up. */
export const key = () =>
  once('key', () =>
    drawn(96, 96, canvas => {
      const brass = shade(canvas, 8, 90, ['#ffe08a', '#e8a02e', '#b8691b'])
      const shape = new Path2D()
      // The two rings just touch at x = 48, in the middle of the stem.
      shape.addPath(ring(28, 34, 20, 9))
      shape.addPath(ring(68, 34, 20, 9))
      const stem = new Path2D()
      stem.roundRect(41, 36, 14, 50, 5)
      // Drawn before the rings, so that they lie over its upper end.
      solid(canvas, stem, brass)
      canvas.strokeStyle = INK
      canvas.lineWidth = 8
      // Done by hand and not with `solid`, whose plain fill would close the holes of the rings.
      // The fill below covers the inner half of this line and leaves 4 pixels of ink on both
      // edges.
      canvas.stroke(shape)
      canvas.fillStyle = brass
      // By the even-odd rule the inner circle counts as outside. Both circles run the same way
      // round, so the default rule would fill it.
      canvas.fill(shape, 'evenodd')
    }),
  )

/** What lies below things that fly. */
export const shadow = () =>
  once('shadow', () =>
    drawn(80, 24, canvas => {
      canvas.fillStyle = '#16235e'
      canvas.ellipse(40, 12, 36, 9, 0, 0, 2 * Math.PI)
      canvas.fill()
    }),
  )

/** A toy tank in three pieces, which face right. */
export const tank = {
  hull: () =>
    once('tank hull', () =>
      drawn(150, 70, canvas => {
        const tracks = new Path2D()
        tracks.roundRect(8, 32, 134, 32, 16)
        solid(canvas, tracks, '#5b4a78')
        // Five wheels, at 26, 50, 74, 98 and 122.
        for (let x = 26; x < 130; x += 24) {
          canvas.fillStyle = '#fff0c9'
          canvas.fill(circle(x, 48, 8))
          canvas.fillStyle = '#ffce52'
          canvas.fill(circle(x, 48, 3.5))
        }
        // The front, on the right, slopes by 16 and the back by 10. The lower edge at 32 meets the
        // top of the tracks, which were drawn first.
        const hull = new Path2D('M20 12 h100 l16 20 h-126 z')
        solid(canvas, hull, shade(canvas, 10, 34, ['#5cc8ac', '#24baa9']))
      }),
    ),
  turret: () =>
    once('tank turret', () =>
      drawn(80, 54, canvas => {
        const dome = new Path2D('M8 48 v-14 a32 28 0 0 1 64 0 v14 z')
        solid(canvas, dome, shade(canvas, 8, 48, ['#fff0c9', '#f0cf94']))
        canvas.fillStyle = 'rgb(255 255 255 / .8)'
        canvas.fill(circle(26, 20, 5))
      }),
    ),
  barrel: () =>
    once('tank barrel', () =>
      drawn(76, 26, canvas => {
        const tube = new Path2D()
        tube.roundRect(5, 7, 60, 12, 5)
        // The muzzle overlaps the tube from 52 to 65. `solid` outlines the whole path before
        // filling it, so the ink between the two is covered and they look like one piece.
        tube.roundRect(52, 4, 19, 18, 5)
        solid(canvas, tube, shade(canvas, 4, 22, ['#ffe08a', '#d98f2a']))
      }),
    ),
}

/** Few, clear pixels. */
export const face = ({ pixelated }: { pixelated: boolean }) =>
  once(`face ${pixelated}`, () => {
    // One character is one pixel; a dot has no entry in `colors` and stays transparent.
    const rows = [
      '..3333..',
      '.322223.',
      '32122123',
      '32222223',
      '32122123',
      '32211223',
      '.322223.',
      '..3333..',
    ]
    const colors: Record<string, string> = { 1: INK, 2: '#ffce52', 3: '#b8691b' }
    const frame = drawn(
      8,
      8,
      canvas =>
        rows.forEach((row, y) => {
          for (let x = 0; x < 8; x++) {
            canvas.fillStyle = colors[row[x]!] ?? 'transparent'
            canvas.fillRect(x, y, 1, 1)
          }
        }),
      { fine: 1 },
    )
    // Belongs to the texture, which is why the two kinds need names and frames of their own.
    frame.texture!.pixelated = pixelated
    return frame
  })

/** A letter for a font of pictures. */
export const figure = (letter: string) =>
  once(`figure ${letter}`, () =>
    drawn(36, 46, canvas => {
      // The font must be loaded before a letter is first asked for, since a canvas draws with what
      // is at hand and `once` keeps the result.
      canvas.font = '900 42px title'
      canvas.textAlign = 'center'
      canvas.lineWidth = 8
      canvas.strokeStyle = INK
      // Outlined first, because the line is centred on the letter's edge and its inner half would
      // otherwise eat into the fill.
      canvas.strokeText(letter, 18, 37)
      canvas.fillStyle = shade(canvas, 8, 38, ['#fff6d8', '#ffb52b'])
      canvas.fillText(letter, 18, 37)
    }),
  )

function circle(x: number, y: number, radius: number) {
  const path = new Path2D()
  path.arc(x, y, radius, 0, 2 * Math.PI)
  return path
}

function ring(x: number, y: number, outer: number, inner: number) {
  const path = circle(x, y, outer)
  // Lifts the pen; without it a line would join the outer circle to the inner one and show when
  // stroked.
  path.moveTo(x + inner, y)
  path.arc(x, y, inner, 0, 2 * Math.PI)
  return path
}

function starShape(x: number, y: number, radius: number) {
  const path = new Path2D()
  for (let point = 0; point < 10; point++) {
    // A quarter turn back puts the first point straight up.
    const turn = (point / 10) * 2 * Math.PI - Math.PI / 2
    // Even points are tips and odd ones notches: with a radius of 20 the notches lie 10.4 from the
    // middle.
    const reach = point % 2 === 0 ? radius : radius * 0.52
    path.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach)
  }
  path.closePath()
  return path
}
