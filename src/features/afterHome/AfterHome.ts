import { PROCE } from '@/boot/modes'
import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA, GLOBAL } from '@/data'
import type { Id } from '@/data/store'
import { FMessage } from '@/framework/messages'
import { service, withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { VideoRewardGet } from './videoReward'
import { judgeIfShowFirstCharge, openWelcomePopup } from './welcome'

const { FunctionKey } = GameDefine
/** The setting for the level from which castles have skins. */
const CASTLE_FACE_LEVEL = 19102

/** What happens once in a run when the player is home, and the way to a friend's island. A reset forgets the flags. */
export class AfterHome {
  /** The run's one chance of a welcome popup is used. */
  WelcomeUIShowed = false
  private MessagePulled = false
  private VisitLock = false

  readonly judgeIfShowFirstCharge = judgeIfShowFirstCharge
  readonly VideoRewardGet = VideoRewardGet

  PopupWelcomeUI(): void {
    if (service('guideData').IsInGuide || this.WelcomeUIShowed) return
    this.WelcomeUIShowed = true
    if (!GLOBAL.skipsWelcome) openWelcomePopup()
  }

  /** Fetches what the first screen does not need. */
  DelayPullMessage(): void {
    if (this.MessagePulled) return
    this.MessagePulled = true
    const { UserData } = DATA
    if (UserData.Alliance.isInAlliance()) {
      if (UserData.FunctionOn(FunctionKey.AllianceHelp))
        withService('allianceHelp', help => help.getHelpList())
      if (UserData.FunctionOn(FunctionKey.AllianceShop))
        withService('allianceShop', shop => shop.getShopData())
    }
    pullMyCastleFaceData()
  }

  /** Leads to a friend's island; for any other player it shows a tip. The way back may reopen `fromPanel`. */
  VisitPlayer(uid: Id, fromPanel?: string): void {
    const { UserData } = DATA
    if (!UserData.CheckIsMyFriend(uid)) return UI.ShowTips(LOCAL.getText('100026'))
    if (this.VisitLock) return
    this.VisitLock = true
    const scenes = service('scenes')
    const fromScene = scenes.CurSceneName
    NET.send(RequestId.VISIT, { uid }, ({ data }) => {
      this.VisitLock = false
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

function pullMyCastleFaceData() {
  const level = GameTools.getDataConfigData(CASTLE_FACE_LEVEL)
  if (!level || DATA.UserData.Level < Number(level)) return
  NET.send(RequestId.GET_MY_CASTLE_FACE, {}, ({ data }) => {
    if (data && Object.keys(data).length > 0) DATA.UserData.UpdateMyCastleFace(data)
  })
}
