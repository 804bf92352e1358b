import { texts } from './texts'

/** Words that every screen uses. */
export default texts({
  '102156': ['使用', '使用', 'Use', '使う', 'Использовать'],
})
