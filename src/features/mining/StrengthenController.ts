import type { Params, Payload, Sendable } from '#/protocol'
import type { Id } from '#/protocol/core'
import type { Exchange } from '#/protocol/exchanges'
import type { MineRecord } from '#/protocol/mining'
import type { ItemAmount } from '#/protocol/rewards'
import { DATA } from '@/data'
import { ORE_EXCHANGE } from '@/data/alliance'
import { type Reply, RequestId, SingleRequest } from '@/net'

type Done<T> = (result: T) => void

/**
 * Sends the requests of the mine and of alliance exchanges, and stores their replies. Callbacks run only after a
 * success. A request that is still on its way is not sent again, so a double tap spends once.
 */
export class StrengthenController {
  private readonly requests = new SingleRequest()

  startUserMine(callBack?: Done<MineRecord>): void {
    this.send(RequestId.START_MINE, {}, mine => storeMine(mine, callBack))
  }

  /** Collects what has been mined. */
  getUserMine(callBack?: Done<MineRecord>): void {
    this.send(RequestId.AWARD_MINE, {}, mine => storeMine(mine, callBack))
  }

  /** Makes a recipe. */
  BUILD_IN_MINE(id: number, callBack?: Done<object>): void {
    this.send(RequestId.BUILD_IN_MINE, { id }, reply => callBack?.(reply))
  }

  RequestAllianceExchangeHandler(
    items: ItemAmount[],
    goalItems: ItemAmount[],
    callBack?: Done<Exchange>,
    type = ORE_EXCHANGE,
  ): void {
    this.send(RequestId.RequestAllianceExchangeHandler, { type, items, goalItems }, exchange => {
      // The player may have left the alliance while the answer was on its way.
      if (DATA.UserData.Alliance.isInAlliance()) DATA.UserData.addExchange(exchange)
      callBack?.(exchange)
    })
  }

  /** `answered` also runs after a refusal. */
  CancelAllianceExchangeHandler(callBack?: Done<Exchange>, type = ORE_EXCHANGE, answered?: () => void): void {
    const cancelled = (exchange: Exchange) => storeExchange(exchange, callBack)
    this.send(RequestId.CancelAllianceExchangeHandler, { type }, cancelled, answered)
  }

  /** Fulfils another member's request. */
  HelpAllianceExchangeHandler(uid: Id, callBack?: Done<Exchange>, type = ORE_EXCHANGE): void {
    this.send(RequestId.HelpAllianceExchangeHandler, { requestUid: uid, type }, exchange =>
      storeExchange(exchange, callBack),
    )
  }

  private send<R extends RequestId>(
    request: Sendable<R>,
    params: Params<R>,
    done: Done<NonNullable<Reply<Payload<R>>['data']>>,
    answered?: () => void,
  ) {
    this.requests.send<R>(request, params, ({ data }) => {
      if (data) done(data)
      answered?.()
    })
  }
}

function storeMine(mine: MineRecord, callBack?: Done<MineRecord>) {
  DATA.UserData.SetStrengthenData(mine)
  callBack?.(mine)
}

function storeExchange(exchange: Exchange, callBack?: Done<Exchange>) {
  DATA.UserData.replaceExchange(exchange)
  callBack?.(exchange)
}
