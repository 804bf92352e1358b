import type { GameDefine } from '@/core/const'
import type { Node, Point } from '@/engine'

/**
 * What the connection, its pushes and the player's state ask of the layers above them. Any of it may be missing: in
 * a tool, or while the game starts.
 */
declare module '@/framework/service' {
  interface Services {
    /** Flies icons of a reward to their counters. `done` runs once, also when nothing can fly. */
    resFly: {
      Fly(
        from: Node,
        reward: object | null,
        rate?: number,
        delay?: number,
        target?: Node | null,
        done?: (() => void) | null,
        layer?: Node | null,
      ): void
      FlyFromPos(
        from: Point,
        reward: object | null,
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
    activity: {
      connect(): void
      activityStateUpdate(state: Record<string, any>): void
      UpdateActivityData(activity: Record<string, any>): void
    }
    worldMap: WorldMapPushes & {
      /** Where it opens next. */
      jumpToCoord: Point | null
      /** The player's city begins there. */
      chooseWorldArea(area: number): void
    }
    alliance: {
      checkPushAllianceFakeGift(): void
      /** Opens the player's alliance, or the way into one. */
      onAllianceBtnClick(): void
      JoinAlliance(allianceId: number | string): void
      /** Asks where the alliance's land is. */
      getTerritoryInfo(): void
    }
    guideData: {
      readonly GuideStep: number
      /** The map's camera stands still meanwhile. */
      checkGuideProductArmy(): boolean
      /** Whether this player gets the new tutorial. */
      playerNewGuide(): boolean
      /** From the login reply: the step, or nothing when the server keeps none. */
      initCurGuideStep(step: unknown): void
      pushNPCTalk(kind: string): void
    }
    coinTree: { GetSharkMoneyTreeData(): void }
    /** The offers for money. */
    exchange: {
      /** The player can pay here. */
      readonly canPay: boolean
      connect(): void
      /** The gift shop's first tab, if there is anything to buy. */
      openBasePayView(): void
      serverExchangeListPush(catalogue: Record<string, any>): void
      /** The offer, while the player can buy it. */
      getCanPayExchangeConfigById(id: number | string): { product_id?: number | string } | undefined
    }
    share: {
      /** Starts the share service for this player. */
      lum_doShareSDkInit(): void
      qnOnshowAction(shown?: object): void
      lum_doUserInfoUpdate(): void
      /** Once a second, with the seconds since the last time. */
      lum_shareframeSync1000MS(dt: number): void
      /** Which of the accepted ways the player has at a share point now. `accepted` is 1 for shares, 2 for videos. */
      LumShareSDKGetShareType(
        point: number,
        accepted: number,
        answer: (type: GameDefine.ILumShareType) => void,
      ): void
      /**
       * Shares, or plays a rewarded video, for a share point. The callbacks also learn whether the player left the game
       * meanwhile, and after how many seconds he was offered a hint, or -1.
       */
      LumShareSDKDoAction(
        point: number,
        action: GameDefine.ILumShareType,
        custom: object | null,
        done: {
          success(wasAway?: boolean, hintDelay?: number): void
          fail(code: number, wasAway?: boolean, hintDelay?: number): void
        },
      ): void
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
