import { GameDefine } from '@/core/const'
import type { ExchangeConfig } from '@/data/offers'
import { service } from '@/framework/service'

const { GiftType } = GameDefine

/** The hero offer to show: a hero's own pack goes before any pack of shards. */
export const heroOffer = (): ExchangeConfig | undefined =>
  [GiftType.HERO_GIFT, GiftType.HERO_FRAG_GIFT].flatMap(type =>
    service('exchange').getCanPayExchangeConfigArrayByType(type),
  )[0]
