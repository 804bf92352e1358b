/*
 * Maps two captions to functions that open one panel each.
 */
import { UI } from '@/ui'

export default {
  Consent: () => UI.OpenUI('UserAuthor', undefined, false),
  'Turn on notices': () => UI.OpenUI('CustomerServicePanel'),
}
