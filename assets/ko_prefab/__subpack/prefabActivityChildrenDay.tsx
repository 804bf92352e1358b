/*
 * Builds a page with a three by three puzzle on a tray and a foot for making pieces and swapping.
 * The pictures, number chips and counts are parallel arrays that share one index, and
 * PrefabActivityChildrenDay receives them in that order.
 */
import { Chip, Picture } from '#/assets/kit'
import { Banner, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { SwapFoot, swapParts } from '#/assets/kit/eventGames/fragments'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { PrefabActivityChildrenDay } from '@/features/eventGames/fragments/PrefabActivityChildrenDay'

/**
 * The step between neighbouring pieces both ways. Three steps make 450, so the tray of 486 keeps a
 * rim of 18.
 */
const PIECE = 150
/** A picture with knobs is wider than its piece, so its middle lies this far from the piece's. */
// biome-ignore format: as the pieces lie
const OFFSETS = [
  [15, -15], [0, -15], [-15, 0],
  [0, -15], [0, 0], [0, 0],
  [15, 0], [0, 15], [-15, 0],
] as const

/**
 * Indexes run row by row from the upper left, and y grows upwards. Piece 0 with its offset of 15,
 * -15 lands at -135, 135; index 5 without an offset lands at 150, 0.
 */
const placeOf = (i: number, dx: number, dy: number) => ({
  x: ((i % 3) - 1) * PIECE + dx,
  y: (1 - Math.floor(i / 3)) * PIECE + dy,
})

export default prefab(() => {
  const [banner, swap] = [ref(ActivityBanner), swapParts()]
  // One ref for each entry of OFFSETS. Chips are added after all the pictures, so no neighbouring
  // piece covers a number.
  const pictures = OFFSETS.map(() => ref(Sprite))
  const numberNodes = OFFSETS.map(() => ref(Node))
  const counts = OFFSETS.map(() => ref(Label))
  return (
    <Page name="prefabActivityChildrenDay">
      <PrefabActivityChildrenDay
        banner={banner}
        pictures={pictures}
        numberNodes={numberNodes}
        counts={counts}
        {...swap}
      />
      <Banner ref={banner} />
      <Below>
        <Picture name="puzzle" of="events/puzzle_tray" width={486} height={486}>
          {OFFSETS.map(([dx, dy], i) => (
            <Picture
              name={`piece${i + 1}`}
              ref={pictures[i]}
              of={`image/childrenDay/img${i}`}
              {...placeOf(i, dx, dy)}
            />
          ))}
          {OFFSETS.map((_, i) => (
            <Chip ref={numberNodes[i]} textRef={counts[i]} {...placeOf(i, 48, -54)} />
          ))}
        </Picture>
        <SwapFoot
          parts={swap}
          make="puzzle_make"
          onMake={on(PrefabActivityChildrenDay, 'onSynthesisBtnClick')}
        />
      </Below>
    </Page>
  )
})
