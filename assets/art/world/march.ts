// Marching columns of the world map

import { rocketTruck } from '../army/artillery'
import { gunTruck, mediumTank, troopCarrier } from '../army/land'
import { at, type Placement, toy } from '../core'
import { flag } from '../core/parts'

const TRAINS: Record<string, ((paint: string) => void)[]> = {
  tanks: [mediumTank, gunTruck, troopCarrier],
  rockets: [rocketTruck, gunTruck, troopCarrier],
}
/** Three vehicles in a row; the last one carries the flag. Forward is +x. */
export const column = (placement: Placement, paint: string, kind = 'tanks') =>
  toy(() => {
    for (const [i, vehicle] of TRAINS[kind].entries())
      at(0.62 - i * 0.62, 0, 0, 0, 0.62, () => vehicle(paint))
    flag(-0.72, 0, 0.2, 0.5, paint, { w: 0.3, drop: 0.2 })
  }, placement)
