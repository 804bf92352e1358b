/*
 * Brings world sites and the marches at a point into `DATA.UserData`, then raises an event that
 * tells listeners what to read again.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

handle(ResponseId.WORLD_SITE_PUSH, site => {
  DATA.UserData.UpdateWorldSite(site)
  EVENT.emit(EventId.WorldSite_Update, site.pointId)
})
handle(RequestId.GET_WORLD_SITE_DATA, ({ worldWonders }) => {
  DATA.UserData.UpdateWorldSites(worldWonders)
  EVENT.emit(EventId.WorldWonderUpdate)
})

/**
 * Stands in the event where a single site's point id would be.
 */
const ALL_SITES = -1
handle(ResponseId.WORLD_SITES_PUSH, ({ worldWonders }) => {
  // A push without a list leaves the known sites in place, and the event still goes out.
  DATA.UserData.UpdateWorldSites(worldWonders)
  EVENT.emit(EventId.WorldSite_Update, ALL_SITES)
})
handle(ResponseId.WORLD_POINT_MARCH_PUSH, garrison => {
  DATA.UserData.UpdateWorldMarch(garrison)
  EVENT.emit(EventId.WorldPointMarch_Update, garrison.pointId)
})
