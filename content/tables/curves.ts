/**
 * The numbers that tables share. Everything a player buys or earns follows these curves, so that a change
 * here moves prices, incomes and rewards together.
 */

const { round } = Math

export const PLAYER_LEVELS = 50
export const HOUSE_LEVELS = 50
export const UNIT_LEVELS = 52
/** Buildings and units have a picture of their own up to this level; later ones keep the last. */
export const LOOKS = 10
/** Houses, which players merge most, have more. */
export const houseLook = (level: number) => Math.min(level, 20)
export const look = (level: number) => Math.min(level, LOOKS)

/** Coins that a house of this level makes a minute. */
export const houseIncome = (level: number) => round(10 * 2.1 ** (level - 1))
export const housePrice = (level: number) => round(50 * 2.1 ** (level - 1))

/** What a player of this level really earns a minute: his houses lag some levels behind him. */
export const income = (playerLevel: number) => round(60 * 1.55 ** (playerLevel - 1))

/** Experience since the start of the game at which a player level ends. */
export const experienceAt = (playerLevel: number) => round((100 * (1.6 ** playerLevel - 1)) / 0.6)
/** Experience that a player level takes in all. */
export const experienceOf = (playerLevel: number) =>
  experienceAt(playerLevel) - (playerLevel > 1 ? experienceAt(playerLevel - 1) : 0)

export const unitPower = (level: number) => round(10 * 2.2 ** (level - 1))
export const unitPrice = (level: number) => round(20 * 2.1 ** (level - 1))

/** The unit that an army building trains, by the building's level. */
export const TRAINED = [1, 2, 4, 7, 10, 14, 19, 24, 30, 37]
/** The player level from which the building that trains this unit is sold; only the first one comes earlier. */
export const trainedFrom = (unit: number) => unit + 5
