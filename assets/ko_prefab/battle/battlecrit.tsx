/*
 * Makes the golden damage number, size 58, with a word beside it.
 */
import { damageNumber } from '#/assets/kit/battle/numbers'
import { Color } from '@/engine'

export default damageNumber({
  size: 58,
  color: Color.fromHex('ffc01f'),
  word: ['bat_num_crit', 'battle/word_crit'],
  tilt: 6,
})
