/*
 * Builds the enemy landing for the home scene: a hull under a parachute and four soldiers who jump
 * out of it. NpcItem gets the Animation, and the boat node stays inactive until something turns it
 * on. The track names must match the nodes, including the path from hull to canopy.
 */
import { Picture } from '#/assets/kit'
import { Animation, AnimationClip, backOut, Node, powerOut, prefab, quadIn, ref } from '@/engine'
import { NpcItem } from '@/features/home/tutorial/NpcItem'

const LANDS = 2
const ENDS = 4.3
/** Where each raider jumps to. */
const RAIDERS = [
  [-150, -20],
  [150, -20],
  [-70, -110],
  [70, -110],
] as const

/**
 * The soldiers leave 0.2 seconds apart, at 2.15, 2.35, 2.55 and 2.75. Each rises to 90 in 0.2
 * seconds and lands 0.3 seconds later, so the last is down at 3.25, before the fade begins at 3.9.
 */
function raid([x, y]: readonly [number, number], i: number) {
  const leaves = LANDS + 0.15 + 0.2 * i
  return {
    opacity: { 0: 0, [leaves]: 0, [leaves + 0.05]: 255 },
    x: { 0: 0, [leaves]: 0, [leaves + 0.5]: x },
    y: { 0: 0, [leaves]: 0, [leaves + 0.2]: [90, powerOut(2)], [leaves + 0.5]: [y, quadIn] },
  } as const
}

/** The enemy's boat floats down behind the trees, and his soldiers jump out and hide. */
const landing = new AnimationClip('paratroopers', {
  '': { opacity: { 0: 255, [ENDS - 0.4]: 255, [ENDS]: 0 } },
  hull: {
    x: { 0: -260, [LANDS]: 0 },
    y: { 0: 520, [LANDS]: 0 },
    angle: { 0: 10, 0.7: -7, 1.4: 5, [LANDS]: 0 },
    scaleY: { 0: 1, [LANDS]: 1, [LANDS + 0.1]: 0.8, [LANDS + 0.35]: [1, backOut] },
  },
  'hull/canopy': { scaleY: { 0: 1, [LANDS]: 1, [LANDS + 0.4]: 0 } },
  ...Object.fromEntries(RAIDERS.map((spot, i) => [`solder${i + 1}`, raid(spot, i)])),
})

export default prefab(() => {
  const boat = ref(Animation)
  return (
    <Node name="Newguideboat">
      <NpcItem flyAni={boat} />
      <Node name="boat" active={false}>
        <Animation ref={boat} clips={[landing]} />
        <Node name="hull">
          <Picture name="canopy" of="story/parachute" size={260} anchorY={0} />
          <Picture of="army/army_sea_3_up" scale={1.5} />
        </Node>
        {RAIDERS.map((_, i) => (
          <Picture name={`solder${i + 1}`} of="army/army_land_1_up" opacity={0} />
        ))}
      </Node>
    </Node>
  )
})
