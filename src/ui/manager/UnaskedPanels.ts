/** Panels that come by themselves, in the order in which they came. */
export class UnaskedPanels {
  private readonly openings: (() => void)[] = []

  /** `isClear` tells whether no other panel is left to cover. */
  constructor(private readonly isClear: () => boolean) {}

  get isEmpty(): boolean {
    return this.openings.length === 0
  }

  add(open: () => void): void {
    this.openings.push(open)
  }

  /** Each panel that opens holds back the next. */
  openNext(): void {
    while (!this.isEmpty && this.isClear()) this.openings.shift()!()
  }
}
