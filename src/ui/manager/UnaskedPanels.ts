interface Opening {
  open: () => void
  /** It can also wait until the finger has led the player to what he wanted. */
  isPatient: boolean
}

/** Panels that come by themselves, in the order in which they came. */
export class UnaskedPanels {
  private readonly openings: Opening[] = []

  /** `isClear` tells whether no other panel is left to cover, `isOnTheWay` whether the finger leads the player. */
  constructor(
    private readonly isClear: () => boolean,
    private readonly isOnTheWay: () => boolean,
  ) {}

  get isEmpty(): boolean {
    return this.openings.length === 0
  }

  add(open: () => void, isPatient: boolean): void {
    this.openings.push({ open, isPatient })
  }

  /** Each panel that opens holds back the next. */
  openNext(): void {
    while (this.isClear()) {
      const next = this.openings.findIndex(({ isPatient }) => !isPatient || !this.isOnTheWay())
      if (next < 0) return
      this.openings.splice(next, 1)[0]!.open()
    }
  }
}
