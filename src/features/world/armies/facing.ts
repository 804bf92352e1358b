/** The eight drawings of an army, counter-clockwise. */
export const FACINGS = [
  'right',
  'rightup',
  'up',
  'leftup',
  'left',
  'leftbottom',
  'bottom',
  'rightbottom',
] as const
export type Facing = (typeof FACINGS)[number]

const SECTOR = 360 / FACINGS.length

/** The drawing for a heading in degrees, and by how much it is turned to lie along it. A border belongs to the sector below. */
export function facingOf(heading: number): { facing: Facing; turn: number } {
  const sector = Math.abs(Math.ceil(heading / SECTOR - 0.5))
  return { facing: FACINGS[sector % FACINGS.length]!, turn: heading - sector * SECTOR }
}

/** An army that walks away from the viewer draws its leader first; the others draw him last. */
export const leadsFirst = (facing: Facing): boolean => facing.endsWith('up')
