import { DATA } from '@/data'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'

/** Leads to a gold mine on the world map; a player without a city there first chooses where to begin. */
export function goMining(): void {
  const { Level, OpenWorldLevel = 0 } = DATA.UserData
  if (Level < OpenWorldLevel) return tip('100167', OpenWorldLevel)
  if (DATA.UserData.hasCity) withProfile(search)
  else service('worldAreas').ShowView({ data: null, success: search })
}

function search() {
  service('worldTodo').gotoWorldAndDo('SEARCH_MINE')
  UI.CloseAllUI()
}
