const BANDS = [
  { from: 90, text: '112232', color: '#ff6600' },
  { from: 75, text: '112233', color: '#9d66e7' },
  { from: 60, text: '112234', color: '#3c71de' },
  { from: Number.NEGATIVE_INFINITY, text: '112235', color: '#6bd800' },
] as const

/** In words, what the island brings of what it could, in per cent. */
export const rateIncome = (percent: number) => BANDS.find(({ from }) => percent >= from) ?? BANDS[3]
