/*
 * Makes the plain white damage number, size 40 with a tilt of 6.
 */
import { damageNumber } from '#/assets/kit/battle/numbers'
import { Color } from '@/engine'

export default damageNumber({ size: 40, color: Color.WHITE, tilt: 6 })
