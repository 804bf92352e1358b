import type { Game } from '#/tests/play'
import type { Node } from '@/engine'
import type { RequestName } from '@/net/ids'
import type { PanelName } from '@/ui/panels'
import { isDeed } from '../isDeed'
import { looksOf } from '../looks'
import { argumentsOf, bringThings } from '../things'

const WAY_OUT = /^(close|back|cancel|veil|btn_back|closeNode)$/i
const MOST_TAPS = 60
/** What the map asks for around a place that the server has found: it may have put a monster there by lot. */
const SURROUNDINGS = new Set<RequestName>(['GET_WORLD_INFO', 'GET_TERRITORY_INFO'])
/** Pixels by which he moves each list. */
const PULL = 50

/** Where a control lies below its panel: the place of each node on the way among its siblings. */
type Place = readonly number[]

interface Control {
  place: Place
  /** The same for all cells of a list. */
  key: string
  isTab: boolean
}

/**
 * Opens a panel and tries all that is in it, tab by tab: first he chooses in each list the last entry in sight, then he
 * taps the other buttons. What he asks for is refused, so that he can go on choosing.
 */
export class Chooser {
  /** What he has tapped, what he has asked for with it, and what he has seen thereafter. */
  readonly log: string[] = []
  private readonly tried = new Set<string>()
  private tab: Place | null = null
  private choice: Place | null = null
  private asked: string[] = []

  constructor(
    private readonly game: Game,
    private readonly name: PanelName,
    /** Happens after each tap that leaves the panel open. */
    private readonly interrupt: () => Promise<void>,
  ) {}

  async tryAll(): Promise<void> {
    const { faults } = this.game.server
    faults.onRequest = name => {
      if (name === 'LOGIN' || name === 'HEART') return
      faults.plan(name, (session, { c, o, p }, answer) => {
        if (!SURROUNDINGS.has(name)) this.asked.push(`${name} ${JSON.stringify(p)}`)
        session.send(isDeed(this.game, name, p) ? { c, o, s: 1, d: '' } : answer())
      })
    }
    await this.open()
    // Also a panel with nothing to tap must stay as it is.
    if (!this.next()) await this.look()
    for (let taps = 0; taps < MOST_TAPS; taps++) {
      const control = this.next()
      if (!control) break
      this.tried.add(control.key)
      await this.tap(control)
    }
    faults.onRequest = null
  }

  private get panel(): Node | null {
    return this.game.client.service('ui').getUIByUIData(this.name)
  }

  /** He returns to the tab and the entry that he has chosen last. */
  private async open() {
    const ui = this.game.client.service('ui')
    ui.CloseAllUI()
    bringThings(this.game)
    await this.game.wait(0.1)
    ui.OpenUI(this.name, ...argumentsOf(this.game, this.name))
    await this.game.wait(1)
    for (const place of [this.tab, this.choice]) if (place) await this.touch(place)
  }

  private async touch(place: Place) {
    const { engine, reach } = this.game.client
    const node = place.reduce<Node | null>((above, i) => above?.children[i] ?? null, this.panel)
    if (node) new engine.Finger(reach.spotOf(node).point).lift()
    await this.game.wait(0.4)
  }

  private async tap({ place, key, isTab }: Control) {
    const { service } = this.game.client
    const open = () => [this.panel, service('ui').popLayer.childCount]
    const before = open()
    this.asked = []
    await this.touch(place)
    this.log.push(`${key}: ${this.asked.join(', ')}`)
    if (open().some((one, i) => one !== before[i])) return this.open()
    if (isTab) [this.tab, this.choice] = [place, null]
    else this.choice = place
    await this.look()
  }

  /** Notes what the panel shows after an interruption. */
  private async look() {
    const { engine } = this.game.client
    const lists = () =>
      (this.panel?.getComponentsInChildren(engine.ScrollView) ?? []).filter(
        ({ node }) => node.activeInHierarchy,
      )
    for (const list of lists()) {
      list.scrollTo({ x: PULL, y: PULL })
      list.node.emit('scrolling')
    }
    await this.interrupt()
    // Lists reuse their cells, so these may stand in another order.
    this.log.push(...looksOf(this.panel, this.game.client).sort())
    this.log.push(...lists().map(({ node, offset }) => `${node.name} at ${offset.x}, ${offset.y}`))
  }

  private next(): Control | undefined {
    const controls = this.controls()
    const untried = controls.filter(({ key }) => !this.tried.has(key))
    const isCell = ({ key, isTab }: Control) => !isTab && controls.filter(one => one.key === key).length > 1
    return untried.findLast(isCell) ?? untried.find(({ isTab }) => !isTab) ?? untried[0]
  }

  private controls(): Control[] {
    const { panel } = this
    const { engine, reach } = this.game.client
    if (!panel) return []
    // From the top: lists reuse their cells, so these may stand in another order.
    const controls = reach.controls().sort((a, b) => b.point.y - a.point.y || a.point.x - b.point.x)
    return controls.flatMap(({ node }) => {
      const place = placeIn(panel, node)
      if (!place || !node.getComponent(engine.Button) || WAY_OUT.test(node.name)) return []
      const isTab = node.getComponent(engine.Toggle) !== null
      const path = pathIn(panel, node)
      return { place, isTab, key: isTab ? `${path} ${place}` : `${this.tab} ${path.replace(/\d+/g, '')}` }
    })
  }
}

function placeIn(panel: Node, node: Node): Place | null {
  if (node === panel) return []
  const above = node.parent && placeIn(panel, node.parent)
  return above && [...above, node.siblingIndex]
}

const pathIn = (panel: Node, node: Node): string =>
  node === panel ? '' : `${pathIn(panel, node.parent!)}/${node.name}`
