// The army lines and the squad on foot. From level 11 on each line goes on with machines of its own.
import { air as firstAir } from './air'
import { AIR_MARVELS } from './airMarvels'
import { artillery as firstArtillery } from './artillery'
import { ARTILLERY_MARVELS } from './artilleryMarvels'
import { freighter as firstFreighter } from './freighter'
import { FREIGHTER_MARVELS } from './freighterMarvels'
import { land as firstLand } from './land'
import { LAND_MARVELS } from './landMarvels'
import { goingOn } from './marvels'
import { sea as firstSea } from './sea'
import { SEA_MARVELS } from './seaMarvels'
import { transport as firstTransport } from './transport'
import { TRANSPORT_MARVELS } from './transportMarvels'

export { squad } from './land'

/**
 * Lifts the later machines of the two flying lines, air and transport.
 */
const FLYING = { hover: 0.4 }

/**
 * Code that wants the whole line has to import it from here; the function of the same name in
 * './land' knows only its first ten levels. The imports are renamed to `first…` so that the joined
 * lines can keep the plain names.
 */
export const land = goingOn(firstLand, LAND_MARVELS)
export const sea = goingOn(firstSea, SEA_MARVELS)
export const air = goingOn(firstAir, AIR_MARVELS, FLYING)
export const artillery = goingOn(firstArtillery, ARTILLERY_MARVELS)
export const freighter = goingOn(firstFreighter, FREIGHTER_MARVELS)
export const transport = goingOn(firstTransport, TRANSPORT_MARVELS, FLYING)
