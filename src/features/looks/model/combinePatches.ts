/*
 * Sends the patch item to the server and, on a result, names the look in a tip. The event it then
 * emits makes `TowerDetailNode` request the castle and march skins again.
 */
import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import type { Asker } from '@/ui/controls'

/** Makes a look of its patches, and names it to the player. */
export function combinePatches(
  asker: Asker,
  { name }: { name: string },
  itemId: number,
  done: () => void,
): void {
  asker
    .send(RequestId.PatchSynthesisSkin, { itemId })
    .always(({ data }) => {
      // An answer without `result` gives neither tip nor event, and `done` isn't called.
      if (!data?.result) return
      UI.ShowTips(LOCAL.getText('112259') + LOCAL.getText(name))
      EVENT.emit(EventId.TowerDetailRequestUpdate)
    })
    .draw(({ data }) => data?.result && done())
}
