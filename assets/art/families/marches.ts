// world/march/LOOK/UNIT_DIRECTION: the units of marching columns, in the eight directions of their prefab.

import { rocketTruck } from '../army/artillery'
import { soldier } from '../army/gear'
import { gunTruck, mediumTank, troopCarrier } from '../army/land'
import { toy } from '../core'
import { PAINT } from '../core/parts'
import { fitted } from './armies'
import type { Family, Recipe } from './family'

type Build = (paint: string) => void

const DIRECTIONS = ['right', 'rightbottom', 'bottom', 'leftbottom', 'left', 'leftup', 'up', 'rightup']
const LOOKS: Record<string, { paint: string; leader: Build; second: Build }> = {
  army: { paint: PAINT.blue, leader: mediumTank, second: troopCarrier },
  parade: { paint: PAINT.red, leader: mediumTank, second: gunTruck },
  kites: { paint: '#8453e6', leader: rocketTruck, second: troopCarrier },
  car: { paint: '#55a84f', leader: gunTruck, second: troopCarrier },
}
const flatly = { outline: false, shadow: false }

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  for (const [look, { paint, leader, second }] of Object.entries(LOOKS)) {
    for (const [i, direction] of DIRECTIONS.entries()) {
      // Right of the screen lies between +x and −y of the plan.
      const rot = ((i - 1) * Math.PI) / 4
      const unit = (size: number, build: Build) =>
        fitted(size, () => toy(() => build(paint), { ...flatly, rot }), 4)
      all[`world/march/${look}/leader_${direction}`] = unit(66, leader)
      all[`world/march/${look}/second_${direction}`] = unit(56, second)
      all[`world/march/${look}/foot_${direction}`] = unit(36, coat => soldier(0, 0, coat))
    }
  }
  return all
}

/** One texture for each look, so that all armies of a look are drawn at once. */
export const marches: Family = {
  name: 'marches',
  scale: 2,
  group: path => `world-march-${path.split('/')[2]}`,
  ground: '#a3d84c',
  pictures,
}
