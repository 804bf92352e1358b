import { GameDefine } from '@/core/const'
import { WELCOME_LEVEL } from '@/core/const/offers'
import { SETTING } from '@/core/const/settings'
import { GameTools } from '@/core/tools'
import { DATA, GLOBAL } from '@/data'
import { service, withService } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { UI } from '@/ui'

const { FunctionKey } = GameDefine
const FIRST_CHARGE_OFFER = 13003
/** The setting for the level from which the hero offer pops up, and that level without the setting. */
const HERO_OFFER = { setting: SETTING.heroOfferLevel, level: 8 }
const PROMPT = { key: 'IS_FIRST_LESS_COIN', fromLevel: 5, toLevel: 15 }

/** What opens by itself once in a run when the player is home, and the offer for one who lacks coins. */
export const welcomePopups = {
  PopupWelcomeUI(): void {
    if (service('tutorial').IsInGuide || GLOBAL.WelcomeUIShowed) return
    GLOBAL.WelcomeUIShowed = true
    if (!GLOBAL.skipsWelcome) openWelcomePopup()
  },

  /** Offers the first purchase to a player who lacks coins, once on a device. True when it has opened. */
  judgeIfShowFirstCharge(): boolean {
    const { Level } = DATA.UserData
    const isDue = !LocalStorageUtils.get(PROMPT.key) && Level >= PROMPT.fromLevel && Level <= PROMPT.toLevel
    if (!isDue || !canBuyFirstCharge()) return false
    UI.OpenUI('firstChargeBenefitPanel')
    LocalStorageUtils.set(PROMPT.key, 1)
    return true
  },
}

/** Opens the first popup that has something to offer, if any does. */
function openWelcomePopup(): void {
  if (DATA.UserData.Level < WELCOME_LEVEL) return
  if (canBuyFirstCharge()) return UI.OpenUI('firstChargeBenefitPanel')
  if (canBuyHero()) return UI.OpenUI('HeroGiftSSRPanel')
  if (service('exchange').AutoPopupView()) return
  if (service('activity').checkPopUpSevenDayReward()) return
  withService('allianceHelp', welfare => welfare.AutoPupupView())
}

function canBuyFirstCharge(): boolean {
  const offers = service('exchange')
  return Boolean(offers.canPay && offers.getCanPayExchangeConfigById(FIRST_CHARGE_OFFER))
}

function canBuyHero(): boolean {
  const { UserData } = DATA
  const level = Number.parseInt(GameTools.getDataConfigData(HERO_OFFER.setting) || `${HERO_OFFER.level}`, 10)
  const isOn =
    UserData.FunctionOn(FunctionKey.hero_gift_pop) && UserData.FunctionOn(FunctionKey.hero_gift_icon_show)
  return isOn && UserData.Level >= level && Boolean(service('exchange').isHeroGiftCanBuy())
}
