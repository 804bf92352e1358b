import { figure, moves } from '#/assets/motion/figures'
import { Node, picture, prefab, Skeleton } from '@/engine'

/** Who stands where on an area that is guarded; those in front last. */
const CAMP = [
  ['army/army_land_4_up', 0, 40, 1.5],
  ['army/army_raider_1_up', -110, 6, 1.2],
  ['army/army_raider_2_up', 108, -4, 1.3],
  ['army/army_raider_1_up', 4, -66, 1.2],
] as const

export default prefab(() => (
  <Node name="pve_enemy_1_4">
    {CAMP.map(([of, x, y, scale]) => (
      <Node x={x} y={y - 49} scale={scale}>
        <Skeleton skeletonData={figure(picture(of), { idle_F: moves.breathe })} defaultAnimation="idle_F" />
      </Node>
    ))}
  </Node>
))
