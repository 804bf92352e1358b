import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { levelFromSetting } from '@/ui/slots'
import type { ExchangeController } from '../ExchangeController'

const { FunctionKey, GiftShopTabType: Tab, GiftType } = GameDefine

export interface ShopTab {
  type: GameDefine.GiftShopTabType
  /** Without it the tab is always there. */
  shows?(offers: ExchangeController): boolean
  /** Its row of "exchange_page", which orders the strip. */
  page: number
  /** Posted to analytics at each selection. */
  action: string
  /** A text id. */
  text: string
  /** The number of its picture when selected; the next number is the resting one. */
  mark: number
  /** The prefab of its view, below `assets/ko_prefab/`. */
  view: string
  /** When the view's `init` is called: once it is made, or at each selection too. Others fill themselves. */
  init?: 'once' | 'always'
}

const isOn = (key: GameDefine.FunctionKey) => DATA.UserData.FunctionOn(key)
const limitedShopLevel = levelFromSetting(SETTING.limitedShopLevel)
const [FIRST, LAST] = [1, 999]

/** Tabs of equal order stand as they do here. */
const TABS: readonly ShopTab[] = [
  {
    type: Tab.WEEKLY_CARD_GIFT,
    shows: offers => offers.isWeeklyCardShow(),
    page: 3,
    action: 'ExClickWeeklyCard',
    text: '102097',
    mark: 5,
    view: 'giftshop/prefabWeeklyCardNode',
    init: 'once',
  },
  {
    type: Tab.HERO_GIFT,
    shows: offers => offers.isHeroGiftCanBuy(),
    page: 6,
    action: 'ExClickHeroGift',
    text: 'exchange_name_12001',
    mark: 23,
    view: 'ui/prefabHeroGiftNode',
    init: 'always',
  },
  {
    type: Tab.PREFERENTIAL_GIFT,
    shows: offers => offers.isPreferentialCanBuy(),
    page: 7,
    action: 'ExClickPreferential',
    text: '102096',
    mark: 17,
    view: 'ui/prefabPreferentialGiftNode',
    init: 'always',
  },
  {
    type: Tab.DAILY_BAG,
    shows: offers => offers.isPreferentialCanBuy(GiftType.DAILY_BAG) && isOn(FunctionKey.daily_gift),
    page: 12,
    action: 'ExClickDailyBag',
    text: 'daily_gift',
    mark: 33,
    view: 'ui/prefabPreferentialGiftNode',
    init: 'always',
  },
  {
    type: Tab.ACTIVITY_GIFT,
    shows: offers => offers.isActivityGiftCanBuy(),
    page: 11,
    action: 'ExClickActivityGift',
    text: 'convert_001',
    mark: 37,
    view: 'ui/prefabActivityGiftNode',
    init: 'always',
  },
  {
    type: Tab.SUPPLY_GIFT,
    page: 5,
    action: 'ExClickSupplygift',
    text: 'public122',
    mark: 27,
    view: 'giftshop/prefabSupplyGiftNode',
  },
  {
    type: Tab.GROWTH_FUND_GIFT,
    shows: offers => offers.isGrowthFundShow(),
    page: 4,
    action: 'ExClickGrowthfund',
    text: '107203',
    mark: 7,
    view: 'giftshop/prefabGrowthFundGiftNode',
  },
  {
    type: Tab.CRYSTAL_GIFT,
    shows: offers => offers.isCrystalGiftCanBuy(),
    page: 8,
    action: 'ExClickCrystal',
    text: 'crystal_004',
    mark: 25,
    view: 'giftshop/prefabCrystalGiftNode',
    init: 'always',
  },
  {
    type: Tab.HEROSKIN_GIFT,
    shows: offers => offers.isHeroSkinGiftCanBuy(),
    page: 13,
    action: 'ExClickHeroSkin',
    text: 'public406',
    mark: 35,
    view: 'ui/prefabHeroGiftNode',
    init: 'always',
  },
  {
    type: Tab.BASE_GIFT,
    shows: offers => offers.canPay,
    page: 1,
    action: 'ExClickBaserecharge',
    text: '102098',
    mark: 9,
    view: 'ui/prefabBaseRechargeNode',
    init: 'once',
  },
  {
    type: Tab.ITEM_SHOP,
    shows: offers => offers.isHaveShop(),
    page: 2,
    action: 'ExClickShop',
    text: '102099',
    mark: 11,
    view: 'ui/prefabShopNode',
    init: 'always',
  },
  {
    type: Tab.LIMITED_SHOP,
    shows: () => isOn(FunctionKey.Limited_Shop) && DATA.UserData.Level >= limitedShopLevel(),
    page: 10,
    action: 'ExClickShop',
    text: 'shop_limit_name',
    mark: 31,
    view: '__subpack/prefabLimitedShopNode',
  },
  {
    type: Tab.VIP_SHOP,
    page: 9,
    action: 'ExClickVipShop',
    text: 'vip005',
    mark: 29,
    view: 'ui/prefabVipShopNode',
  },
]

/** The name of a tab's cell and of its view. */
export const keyOf = ({ type }: ShopTab): string => Tab[type]

/** The tabs of the strip, in their order. At an opening, what has nothing to sell now goes last. */
export function shownTabs(isOpening: boolean): ShopTab[] {
  const offers = service('exchange')
  const orderOf = ({ type, page }: ShopTab) =>
    (isOpening && openingOrder(type, offers)) ||
    TABLE.getTableDataById('exchange_page', page)?.page_order ||
    0
  return TABS.filter(tab => tab.shows?.(offers) ?? true).sort((a, b) => orderOf(a) - orderOf(b))
}

function openingOrder(type: GameDefine.GiftShopTabType, offers: ExchangeController): number | undefined {
  if (type === Tab.GROWTH_FUND_GIFT && offers.isGrowthFundBuy()) return LAST
  if (type === Tab.WEEKLY_CARD_GIFT && offers.isWeeklyCardInTime()) return LAST
  if (type !== Tab.LIMITED_SHOP) return undefined
  return DATA.ServerTime < DATA.UserData.LimitedShopData.StartTime ? LAST : FIRST
}
