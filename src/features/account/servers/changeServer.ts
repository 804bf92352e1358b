import { DATA, GLOBAL } from '@/data'
import { device } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'

export interface Target {
  serverId: number
  /** 0 asks for a new character. */
  uid: number
  url: string
  isUnion?: number
}

export const isNativeApp = (): boolean => device().native.system !== ''

/** Who asked for a new character on another server. It outlives the game reset, until the next login reports it. */
let origin: { fromServer: number; fromUid: number } | null = null

export const changeServer = {
  /** When the server agrees, the game resets and logs in at the target. `settled` runs however the request ends. */
  SendChangeServer({ serverId, uid, url, isUnion }: Target, settled: () => void): void {
    const deviceType = isNativeApp() ? 'app' : 'wxMiniProgram'
    const params = { serverId, uid: String(uid), deviceType, ...(isUnion === 1 && { isUnion: 1 as const }) }
    NET.send(RequestId.CHANGE_SERVER, params, ({ data }) => {
      settled()
      if (!data) return
      if (uid === 0) {
        const { ServerId: fromServer, UID: fromUid } = DATA.UserData
        service('analytics').PostExtraAction('ChangeServerStart', { fromServer, targetSerer: serverId })
        origin = { fromServer, fromUid }
      }
      GLOBAL.changeServerId = serverId
      GLOBAL.changeServerIp = url
      GLOBAL.ShowServers = false
      service('resetGame').doResetGame(false)
    })
  },

  /** Runs after the first login of each start. */
  PostChangeServerData(): void {
    if (!origin) return
    service('analytics').PostExtraAction('ChangeServerComplete', {
      ...origin,
      targetSerer: DATA.UserData.ServerId,
    })
    origin = null
  },
}
