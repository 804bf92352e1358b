/*
 * Describes the gift offers' panels as the module loads and adds their names to the shared
 * `Panels` type. Panels are opened by their key here, which may differ from the class:
 * LimitedTimePanel goes by `LimitTimePanel`.
 */
import { type Described, describePanels, panel, UIDataFrameType } from '@/ui/panels'
import type { HeroGiftSSRPanel } from './hero/HeroGiftSSRPanel'
import type { LimitedTimePanel } from './popups/LimitedTimePanel'
import type { SkinGiftPanel } from './popups/SkinGiftPanel'

// The gift shop finds this feature's tabs by their prefabs: see `offers/shop/tabs.ts`.
const panels = describePanels({
  HeroGiftSSRPanel: panel<HeroGiftSSRPanel>('__subpack/prefabHeroGiftSSR'),
  SkinGiftPanel: panel<SkinGiftPanel>({ prefab: '__subpack/prefabSkinGift', initType: 1 }),
  LimitTimePanel: panel<LimitedTimePanel>({
    prefab: '__subpack/limitedTimePanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'exchangeDesUi', width: 590, height: 950 },
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
