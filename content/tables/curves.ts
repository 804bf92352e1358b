/**
 * The numbers that tables share. Everything a player buys or earns follows these curves, so that a change
 * here moves prices, incomes and rewards together.
 */

const { round } = Math

export const PLAYER_LEVELS = 50
export const HOUSE_LEVELS = 50
export const UNIT_LEVELS = 52

/** The first evening: up to this player level something happens every few minutes. */
const FIRST_LEVELS = 10
/** The houses that a player of that level has merged. */
const FIRST_HOUSES = 6
/** By this level the houses have caught up with the player, and all grows as they do. */
const CAUGHT_UP = 15

/** How much more a player of this level earns than at the end of the first evening. */
const growth = (playerLevel: number) =>
  1.9 ** Math.max(0, Math.min(playerLevel, CAUGHT_UP) - FIRST_LEVELS) *
  1.4 ** Math.max(0, playerLevel - CAUGHT_UP)
const early = (playerLevel: number) => Math.min(playerLevel, FIRST_LEVELS) - 1

const houseCoins = (level: number) =>
  10 * 2.1 ** (Math.min(level, FIRST_HOUSES) - 1) * 1.35 ** Math.max(0, level - FIRST_HOUSES)

/** Coins that a house of this level makes a minute. */
export const houseIncome = (level: number) => round(houseCoins(level))
export const housePower = (level: number) => round(houseCoins(level) / 2)

/** What a player of this level really earns a minute: his houses lag some levels behind him. */
export const income = (playerLevel: number) => round(60 * 1.55 ** early(playerLevel) * growth(playerLevel))

/**
 * How many times as long as the first levels this one takes. They take some minutes each, those of the second evening
 * some hours, all later ones a day, in the end two and a half.
 */
export const lengthOf = (playerLevel: number) =>
  Math.min(Math.max(1, 6 ** (playerLevel - FIRST_LEVELS)), 260 * 1.03 ** (playerLevel - 14))

/** The experience by which single deeds are measured: that of the whole level, as long as levels are short. */
export const lesson = (playerLevel: number) => 100 * 1.6 ** early(playerLevel) * growth(playerLevel)

/** Experience since the start of the game at which each player level ends. */
const ends = [0]
for (let level = 1; level <= PLAYER_LEVELS; level++)
  ends.push(ends[level - 1]! + lesson(level) * lengthOf(level))
export const experienceAt = (playerLevel: number) => round(ends[playerLevel]!)
/** Experience that a player level takes in all. */
export const experienceOf = (playerLevel: number) => experienceAt(playerLevel) - experienceAt(playerLevel - 1)

/** How much more a quest of this level pays than one of the first evening, since he is longer about it. */
export const weightOf = (playerLevel: number) => Math.max(1, lengthOf(playerLevel) / 6)

/** Coins that bring this share of a level's experience when they are spent. */
export const shareOf = (playerLevel: number, share: number) => round(5 * share * experienceOf(playerLevel))

/**
 * A house pays for itself in five minutes, later ones in as much longer as levels take. Merging the first ones also
 * saves some coins; of the later ones, two of a level cost at least as much as one of the next.
 */
const housePrices = [0, 50]
for (let level = 2; level <= HOUSE_LEVELS; level++) {
  const dearest = (level <= FIRST_HOUSES ? 2.1 : 2) * housePrices[level - 1]!
  const minutes = Math.max(5, 2 * lengthOf(level + 5))
  housePrices.push(Math.min(dearest, minutes * houseCoins(level)))
}
export const housePrice = (level: number) => round(housePrices[level]!)

export const unitPower = (level: number) => round(10 * 2.2 ** (level - 1))
export const unitPrice = (level: number) => round(20 * 2.1 ** (level - 1))

/** The unit that an army building trains, by the building's level. Merging always leads beyond it. */
export const TRAINED = [1, 2, 4, 7, 9, 11, 13, 15, 17, 20]
/**
 * The player level from which the building that trains this unit is sold; only the first one comes earlier. Later ones
 * come line by line, so that each level brings some.
 */
export const trainedFrom = (unit: number, line = 1) => (unit <= 7 ? unit + 5 : round(2.5 * unit - 7) + line)
/** The player level from which research lets units merge to this level. */
export const mergedFrom = (unit: number) => Math.max(unit, 2 * unit - 10)
