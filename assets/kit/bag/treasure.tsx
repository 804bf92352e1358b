/*
 * Draws the treasure boxes and the buttons that open or buy them. `boxSkeleton` reads the boxes
 * from the item table and gives each one animations made from the shared `POSES`, so that one
 * skeleton serves them all. `TreasureBox` shows that skeleton and starts no animation itself.
 * `OpenOrBuy` lays out two rows of buttons whose taps go to `BoxButtons`, which also gets refs to
 * both rows and their labels.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import {
  type Bone,
  type BoneMotion,
  Label,
  Node,
  on,
  picture,
  type Ref,
  ref,
  Skeleton,
  SkeletonData,
} from '@/engine'
import { BoxButtons } from '@/features/bag/treasure/BoxButtons'
import { getTreasureAnimeList } from '@/features/bag/treasure/boxes'
import { Box, type Handler, Line, type Place, PriceButton, TextButton } from '..'

/**
 * A pose must give all five bones a motion, an empty one where a bone rests.
 */
type Pose = Record<'body' | 'closed' | 'open' | 'rays' | 'card', BoneMotion>

/**
 * Opacity runs from 0 to 1 here. The single key at 0 holds its value for the whole animation.
 */
const [HIDDEN, SHOWN] = [{ opacity: { 0: 0 } }, { opacity: { 0: 1 } }]
/**
 * Later poses spread this first, so what they name after it wins: the third replaces the hidden
 * card with a flight.
 */
const OPENED: Pose = { body: {}, closed: HIDDEN, open: SHOWN, rays: SHOWN, card: HIDDEN }

/** A card leaves the box after `start` seconds. */
const cardFlight = (start: number): BoneMotion => ({
  opacity: { 0: 0, [start]: 0, [start + 0.05]: 1 },
  y: { 0: 0, [start]: 0, [start + 0.3]: 320, [start + 0.4]: 300 },
  scaleX: { 0: 0.3, [start]: 0.3, [start + 0.25]: 1, [start + 0.4]: 0.1 },
  scaleY: { 0: 0.3, [start]: 0.3, [start + 0.25]: 1 },
})

/** The box's poses, in the order of `BoxAnime`. */
const POSES: Pose[] = [
  {
    body: { y: { 0: 160, 0.2: 0, 0.3: 22, 0.4: 0 }, scaleY: { 0: 1.1, 0.2: 0.86, 0.3: 1.05, 0.4: 1 } },
    closed: SHOWN,
    open: HIDDEN,
    rays: HIDDEN,
    card: HIDDEN,
  },
  {
    body: {
      angle: { 0: 0, 0.1: 7, 0.2: -7, 0.3: 7, 0.4: 0 },
      scaleY: { 0: 1, 0.4: 0.85, 0.5: 1.12, 0.65: 1 },
    },
    closed: { opacity: { 0: 1, 0.42: 1, 0.43: 0 } },
    open: { opacity: { 0: 0, 0.41: 0, 0.42: 1 } },
    rays: { opacity: { 0: 0, 0.4: 0, 0.6: 1 } },
    card: cardFlight(0.45),
  },
  { ...OPENED, body: { scaleY: { 0: 1, 0.1: 0.88, 0.2: 1.08, 0.3: 1 } }, card: cardFlight(0.1) },
  {
    ...OPENED,
    body: { scaleX: { 0: 1, 0.2: 1.15, 0.35: 0.95, 0.5: 1 }, scaleY: { 0: 1, 0.2: 0.8, 0.35: 1.15, 0.5: 1 } },
    rays: { scaleX: { 0: 1, 0.35: 1.6, 0.5: 1 }, scaleY: { 0: 1, 0.35: 1.6, 0.5: 1 } },
  },
  { ...OPENED, rays: { angle: { 0: 0, 24: -360 } } },
]

/** One skeleton for all treasure boxes: each animation shows the pictures of its own box. */
function boxSkeleton(): SkeletonData {
  const ids = (TABLE.getTableByKey('item', 'type', GameDefine.ItemType.TreasureBox) ?? []).map(({ id }) => id)
  // `closed` and `open` carry no picture themselves. They hang on `body`, so its squash moves
  // both, and the loop below hangs each box's pictures on them.
  const bones: Record<string, Bone> = {
    rays: { picture: picture('kit/rays'), scaleX: 1.5, scaleY: 1.5 },
    body: {},
    closed: { parent: 'body' },
    open: { parent: 'body' },
    card: { picture: picture('kit/cell_5'), scaleX: 1.7, scaleY: 1.7, z: 1 },
  }
  const animations: Record<string, Record<string, BoneMotion>> = {}
  for (const id of ids) {
    for (const state of ['closed', 'open'])
      bones[state + id] = { parent: state, picture: picture(`image/treasure/${id}_${state}`) }
    // With boxes 1 and 2, the animations of 1 hide `closed2` and `open2`, while its own pictures
    // follow `closed` and `open`.
    const others = ids.filter(other => other !== id).flatMap(other => [`closed${other}`, `open${other}`])
    const hidden = Object.fromEntries(others.map(bone => [bone, HIDDEN]))
    // The position of a name in the list picks its pose, so the list and `POSES` must keep the
    // same order. A name past the fifth would get just the hidden bones, as spreading undefined
    // adds nothing.
    for (const [i, name] of getTreasureAnimeList(id).entries()) animations[name] = { ...POSES[i], ...hidden }
  }
  return new SkeletonData(bones, animations)
}

export const TreasureBox = (place: Place): Node => (
  <Box name="box" {...place}>
    <Skeleton skeletonData={boxSkeleton()} />
  </Box>
)

interface Offers extends Place {
  ref: Ref<BoxButtons>
  openText: string
  /** Gets the number of boxes. */
  onOpen: Handler
  /**
   * A count of 10 goes to `buyCounts` as 10 and to `BuyItem` as the string '10'.
   */
  buy: [text: string, count: number][]
  /** The held boxes show beside the buttons. */
  showsBoxes?: boolean
}

/** The buttons that open held boxes, or buy more. */
export function OpenOrBuy({ openText, onOpen, buy, showsBoxes = false, ...place }: Offers): Node {
  const [opening, buying, openAll, openLabel] = [ref(Node), ref(Node), ref(Node), ref(Label)]
  // One label per offer, in the order of `buy`: button i fills `costs[i]`. The buttons get no
  // price here, so it has to be set through `costLabels`.
  const costs = buy.map(() => ref(Label))
  return (
    <Box name="boxButtons" height={78} {...place}>
      <BoxButtons
        openGroup={opening}
        openLabel={openLabel}
        openAllBtn={openAll}
        buyGroup={buying}
        costLabels={costs}
        buyCounts={buy.map(([, count]) => count)}
        showsBoxes={showsBoxes}
        openText={openText}
        openEvents={[onOpen]}
      />
      <Line ref={opening} gap={16}>
        <TextButton
          name="openSome"
          ref={openLabel}
          size="l"
          width={256}
          onClick={on(BoxButtons, 'openSome')}
        />
        <TextButton
          ref={openAll}
          text="102112"
          color="blue"
          size="l"
          width={256}
          onClick={on(BoxButtons, 'openAll')}
        />
      </Line>
      <Line ref={buying} gap={16}>
        {buy.map(([text, count], i) => (
          <PriceButton
            text={text}
            width={256}
            icon="gold"
            priceRef={costs[i]}
            onClick={on(BoxButtons, 'BuyItem', String(count))}
          />
        ))}
      </Line>
    </Box>
  )
}
