import { ReceivingUI } from '@/ui'

/** The base of the two popups with four lists: roses received or given, on this server or on all. */
export class RoseListsPanel extends ReceivingUI {
  /** 0 for roses received, 1 for roses given. */
  protected listType = 0
  protected isAllServers = false

  override onShow(para: unknown[]): void {
    super.onShow(para)
    this.showList()
  }

  onListTypeClick(_: unknown, listType: string): void {
    this.listType = Number(listType)
    this.showList()
  }

  onScopeClick(_: unknown, scope: string): void {
    this.isAllServers = scope === 'all'
    this.showList()
  }

  protected showList(): void {}
}
