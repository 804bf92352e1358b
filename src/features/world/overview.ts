import { DATA } from '@/data'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'

/** Asks for what the map shows of places that no box has loaded. */
export function askForOverview(): void {
  service('alliance').getTerritoryInfo()
  NET.send(RequestId.GET_WORLD_SITE_DATA, {})
  NET.send(RequestId.GET_AIRDROP_INFO, {}, ({ data }) => data && DATA.UserData.UpdateAirDropData(data))
}
