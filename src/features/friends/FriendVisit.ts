import type { Id } from '#/protocol/core'
import { PROCE } from '@/boot/modes'
import { SceneName } from '@/boot/scenes'
import { DATA } from '@/data'
import { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { RequestId, SingleRequest } from '@/net'
import { tip, UI } from '@/ui'

/** The way to a friend's island. */
export class FriendVisit {
  private readonly request = new SingleRequest()

  /** For a player who is no friend it shows a tip. The way back may reopen `fromPanel`. */
  VisitPlayer(uid: Id, fromPanel?: string): void {
    const { UserData } = DATA
    if (!UserData.CheckIsMyFriend(uid)) return tip('100026')
    const scenes = service('scenes')
    const fromScene = scenes.CurSceneName
    this.request.send(RequestId.VISIT, { uid }, ({ data }) => {
      // A late answer must not pull the player out of a scene that he has gone to meanwhile.
      if (!data || scenes.CurSceneName !== fromScene) return
      UI.CloseAllUI()
      UserData.UpdateVisitData(data)
      UserData.VisitClientData = { fromScene, fromPanel }
      if (fromScene === SceneName.WORLD) new FMessage('WorldMapOnExit').send()
      PROCE.Run(PROCE.HomeOther)
    })
  }
}
