import { GameDefine } from '@/core/const'
import { DATA, GLOBAL } from '@/data'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { levelFromSetting } from '@/ui/slots'

const { LIMIT_GIFT } = GameDefine.GiftType
const popupLevel = levelFromSetting(23139, 6)

/**
 * Opens the offers that come by themselves, while the main screen is there. A new level brings them together with its
 * news, which go first.
 */
export class OfferPopups extends ComponentBase {
  static override readonly hears = hearing<OfferPopups>({
    PlayerLevelUpUpdate: 'firstChargePoPUp',
    LIMIT_TIME_GIFT_CHAGNE: 'limitGiftPopUp',
  })

  firstChargePoPUp(): void {
    const [{ UserData }, offers] = [DATA, service('exchange')]
    const isOn = UserData.FunctionOn(GameDefine.FunctionKey.first_purchase_level_pop)
    if (UserData.Level !== popupLevel() || !isOn || !mayPopUp()) return
    const isDue = () => mayPopUp() && offers.canPay && offers.getFirstChargeOffer()
    openInPassing(() => isDue() && UI.OpenUI('firstChargeBenefitPanel'))
  }

  limitGiftPopUp(): void {
    const isDue = () =>
      mayPopUp() && service('exchange').getCanPayExchangeConfigArrayByType(LIMIT_GIFT).length > 0
    openInPassing(() => isDue() && UI.OpenUI('LimitTimePanel'))
  }
}

/** Waits while the finger leads the player: it would lose its way when he closes the offer. */
function openInPassing(open: () => void): void {
  const look = () => (service('taskGuide').Guiding ? UI.cpnScheduleOnce(UI, wait, 1) : open())
  const wait = () => UI.openWhenClear(look)
  wait()
}

const mayPopUp = () => !GLOBAL.skipsWelcome && UI.hasMainScreen
