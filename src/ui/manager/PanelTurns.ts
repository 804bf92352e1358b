import type { UIDataInfo } from '../panels'

/** Panels that show one at a time: the first is shown, the others wait for their turn. */
export class PanelTurns {
  private readonly turns: { panel: UIDataInfo; value: unknown }[] = []

  constructor(private readonly open: (panel: UIDataInfo, para: unknown[]) => void) {}

  /** A panel takes its turn with a single argument. It waits only once: who asks for it again is dropped. */
  take(panel: UIDataInfo, value: unknown): void {
    if (!this.has(panel.name) && this.turns.push({ panel, value }) === 1) this.openFirst()
  }

  /** The panel has gone, or isn't wanted any more. */
  end(name: string | undefined): void {
    const place = this.turns.findIndex(({ panel }) => panel.name === name)
    if (place < 0) return
    this.turns.splice(place, 1)
    if (place === 0) this.openFirst()
  }

  /** The name of the panel that is shown. */
  get shown(): string | undefined {
    return this.turns[0]?.panel.name
  }

  has(name: string): boolean {
    return this.turns.some(({ panel }) => panel.name === name)
  }

  private openFirst() {
    const [first] = this.turns
    if (first) this.open(first.panel, [first.value])
  }
}
