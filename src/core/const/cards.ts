/** The cards of the card flip, row by row from the upper left. */
export const CARD_POSITIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9]

/** The rows, the columns and the diagonals that can pay. */
export const CARD_LINES = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
  [1, 4, 7],
  [2, 5, 8],
  [3, 6, 9],
  [1, 5, 9],
  [3, 5, 7],
]
