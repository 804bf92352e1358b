import { Node, type Prefab, prefab } from '@/engine'
import { Picture } from '../pictures'

/** The air drop's plane, high over its shadow. */
export const planeHeading = (heading: 'down' | 'left' | 'up'): Prefab =>
  prefab(() => (
    <Node name={`plane_${heading}`}>
      <Picture of="effect/shadow" scale={1.6} opacity={150} />
      <Picture of={`world/plane_${heading}`} y={190} />
    </Node>
  ))
