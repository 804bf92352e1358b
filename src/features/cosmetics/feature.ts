/*
 * Describes the castle face popup with its prefab and adds it to the `Panels` type.
 */
import { type Described, describePanels, panel } from '@/ui/panels'
import type { CastleFacePopup } from './popup/CastleFacePopup'

const panels = describePanels({
  CastleFacePopup: panel<CastleFacePopup>('ui/CastleFacePopup'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
