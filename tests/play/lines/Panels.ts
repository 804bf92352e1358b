import type { Game } from '#/tests/play'
import type { PanelName } from '@/ui/panels'
import { lastingPanels } from './lastingPanels'
import { changes, looksOf } from './looks'
import { argumentsOf, bringThings } from './things'

/** The results of a recruiting close the first, and any other panel the second. The chooser opens them alone. */
const ONLY_ALONE = /^(HeroGetNewPopup|ScienceCompletePanel)$/

type Looks = Map<PanelName, string[]>

/** Many panels, open side by side. In each row of their tabs the one at the same place is chosen. */
export class Panels {
  constructor(
    private readonly game: Game,
    readonly names: readonly PanelName[] = lastingPanels.filter(name => !ONLY_ALONE.test(name)),
    private readonly place = 0,
  ) {
    // Only once: later the client may hold another player's state, which no push may correct.
    if (place === 0) bringThings(game)
  }

  async open(): Promise<Looks> {
    const { game, names } = this
    const ui = game.client.service('ui')
    ui.CloseAllUI()
    await game.wait(0.1)
    for (const name of names) ui.OpenUI(name, ...argumentsOf(game, name))
    await game.wait(2)
    // A tab may open a page with tabs of its own, which loads first.
    for (let depth = 0; depth < 2; depth++) {
      for (const name of names)
        for (const tabs of this.tabsIn(name))
          if (tabs[0]!.node.activeInHierarchy) tabs[this.place % tabs.length]!.check()
      await game.wait(1)
    }
    return this.looks()
  }

  looks(): Looks {
    const { client } = this.game
    return new Map(this.names.map(name => [name, looksOf(client.service('ui').getUIByUIData(name), client)]))
  }

  /** What differs between two looks is motion. */
  async looksTwice(): Promise<Looks[]> {
    const first = this.looks()
    await this.game.wait(0.35)
    return [first, this.looks()]
  }

  /** As after a login. */
  async renewedLooks(): Promise<Looks[]> {
    const { EVENT, service } = this.game.client
    service('ui').renewPanels()
    EVENT.emit('StoreRenewed')
    await this.game.wait(0.5)
    return this.looksTwice()
  }

  /** Those that have a tab at the next place. */
  get next(): Panels {
    const { game, names, place } = this
    const hasMore = (name: PanelName) => this.tabsIn(name).some(({ length }) => length > place + 1)
    return new Panels(game, names.filter(hasMore), place + 1)
  }

  /** What they show, and wouldn't if they were opened now, or the other way round. */
  async staleLooks(): Promise<string[]> {
    const kept = await this.looksTwice()
    const fresh = [await this.open(), await this.open()]
    return this.names.flatMap(name => {
      const [now, then] = [fresh, kept].map(all => all.map(looks => looks.get(name)!)) as [
        string[][],
        string[][],
      ]
      // A panel that has nothing left to show has closed.
      if ([...now, ...then].some(({ length }) => length === 0)) return []
      const stale = changes(now, then)
      return stale.length > 0 ? `${name}, tab ${this.place + 1}:\n${stale.slice(0, 5).join('\n')}` : []
    })
  }

  private tabsIn(name: PanelName) {
    const { engine, service } = this.game.client
    const rows = service('ui').getUIByUIData(name)?.getComponentsInChildren(engine.ToggleGroup) ?? []
    return rows
      .map(({ node }) =>
        node.children.flatMap(child => (child.active && child.getComponent(engine.Toggle)) || []),
      )
      .filter(({ length }) => length > 0)
  }
}
