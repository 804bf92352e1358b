import { service } from '@/framework/service'

export const ADD_UP_CHARGE = 66
/** The offers of the second purchase. */
const SECOND_CHARGES = [13003, 13004]

/** The button takes its place on the main screen once the offers for the first purchases have left theirs. */
export function showsAddUpCharge(): boolean {
  const offers = service('exchange')
  return (
    service('activity').getActivityByActivityId(ADD_UP_CHARGE) !== null &&
    offers.canPay &&
    !offers.getFirstChargeOffer() &&
    !SECOND_CHARGES.some(id => offers.getCanPayExchangeConfigById(id))
  )
}
