/** The stores' price tiers, each named by its amount in CNY. */
export const MONEY_PRICES = [
  { CNY: '6', USD: '0.99', JPY: '120', RUB: '75' },
  { CNY: '30', USD: '4.99', JPY: '610', RUB: '379' },
  { CNY: '68', USD: '9.99', JPY: '1220', RUB: '749' },
  { CNY: '128', USD: '19.99', JPY: '2440', RUB: '1490' },
  { CNY: '328', USD: '49.99', JPY: '6100', RUB: '3790' },
  { CNY: '648', USD: '99.99', JPY: '12000', RUB: '7490' },
]

export const TIERS = MONEY_PRICES.map(({ CNY }) => Number(CNY))

export const CURRENCY_SIGNS = { CNY: '¥', USD: '$', JPY: '¥', RUB: '₽' }
