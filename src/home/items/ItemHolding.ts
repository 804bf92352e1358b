/**
 * The item in the player's hand: picked up with arrows, name and marks, dragged, long-pressed, put down; and the bar that
 * fills while something happens to it.
 */
export class ItemHolding {
  /** The player has picked it up. */
  Holding = false
  /** It may be picked up: no merge plays on it. */
  SelectEnable = true
  /** Its bar is filling. */
  AnimeRunning = false

  HoldingDown(): void {}
  /** A step of the long press. */
  HoldingUpdate(): void {}
}
