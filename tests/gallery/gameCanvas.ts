import PropItem from '#/assets/ko_prefab/item/PropItem'
import type { Language } from '#/content/texts'
import { Canvas } from '#/tests/canvas'
import { FWSAssertCaches } from '@/display/assets'
import { purgeServices, replaceService } from '@/framework/service'
import { startGame } from './startGame'

/** A canvas for panels with the game's data behind it, and a player who is logged in. */
export function gameCanvas(language: Language = 'en', player = 'finished'): Canvas {
  const canvas = new Canvas()
  purgeServices()
  replaceService('ui', canvas.ui)
  FWSAssertCaches.PrefabCaches.set('ko_prefab/item/PropItem', PropItem)
  startGame(language, player)
  return canvas
}
