/*
 * Builds a prefab in which an aircraft, six soldiers and a hero stand switched off, with refs to
 * them handed to `NpcItem`. `parachutist` makes the landing clip from a picture and a duration.
 * With 4 seconds, the figure glides from (120, 300) to (0, 0), is squashed to 0.85 at 4.1 and is
 * upright again at 4.3, when the canopy has folded.
 */
import {
  type Bone,
  backOut,
  Node,
  type Prefab,
  picture,
  prefab,
  ref,
  Skeleton,
  SkeletonData,
  sineIn,
} from '@/engine'
import { ABOVE_TARGET, NpcItem } from '@/features/home/tutorial/NpcItem'
import { Picture, type PictureName } from '../pictures'

/** Around the target: the four cells of the first soldiers, and two beside them. */
const SPOTS = [
  [68, 49],
  [0, 0],
  [136, 0],
  [68, -49],
  [-56, -56],
  [196, -56],
] as const

/** Swings down under a parachute, which folds on landing after `seconds`. Whose picture is a bust stands in a crate. */
const parachutist = (look: string, scale: number, feet: number, seconds: number, crate?: Bone) =>
  new SkeletonData(
    {
      all: {},
      canopy: { parent: 'all', picture: picture('story/parachute'), anchorY: 0, y: 20 },
      body: { parent: 'all', picture: picture(look), anchorY: 0, y: feet, scaleX: scale, scaleY: scale },
      ...(crate && { crate: { parent: 'all', picture: picture('icon/crate'), ...crate } }),
    },
    {
      jiangluosan: {
        all: {
          x: { 0: 120, [seconds]: 0 },
          y: { 0: 300, [seconds]: 0 },
          opacity: { 0: 0, 0.3: 1 },
          angle: { 0: 10, [seconds / 3]: -8, [(2 * seconds) / 3]: 6, [seconds]: 0 },
          scaleY: { 0: 1, [seconds]: 1, [seconds + 0.1]: 0.85, [seconds + 0.3]: [1, backOut] },
        },
        canopy: { scaleY: { 0: 0.2, 0.4: [1, backOut], [seconds]: 1, [seconds + 0.3]: [0, sineIn] } },
      },
    },
  )

/** An aircraft with six soldiers and the first hero on board. */
export const airDrop = (aircraft: PictureName): Prefab =>
  prefab(() => {
    const [plane, hero] = [ref(Node), ref(Skeleton)]
    // One ref per spot. The index ties things together: it picks the ref, the place, the name and
    // the landing time 3 + 0.2 * i. So `arm1` lands after 3 seconds and `arm6` after 4, and
    // reordering `SPOTS` changes who lands first.
    const soldiers = SPOTS.map(() => ref(Skeleton))
    // The aircraft is the last sibling, so it is drawn over those who jump. The hero's body scale
    // of 0.2 is multiplied by his node's 1.3, which gives 0.26.
    return (
      <Node name="NpcItem">
        <NpcItem NpcNode={plane} ArmyNodes={soldiers} HeroNodes={[hero]} />
        <Node name="DropNode" y={-ABOVE_TARGET}>
          {SPOTS.map(([x, y], i) => (
            <Node name={`arm${i + 1}`} x={x} y={y} active={false}>
              <Skeleton
                ref={soldiers[i]}
                skeletonData={parachutist('army/army_land_1', 1, -49, 3 + 0.2 * i)}
              />
            </Node>
          ))}
          <Node name="hero" y={-30} scale={1.3} active={false}>
            <Skeleton
              ref={hero}
              skeletonData={parachutist('story/engineer', 0.2, -40, 2, {
                y: -45,
                scaleX: 1.05,
                scaleY: 0.95,
              })}
            />
          </Node>
        </Node>
        <Picture name="NpcNode" ref={plane} of={aircraft} scale={1.8} active={false} />
      </Node>
    )
  })
