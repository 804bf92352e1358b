import type { Node } from '@/engine'
import { BaseUI } from '@/ui'

/** The base of the two popups with four lists: roses received or given, on this server or on all. */
export class RoseListsPanel extends BaseUI {
  /** The choice of server of each tab. */
  scopes: Node[] = []

  /** 0 for roses received, 1 for roses given. */
  protected listType = 0
  private readonly onAllServers = [false, false]

  protected get isAllServers(): boolean {
    return this.onAllServers[this.listType]!
  }

  override onShow(para: unknown[]): void {
    super.onShow(para)
    this.showList()
  }

  onListTypeClick(_: unknown, listType: string): void {
    this.listType = Number(listType)
    for (const [i, scope] of this.scopes.entries()) scope.active = i === this.listType
    this.showList()
  }

  onScopeClick(_: unknown, scope: string): void {
    this.onAllServers[this.listType] = scope === 'all'
    this.showList()
  }

  protected showList(): void {}
}
