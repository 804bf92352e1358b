import type { BuildingData } from '@/data/home'
import { type Described, describePanels, panel } from '@/ui/panels'

const panels = describePanels({
  SharkMoneyTreePanel: 'ui/SharkMoneyTreePanel',
  AutoCollectTile: panel<[building: BuildingData | null]>('ui/AutoCollectTile'),
  AutoCollectLevelUp: 'ui/AutoCollectLevelUp',
  ACLevelUpShowPanel: 'ui/ACLevelUpShowPanel',
  CoinTreePanel: 'ui/cointree/prefabCoinTree',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
