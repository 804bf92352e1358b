/*
 * Leads from the main screen's buttons to panels, the building list and the world, and keeps the
 * friends button up to date. The way to the world has several steps: OnWorldClick checks the
 * level, `withProfile` lets the platform identify the player, and doGoWorld requests the map's
 * data before it chooses between picking an area, entering the world and showing a tip.
 */
import { PROCE } from '@/boot/modes'
import { SceneName } from '@/boot/scenes'
import { EventId, SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { assets, type Node, Prefab, Sprite } from '@/engine'
import { GuideData } from '@/features/guide'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'
import type { MainUI } from './MainUI'
import { MainUiUnlockLv } from './unlockLevels'

/** The finger shows the player the way to the world itself. */
const TO_WORLD = 16

/** Where the buttons lead. */
export class MainNavigation {
  /** Others want to be the player's friends. */
  friendsBtn!: Node

  // ── to the world ──

  OnWorldClick(this: MainUI): void {
    const { Level, OpenWorldLevel = 0 } = DATA.UserData
    // A missing OpenWorldLevel counts as 0 and holds nobody back. With 8 required, a player at
    // level 7 gets the tip and nothing else happens.
    if (Level < OpenWorldLevel) return UI.ShowTips(LOCAL.getText('100167', OpenWorldLevel))
    UI.CloseUI('AutoCollectTile')
    withProfile(() => this.doGoWorld())
  }

  /**
   * Doesn't check OpenWorldLevel itself; OnWorldClick does that beforehand.
   */
  doGoWorld(): void {
    const { UserData } = DATA
    // Sent before the way is chosen, so the store gets the data even if the player ends up with a
    // tip or the area choice.
    askForWorld()
    if (
      !PlatformCommon.disablePubAddrActivity &&
      UserData.SubWxPubAcctReward === 0 &&
      UserData.Level >= MainUiUnlockLv.worldBtn
    )
      SubPackMsgs.send('SUBPACK_NEW_CHAT_WXINTERFACE_CALL', { name: 'pushFakeMsgToWorldRoom', args: [] })
    const { x, y } = UserData.WorldCoord
    // A negative coordinate means that the player has no place in the world yet; (0, 0) is a valid
    // one. The area choice stays shut when the guide's next step leads to the world by itself.
    // With a place, the mode changes only if the scene's prefab is already there; otherwise a tip
    // appears and the player has to tap again.
    if (x < 0 || y < 0) {
      if (!fingerLeadsToWorld()) UI.OpenUI('WorldUIChooseArea')
    } else if (assets.has(`scenes/${SceneName.WORLD}`, Prefab)) PROCE.Run(PROCE.World)
    else UI.ShowTips(LOCAL.getText('100080'))
  }

  // ── panels ──

  OnBuildClick(): void {
    // Analytics is optional here: without it the reports are skipped and the list still opens. The
    // two checks are independent, so one tap can send both reports.
    const analytics = findService('analytics')
    if (GuideData.getInst().UIGuideStep === 1) analytics?.PostUserGuide({ guideid: '7501' })
    if (findService('taskGuide')?.CurrGuideData?.id === 3801) analytics?.PostUserGuide({ guideid: '7600' })
    service('buildingList').ShowView()
  }

  CheckUserAuthor(): void {
    withProfile(() => UI.OpenUI('userInfoMainPanel'))
  }

  openPowerRank(): void {
    withProfile(() => UI.OpenUI('PowerRankPanel'))
  }

  OpenBag(): void {
    UI.OpenUI('BagPanel')
  }

  OpenMailPanel(): void {
    UI.OpenUI('MailPanel')
  }

  onAllianceClick(): void {
    const alliance = findService('alliance')
    if (alliance) alliance.onAllianceBtnClick()
    else UI.OpenUI('AllianceJoinPopup')
  }

  onHeroClick(): void {
    UI.OpenUI('HeroListPopup')
  }

  /** The quests of the day. */
  showDailyQuest(): void {
    UI.OpenUI('QuestComponent', { showTab: 1 })
  }

  OpenFriendPanel(): void {
    UI.OpenUI('FriendingPanel')
  }

  vipClick(): void {
    UI.OpenUI('VipMainPanel')
  }

  onClickWorkStop(): void {
    service('workerJobs').stopWork()
  }

  // ── friends ──

  /** The button shows who has asked last. */
  uptateFriendBtn(): void {
    // The button depends on the requests, the picture on the readable profiles. If the last of
    // three requests has no readable picture, the second one's is shown; if none has, the button
    // keeps the picture it had.
    const requests = [...DATA.UserData.Friendings.values()]
    const faces = requests.map(({ playerInfo }) => avatarIn(playerInfo)).filter(Boolean)
    this.friendsBtn.active = requests.length > 0
    const face = faces.at(-1)
    if (face) UpdateSpriteFrameByWXUrl(face, this.friendsBtn.find('face')?.getComponentInChildren(Sprite))
  }
}

/** Goes on when the platform has told who the player is; some never need to. */
function withProfile(next: () => void) {
  // Without the service `next` runs at once, within this call. With it, CheckAuthor decides when
  // to go on, so callers can't count on `next` having run when this returns.
  const author = findService('userAuthor')
  if (author) author.CheckAuthor(next, true)
  else next()
}

/** What the world map shows from its first moment. */
function askForWorld() {
  // Nothing here waits for the replies. Territory is requested for alliance members only.
  const { UserData } = DATA
  if (UserData.Alliance.isInAlliance()) findService('alliance')?.getTerritoryInfo()
  NET.send(RequestId.GET_WORLD_SITE_DATA, {}, ({ data }) => {
    if (!data) return
    // The store is updated before the event goes out, so that listeners read the new sites. An
    // empty reply changes nothing and emits nothing.
    UserData.UpdateWorldSites(data.worldWonders)
    EVENT.emit(EventId.WorldWonderUpdate)
  })
  NET.send(RequestId.GET_AIRDROP_INFO, {}, ({ data }) => data && UserData.UpdateAirDropData(data))
}

/**
 * Looks at the step after the current one. Without a current guide, or a row for the next step,
 * the answer is false.
 */
function fingerLeadsToWorld(): boolean {
  const next = findService('taskGuide')?.CurrGuideData?.next_id
  return next !== undefined && TABLE.getTableDataById('guide_free', next)?.type === TO_WORLD
}

/** Other players write their profiles: whatever can't be read has no picture. */
function avatarIn(profile: unknown): string {
  // Anything but a non-empty string skips parsing and gives ''. An empty avatarurl falls through
  // to headimgurl as a missing one does.
  const info = typeof profile === 'string' && profile ? GameTools.JSON_PARSE(profile) : null
  return info?.avatarurl || info?.headimgurl || ''
}
