import { LOCAL } from '@/core/local'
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
    .always(({ data }) => data?.result && UI.ShowTips(LOCAL.getText('112259') + LOCAL.getText(name)))
    .draw(({ data }) => data?.result && done())
}
