import type { Feature } from '../core/Feature'
import { at, seconds } from '../core/time'
import { allOrNothing } from '../core/transaction'
import { fundedOrders, settleAll } from './publisher/orders'
import { orderTime, payWithCoins } from './wallet'

/** Seconds after a login in which the client sends its own notices, and gets ready to show what is delivered. */
const PATIENCE = 10

export default {
  welcome(player) {
    const orders = fundedOrders(player)
    if (orders.length > 0) at(seconds() + PATIENCE, () => allOrNothing(() => settleAll(player, orders)))
  },
  answers: {
    SendPayToServer({ player, params: { guid, exchangeId, price, time } }) {
      const payment = { transId: guid, goodsId: exchangeId, price, time: orderTime(player, time) }
      payWithCoins(player, payment)
      return {}
    },
  },
} satisfies Feature
