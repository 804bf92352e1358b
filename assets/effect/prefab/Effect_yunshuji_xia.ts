/*
 * Exports the shared plane heading for the direction `down`.
 */
import { planeHeading } from '#/assets/kit/world/plane'

export default planeHeading('down')
