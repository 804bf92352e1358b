import { PayResult } from '@/core/const/messages/PayMsgs'
import { host } from '@/engine'
import type { StorePayment } from '@/platform/app/storeProtocol'
import { COINS_A_YUAN } from '@/platform/publisher/pay/coins'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { deliverNothing, takePayment } from '../offers/payments'
import { findOffer } from '../offers/sales'

/** Milliseconds that nobody takes from his order until he pays. */
const LONGEST_ORDER = 600_000

const newWallet = () => ({ coins: 0, toppedUp: 0, topUps: new Set<string>(), orders: new Set<string>() })
const walletsOf = sharedSlice(() => new Map<string, ReturnType<typeof newWallet>>())

/**
 * An account's coins at the mini-game platform, with the ids of the top-ups and orders that moved them. All its characters
 * pay from them, so the first world keeps them.
 */
export function walletOf({ server, account }: Player): ReturnType<typeof newWallet> {
  const wallets = walletsOf(server.worlds[0]!)
  if (!wallets.has(account)) wallets.set(account, newWallet())
  return wallets.get(account)!
}

/** False for a top-up that is booked already. */
export function topUp(player: Player, id: string, coins: number): boolean {
  const wallet = walletOf(player)
  if (wallet.topUps.has(id)) return false
  wallet.topUps.add(id)
  wallet.toppedUp = host().now()
  wallet.coins += coins
  return true
}

/** When the player has ordered, in milliseconds. His phone says it, whose clock may be slow. */
export const orderTime = (player: Player, time: number): number =>
  Math.max(time, walletOf(player).toppedUp - LONGEST_ORDER)

/** Pays an order from the wallet. Only the coins count, not what the client says that the platform answered. */
export function payWithCoins(player: Player, payment: StorePayment): void {
  const { transId, goodsId, price } = payment
  const [wallet, cost] = [walletOf(player), price * COINS_A_YUAN]
  if (wallet.orders.has(transId)) return deliverNothing(player, PayResult.Repeated, transId, goodsId)
  if (findOffer(goodsId)?.product_id !== price || wallet.coins < cost)
    return deliverNothing(player, PayResult.Refused, transId, goodsId)
  wallet.coins -= cost
  wallet.orders.add(transId)
  takePayment(player, payment)
}
