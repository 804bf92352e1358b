import { PROCE } from '@/boot/modes'
import { SceneName } from '@/boot/scenes'
import { FMessage } from '@/framework/messages'
import { UI } from '@/ui'
import { isAt } from '@/ui/slots'
import type { HomeMap } from './map/HomeMap'

type Wish = (map: HomeMap) => void

/** Remembers one action for the player's own island, and runs it when the island shows. */
export class HomeTodo {
  private wish: Wish | undefined

  /** From any scene. The panels close with the scene that they were opened in. */
  gotoHomeAndDo(wish: Wish): void {
    const map = UI.HomeMap
    if (map?.ifSceneOpened() && !map.SceneOpenAniming) return wish(map)
    this.wish = wish
    if (isAt(SceneName.HOME)) return
    if (isAt(SceneName.WORLD)) new FMessage('WorldMapOnExit').send()
    PROCE.Run(PROCE.Home)
  }

  /** The island's camera has come to rest. */
  arrive(map: HomeMap): void {
    const { wish } = this
    this.wish = undefined
    wish?.(map)
  }
}
