/** A payment buys coins of the platform's own currency, which the game's server then takes. */
export const COINS_A_YUAN = 10
