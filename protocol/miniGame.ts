import { count, type Described, describeRequests, id, request, text, z } from './core'

export const requests = describeRequests({
  /**
   * The platform's answer to a payment, with its error if it refused. The outcome comes as `PUSH_PAY_TO_SERVER`,
   * whose `orderId` is the `guid`.
   */
  SendPayToServer: request({
    exchangeId: id,
    product_id: count,
    price: count,
    buyQuantity: count,
    guid: text,
    time: z.number(),
    errMsg: text.optional(),
    errCode: z.union([z.number(), text]).optional(),
  }),
  /** The player's profile in the platform's own words. */
  SubmitPlatformProfile: request(
    z.looseObject({
      nickName: text.optional(),
      avatarUrl: text.optional(),
      gender: z.number().optional(),
    }),
  ),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
