import { LOCAL } from '@/core/local'
import { GLOBAL } from '@/data'
import { service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { NET } from '@/net'
import { PFOpenData, PlatformCommon } from '@/platform'

interface Server {
  serverId: number
  serverInfoToken?: string
}

/** Whether the player has chosen a server, in which case the login goes only there. */
export const changesServer = () => GLOBAL.changeServerId > 0 && GLOBAL.changeServerIp !== ''

/** Whether a developer picks the server himself. */
export const developerChooses = () =>
  GLOBAL.isDevelop &&
  (LocalStorageUtils.get('OpenServerList') === '2' || (GLOBAL.ShowServers && !GLOBAL.OnlineServer))

/** What the login request says of player, device and start. */
export function loginParams({ serverId, serverInfoToken }: Server): Record<string, unknown> {
  const developer = GLOBAL.ShowServers && !service('developerLogin').usesPlatformAccount
  const isMoving = !GLOBAL.OnlineServer || (!developer && changesServer())
  const params: Record<string, unknown> = {
    country: PlatformCommon.getCurrentCountry() || 'cn',
    lang: LOCAL.getLanguage(),
    ip: '0',
    serverId,
    appVersion: GLOBAL.Game_Version,
    run: NET.run,
    ...(developer ? developerFields() : playerFields(serverInfoToken)),
    ...(isMoving && { changeServer: 1 }),
  }
  if (!developer) PlatformCommon.setLoginParam(params)
  // A developer asked to reset the account. The flag is sent with one login only.
  if (!GLOBAL.isDevelop || LocalStorageUtils.get('KillAccount') !== '1') return params
  LocalStorageUtils.set('KillAccount', '0')
  return { ...params, kill: 'kill' }
}

const developerFields = () => ({ uuid: GLOBAL.accountId, deviceId: GLOBAL.accountId, pf: '' })

function playerFields(serverInfoToken?: string) {
  const launch = PFOpenData.Instance
  const { Gdt_vid, Adid, ShareServerId } = launch
  const cardId = Number.parseInt(launch.CardId, 10)
  return {
    token: GLOBAL.token,
    platform: PlatformCommon.platformSID,
    pf: launch.Platform,
    ...(serverInfoToken && { serverInfoToken }),
    gaid: launch.Gaid,
    ...(!Number.isNaN(cardId) && { cardId }),
    itemId: launch.ItemId,
    ...(ShareServerId > 0 && { fromServer: ShareServerId }),
    ...(Gdt_vid && Adid && { adInfo: `${Gdt_vid}|${Adid}` }),
  }
}
