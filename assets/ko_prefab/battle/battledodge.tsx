/*
 * Makes a small pale blue number with a word, tilted backwards.
 */
import { damageNumber } from '#/assets/kit/battle/numbers'
import { Color } from '@/engine'

export default damageNumber({
  size: 26,
  color: Color.fromHex('bdf0ff'),
  word: ['bat_num_dod', 'battle/word_dodge'],
  tilt: -5,
})
