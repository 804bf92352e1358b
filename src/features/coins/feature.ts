/*
 * Hooks the coin features into the program: it provides the coin tree's requests as a service,
 * renews the tree's record after login and describes the panels with their prefabs. The panel
 * classes are imported as types only, so nothing here loads their code.
 */
import { DATA } from '@/data'
import { provide, service } from '@/framework/service'
import { callAfterLogin } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { ACLevelUpShowPanel } from './collector/ACLevelUpShowPanel'
import type { AutoCollectLevelUp } from './collector/AutoCollectLevelUp'
import type { AutoCollectTile } from './collector/AutoCollectTile'
import type { GetCoinPanel } from './overview/MyCoinPanel'
import type { CoinTreeComponent } from './tree/CoinTreeComponent'
import { TreeRequests } from './tree/TreeRequests'

// Must be provided before the login step below asks for it by name. That step hands on or calls
// `ended` on both of its paths.
provide('coinTree', () => new TreeRequests())
// Without a record there is nothing to renew: the coin tree asks for it when it first opens.
callAfterLogin(ended =>
  DATA.UserData.sharkMoneyTreeData ? service('coinTree').GetSharkMoneyTreeData(ended) : ended(),
)

const panels = describePanels({
  AutoCollectTile: panel<AutoCollectTile>('ui/AutoCollectTile'),
  AutoCollectLevelUp: panel<AutoCollectLevelUp>('ui/AutoCollectLevelUp'),
  ACLevelUpShowPanel: panel<ACLevelUpShowPanel>('ui/ACLevelUpShowPanel'),
  CoinTreePanel: panel<CoinTreeComponent>('ui/cointree/prefabCoinTree'),
  MyCoinPanel: panel<GetCoinPanel>({ prefab: '__subpack/MyCoinPanel', isSnapshot: true }),
})

/**
 * Adds the panels described above to the shared `Panels` type, which gives each name its panel
 * class.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
