import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { findService, service } from '@/framework/service'
import { UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'

/** The finger shows the player the way to the world itself. */
const TO_WORLD = 16

/** Leads to a gold mine on the world map; a player without a city there first chooses where to begin. */
export function goMining(): void {
  const { Level, OpenWorldLevel = 0, WorldCoord } = DATA.UserData
  if (Level < OpenWorldLevel) return UI.ShowTips(LOCAL.getText('100167', OpenWorldLevel))
  if (WorldCoord.x < 0 || WorldCoord.y < 0) return settle()
  withProfile(search)
}

function settle() {
  const next = findService('taskGuide')?.CurrGuideData?.next_id
  if (next !== undefined && TABLE.getTableDataById('guide_free', next)?.type === TO_WORLD) return
  service('worldAreas').ShowChangeAreaView({}, area =>
    findService('worldMap')?.chooseWorldArea(area, { data: null, success: search }),
  )
}

function search() {
  service('worldTodo').gotoWorldAndDo('SEARCH_MINE')
  UI.CloseAllUI()
}
