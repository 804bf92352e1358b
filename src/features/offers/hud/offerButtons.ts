/*
 * Describes the offers' buttons on the main screen as plain entries: where each stands, when it
 * shows, what it says and what a tap opens. The entries hold no state; their functions ask the
 * `exchange` service and the player's data anew at each draw. A button is therefore only as fresh
 * as its last draw, which comes from its `events` or, with `everySecond`, from the clock. The
 * countdowns share `timeLeft`, and both monthly cards come from one builder.
 */
import { SceneName } from '@/boot/scenes'
import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'
import { type Entry, levelFromSetting, MainUiUnlockLv } from '@/ui/slots'
import { MONTHLYCARD_GIFT_ID_1, MONTHLYCARD_GIFT_ID_2 } from '../catalogue/offerIds'
import { tabsWithRedDot } from '../shop/redDots'

const { FakeActivityId, FunctionKey, GiftType } = GameDefine
/** Below this level a first-pay offer turns the shop's button into a gift. */
const GIFT_FACE_BELOW = 15
const PUBLIC_ACCOUNT_LEVEL = 15

/**
 * Looked up at each call, not once at load: feature.ts imports this module before its own
 * `provide('exchange')` runs.
 */
const offers = () => service('exchange')
const events = [EventId.Exchange_Update] as const

/** Seconds that the first offer of a kind still runs; 0 or less without one, and for one that never ends. */
const timeLeft = (type: GameDefine.GiftType) =>
  (offers().getCanPayExchangeConfigArrayByType(type)[0]?.serverEndTime ?? 0) - DATA.ServerTime

/** Only a pack of shards counts down, and only while no hero's own pack stands before it. */
function heroGiftText(): string {
  // A hero's own pack sets the time to 0 even when shards are on sale, so the two never mix in one
  // label.
  const left = offers().isPreferentialCanBuy(GiftType.HERO_GIFT) ? 0 : timeLeft(GiftType.HERO_FRAG_GIFT)
  // When the formatted time comes back empty, `||` falls back on the general label.
  return GameTools.getSimpleTimeShow(left) || LOCAL.getText('main_hero_pack')
}

function showsGiftFace(): boolean {
  // At level 14 a first-pay offer is enough for the gift; from level 15 on only
  // `isPreferentialCanBuy` decides.
  const hasFirstPay = DATA.UserData.Level < GIFT_FACE_BELOW && offers().getFirstExchangeConfig() !== null
  return hasFirstPay || offers().isPreferentialCanBuy()
}

/** It shows while the card runs or can be bought. */
function monthlyCard(id: number, order: number, action: string): Entry {
  return {
    slot: 'left',
    order,
    icon: 'icon/calendar',
    text: 'main_monthly_card',
    events: [...events, EventId.MonthlyCardRewardUpdate],
    everySecond: true,
    when: () => offers().isMonthlyCardShowById(id),
    redPoint: () => offers().isMonthlyCardHaveReward(id),
    onTap() {
      service('analytics').PostAction(action)
      offers().openMonthlyCardById(id)
    },
  }
}

/** The offers' buttons on the main screen. Those that depend on the clock are drawn every second. */
export const offerButtons = {
  firstChargeNode: {
    slot: 'offers',
    order: 10,
    icon: 'icon/gift',
    text: 'main_first_pack',
    level: levelFromSetting(23110, 3),
    events: [...events, 'FIRSTCHARGEBENEFITDATACHANGE'],
    // No clock redraws this button, so a change must reach it through its events; the panel emits
    // the second one when a payment ends.
    when: () => offers().canPay && offers().getFirstChargeOffer() !== null,
    onTap: () => UI.OpenUI('firstChargeBenefitPanel'),
  },
  giftShopNode: {
    slot: 'right',
    order: 30,
    icon: sprite =>
      GameTools.setSpriteFrame(showsGiftFace() ? 'offers/shop_with_gift' : 'icon/chest3', sprite),
    text: '102093',
    scene: SceneName.HOME,
    level: MainUiUnlockLv.rightIconsNode2,
    events: [...events, 'CHECK_SHOP_RED_DOT'],
    everySecond: true,
    when: () => offers().isGiftShopIconShow(),
    // Counts the tabs that have a dot, not the rewards within them.
    redPoint: () => tabsWithRedDot().length,
    onTap() {
      service('analytics').PostAction('ExMainUIGiftShop')
      offers().tryShow()
    },
  },
  limitedTimeNode: {
    slot: 'right',
    order: 40,
    icon: 'offers/timed_gift',
    text: () => GameTools.getSimpleTimeShow(timeLeft(GiftType.LIMIT_GIFT), true),
    events,
    everySecond: true,
    // With an end at 1000 and a server time of 940 it shows 60 seconds; at 1000 the result is 0
    // and the next draw hides it. Without an offer the result is negative, which hides it too.
    when: () => timeLeft(GiftType.LIMIT_GIFT) > 0,
    onTap: () => UI.OpenUI('LimitTimePanel'),
  },
  monthlyCardNode: monthlyCard(MONTHLYCARD_GIFT_ID_1, 10, 'ExMainUIMonthlyCard'),
  monthlyCardNode2: monthlyCard(MONTHLYCARD_GIFT_ID_2, 11, 'ExMainUIMonthlyCard2'),
  herogiftNode: {
    slot: 'left',
    order: 20,
    icon: 'icon/shardLegend',
    text: heroGiftText,
    level: levelFromSetting(SETTING.heroOfferLevel, 8),
    switch: FunctionKey.hero_gift_icon_show,
    events,
    everySecond: true,
    when: () => offers().isHeroGiftCanBuy(),
    onTap: () => UI.OpenUI('HeroGiftSSRPanel'),
  },
  pubAddrGuideNode: {
    slot: 'left',
    order: 50,
    icon: 'icon/horn',
    text: 'main_follow_us',
    level: PUBLIC_ACCOUNT_LEVEL,
    // Compared strictly with 0, so a missing value keeps the button hidden as well.
    when: () => !PlatformCommon.disablePubAddrActivity && DATA.UserData.SubWxPubAcctReward === 0,
    onTap: () => UI.OpenUI('ActivityPanel', { activityId: FakeActivityId.PublicAddress }),
  },
} satisfies Record<string, Entry>
