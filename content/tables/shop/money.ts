/** The stores' price tiers, each named by its amount in CNY. */
export const MONEY_PRICES = [
  { CNY: '6', USD: '0.99', JPY: '120', RUB: '75' },
  { CNY: '30', USD: '4.99', JPY: '610', RUB: '375' },
  { CNY: '68', USD: '9.99', JPY: '1220', RUB: '750' },
  { CNY: '128', USD: '19.99', JPY: '2440', RUB: '1500' },
  { CNY: '328', USD: '49.99', JPY: '6100', RUB: '3750' },
  { CNY: '648', USD: '99.99', JPY: '12000', RUB: '7500' },
]

export const TIERS = MONEY_PRICES.map(({ CNY }) => Number(CNY))

/**
 * What one price is of a higher one, in per cent and named in CNY. All players read the same discount, so the currency
 * in which one saves least decides.
 */
export function payableShare(cny: number, higher: number): number {
  const [now, before] = [cny, higher].map(tier => MONEY_PRICES[TIERS.indexOf(tier)]!)
  const currencies = Object.keys(now!) as (keyof (typeof MONEY_PRICES)[number])[]
  return Math.max(...currencies.map(name => Math.ceil((100 * Number(now![name])) / Number(before![name]))))
}

export const CURRENCY_SIGNS = { CNY: '¥', USD: '$', JPY: '¥', RUB: '₽' }
