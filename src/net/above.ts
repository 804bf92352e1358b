import type { GameDefine } from '@/core/const'
import type { DownloadToFile, PlatformFiles } from '@/display/assets'
import type { Node, Point } from '@/engine'
import type { RequestId } from './ids'

/**
 * What the connection, its pushes and the player's state ask of the layers above them. Any of it may be missing: in
 * a tool, or while the game starts.
 */
declare module '@/framework/service' {
  interface Services {
    /** There as soon as the canvas of the panels is. */
    ui: {
      ShowTips(text: string): void
      AddSystemNotice(notice: GameDefine.SystemNoticeData): void
      AddHeroNotice(notice: GameDefine.HeroNoticeData): void
      hideWaitAnim(): void
      /** By the name that the panel's description has; the values reach the panel as it shows. */
      OpenUI(panel: string, ...values: unknown[]): void
      /** Icons that fly across the screen. */
      readonly flyLayer: Node
      /** There while Home is loaded. */
      readonly HomeMap?: { convertContainerToWorldPos(position: Point): Point } | null
    }
    /** Flies icons of a reward to their counters. `done` runs once, also when nothing can fly. */
    resFly: {
      FlyFromPos(
        from: Point,
        reward: object,
        rate?: number,
        delay?: number,
        target?: Node | null,
        done?: (() => void) | null,
        layer?: Node | null,
      ): void
    }
    /** There while the main screen shows. */
    mainUI: {
      readonly bagNode: Node
      startAlert(): void
      stopAlert(): void
    }
    confirm: {
      ShowView(
        content: string,
        title: string,
        owner?: object | null,
        sure?: (() => void) | null,
        cancel?: (() => void) | null,
        sureText?: string,
        cancelText?: string,
      ): void
      /** The player can only agree. */
      ShowForceConfirm(content: string, title: string, owner: object | null, sure: () => void): void
    }
    resetGame: {
      doResetGame(force: boolean): void
    }
    analytics: {
      PostAction(name: string): void
      PostResponseTime(requestId: number, milliseconds: number): void
    }
    platform: {
      /** A released game: developers' notes stay hidden. */
      readonly prod: boolean
      /** The device's language, where the edition knows it. */
      readonly defaultLanguage?: string
      /** Whether the player may choose the language. */
      canChangeLaunguage(): boolean
      /** The file operations of editions that have them, and the folder for the game's own files. */
      downloadFile?(options: DownloadToFile): void
      getFileSystemManager?(): PlatformFiles | null
      readonly userDataPath?: string
      /** Names the edition, in tables that tell them apart. */
      readonly platformSID: string
      /** Leaves the game, or starts it anew where an application can't end itself. */
      exitMiniProgram(options: object): void
      openCustomerServiceConversation(options: { sessionFrom: string }): void
      /** The next login uses it. */
      saveServerToken(token: string): void
      /** The platform's answer comes at once, or never. */
      sendDataToServer?(options: { dataType: string; success(answer: { res: string }): void }): void
      /** Forgets it, and goes on. */
      updateServerToken(goOn: () => void, owner: object | null): void
      /** True where the profile has requests of its own. */
      readonly disableOldUpdatePlayerInfo?: boolean
      readonly enableCheckUserAutherBeforeGetUserInfo?: boolean
      disableGetUserInfoApi?(): boolean
      /** The request that brings the platform's profile to the server, where there is one. */
      submitPlatformRequestId?(): RequestId | undefined
      getSetting?(options: { success(result: Record<string, any>): void }): void
      getUserInfo(options: { success(result: Record<string, any>): void }): void
      /** The built-in head pictures, the usual one first. */
      getHeadFileNames(): string[]
      /** Values in the platform's own keeping, where it has one. */
      getStorageSync?(key: string): unknown
      setStorageSync?(key: string, value: unknown): void
      readonly canPay: boolean
      /** The edition invites players to make the game a favourite. */
      readonly canShowMiniProTip: boolean
    }
    activity: {
      activityStateUpdate(state: Record<string, any>): void
      UpdateActivityData(activity: Record<string, any>): void
    }
    worldMap: WorldMapPushes
    /** How the game was started, and on what. */
    launch: { readonly Platform: string }
    alliance: { checkPushAllianceFakeGift(): void }
    guideData: { pushNPCTalk(kind: string): void }
    coinTree: { GetSharkMoneyTreeData(): void }
    /** The offers for money. */
    exchange: { serverExchangeListPush(catalogue: Record<string, any>): void }
    share: {
      lum_doUserInfoUpdate(): void
      /** Once a second, with the seconds since the last time. */
      lum_shareframeSync1000MS(dt: number): void
    }
    welcomeReward: {
      isHaveWelcomeRewardShareBox(): boolean
      checkWelcomeReward(hadIt: boolean): void
    }
  }
}

/** Each takes the push as it came. */
export interface WorldMapPushes {
  PushMarchInfo(march: Record<string, any>): void
  PushUserMarchInfo(march: Record<string, any>): void
  PushMarchAttackMonsterFinish(result: Record<string, any>): void
  PushWorldMapTileInfo(tiles: Record<string, any>): void
  PushTerritoryInfo(territory: Record<string, any>): void
  /** The player's city stands elsewhere now. */
  PushWorldMapMyPointChange(point: Record<string, any>): void
}
