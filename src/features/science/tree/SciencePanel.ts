import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Node, Toggle } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI, LoadManager, tip } from '@/ui'
import { addPage } from '@/ui/frame/awaitPictures'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { ScienceTree } from './ScienceTree'

const [TREE, INSTALL, UPGRADE] = [1, 2, 3]
const PAGES: Record<number, string> = {
  [INSTALL]: 'ko_prefab/ui/ArmyEquipInstallView',
  [UPGRADE]: 'ko_prefab/ui/ArmyEquipDefaultView',
}
/** Accounts registered before this time (seconds) have the upgrade tab from this level on, whatever the setting. */
const EARLY = { before: 1_559_242_800, level: 12 }

/** The science screen: the tree, and the two pages of army equipment, which load when they first show. */
export class SciencePanel extends BaseUI {
  /** The tab shown, 1 to 3. The next opening starts there. */
  static LastPageIndex = TREE

  toggles!: Toggle[]
  /** The containers of the pages, in the order of the tabs. */
  ToggleView!: Node[]
  infoBtnNode!: Node
  tree!: ScienceTree

  override onShow(para: []): void {
    super.onShow(para)
    service('tutorial').removeNPCTalk('e_PeltoEventType_ScienceCan')
    this.SetView()
  }

  override cpnEnable(): void {
    super.cpnEnable()
    this.cpnScheduleOnce(this, () => GameTools.showMiniProTip(this.node), 0.2)
  }

  SetView(): void {
    for (const [i, toggle] of this.toggles.entries()) toggle.node.active = hasTab(i + 1)
    // The tab may have been chosen by another account.
    if (!hasTab(SciencePanel.LastPageIndex)) SciencePanel.LastPageIndex = TREE
    this.toggles[SciencePanel.LastPageIndex - 1]!.isChecked = true
    this.UpdateView()
  }

  UpdateView(): void {
    const page = SciencePanel.LastPageIndex
    if (page !== TREE && !DATA.UserData.FunctionOn(GameDefine.FunctionKey.Enhance_Basic)) return tip('110015')
    this.infoBtnNode.active = page !== TREE
    for (const [i, container] of this.ToggleView.entries()) container.active = i + 1 === page
    if (page === TREE) this.tree.fill()
    else this.loadPage(page)
  }

  OnTypePageClick(): void {
    const page = this.toggles.findIndex(toggle => toggle.isChecked) + 1
    if (page === SciencePanel.LastPageIndex) return
    SciencePanel.LastPageIndex = page
    this.UpdateView()
  }

  onInfoBtnClick(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('112054'), LOCAL.getText('110016'))
  }

  private loadPage(page: number) {
    const container = this.ToggleView[page - 1]!
    if (container.children.length > 0) return
    LoadManager.loadPrefabSync(PAGES[page]!, (_, prefab) => prefab && addPage(container, prefab), this)
  }
}

function hasTab(page: number): boolean {
  if (page === TREE) return true
  const { Level, RegTime } = DATA.UserData
  const from = GameTools.getDataConfigData(page === INSTALL ? 11109 : 11110)
  if (from !== '' && Number(from) <= Level) return true
  return page === UPGRADE && Level >= EARLY.level && RegTime < EARLY.before
}
