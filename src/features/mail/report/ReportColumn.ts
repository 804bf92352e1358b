import type { Mail } from '#/protocol/mail'
import { FWSAssertCaches } from '@/display/assets'
import { Component, instantiate, type Node } from '@/engine'
import { X } from '@/framework/errors'
import type { Placed } from './layout'
import type { ReportDetail, ReportWidget } from './NBattleReportCommon'

/** The widgets of the report on display. They are kept for the next report, which fills those that it needs anew. */
export class ReportColumn {
  /** The widgets, keyed by their node names. A widget is active once it shows the present report. */
  private readonly widgets = new Map<string, Node>()

  constructor(private readonly content: Node) {}

  clear(): void {
    for (const node of this.widgets.values()) node.active = false
  }

  /** Adds what is missing, as far as the prefabs have loaded. It can be called again at any time. */
  show(layout: readonly Placed[], mail: Mail, detail: ReportDetail): void {
    for (const [order, placed] of layout.entries()) {
      const node = this.tryCreateWidget(placed, mail, detail)
      if (node) node.zIndex = order
      // A missing army list doesn't hold up what follows it.
      else if (!placed.player) return
    }
  }

  private tryCreateWidget(
    { prefab, addonKey = '', player }: Placed,
    mail: Mail,
    detail: ReportDetail,
  ): Node | null {
    const name = prefab.slice(prefab.lastIndexOf('/') + 1) + addonKey
    try {
      const node = this.widgets.get(name) ?? this.addMailWidget(prefab, name)
      if (!node || node.active) return node
      widgetOf(node)?.setMailData(mail, detail, player ?? null)
      node.active = true
      return node
    } catch (error) {
      X.error('addMailWidget fail', prefab, error)
      return null
    }
  }

  private addMailWidget(path: string, name: string): Node | null {
    const prefab = FWSAssertCaches.getPrefab(path)
    if (!prefab) return null
    const node = instantiate(prefab)
    node.name = name
    node.active = false
    this.content.addChild(node)
    this.widgets.set(name, node)
    return node
  }
}

const widgetOf = (node: Node) =>
  node.getComponents(Component).find((one): one is Component & ReportWidget => 'setMailData' in one)
