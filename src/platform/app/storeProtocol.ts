// What the stand-in store and the local server agree on. No money moves, so nothing is signed.

/** One payment that the store has taken. */
export interface StorePayment {
  transId: string
  goodsId: number
  price: number
  /** When the player was asked to pay, in milliseconds by the store's clock. */
  time?: number
  /** The character that has ordered. An iPhone's store doesn't know it: there the game keeps the order. */
  uid?: string
}

/** Where the store of an Android phone reports its payments: a POST with `account`, `uid` and `receipt` in the query. */
export const STORE_NOTICE_PATH = '/standInStore/paid'

export const writeReceipt = ({ transId, goodsId, price, time }: StorePayment): string =>
  `stand-in/${transId}/${goodsId}/${price}/${time ?? ''}`

export function readReceipt(receipt: string): StorePayment | undefined {
  const [, transId, goodsId, price, time] =
    /^stand-in\/([\w-]{1,80})\/(\d+)\/(\d+)(?:\/(\d*))?$/.exec(receipt) ?? []
  if (!transId) return undefined
  return { transId, goodsId: Number(goodsId), price: Number(price), time: Number(time) || undefined }
}
