// Shared by the client and the local server, which must agree to the coin.

interface Building {
  group: number
  level: number
  build_coin: number
}

/** A research that puts a building on the build bar also costs the price of each lower one of its family that stands. */
export const researchCoins = (coin: number, opened: Building, standing: readonly Building[]): number =>
  standing
    .filter(({ group, level }) => group === opened.group && level < opened.level)
    .reduce((sum, { build_coin }) => sum + build_coin, coin)

/** Rounds a discounted price up. The margin keeps 1100 / 1.1 at 1000. */
export const wholeCoins = (price: number): number => Math.max(0, Math.ceil(price - 1e-6))
