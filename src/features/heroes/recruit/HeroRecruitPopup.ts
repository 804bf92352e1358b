/*
 * Hosts the tabs of the recruitment screen and keeps one page visible, the one named after the
 * chosen tab. Choosing a tab records its name, switches the pages and loads the page if it is not
 * yet a child; a page that arrives later compares itself with the recorded name to know whether to
 * show. The normal page has no prefab path, so it must already be among the children. A tick each
 * second withdraws tabs that are no longer offered and redraws the counters, which gold and hero
 * messages also do.
 */
import { GameDefine, MvcMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import { instantiate, type Label, type Node, point, type Toggle, type TouchEvent, toWorld } from '@/engine'
import { hearing } from '@/framework/events'
import { serviceInUse, withService } from '@/framework/service'
import { LoadManager, tip, UI } from '@/ui'
import { awaitPictures } from '@/ui/frame/awaitPictures'
import { Extract } from '../rules/freeDraws'
import { superTimeLeft } from '../rules/superRecruitment'
import type { StepBar } from '../widgets/StepBar'
import type { DrawCard } from './DrawCard'
import { recruit } from './draws'

const { FunctionKey } = GameDefine

/** The prefabs of the pages that load apart, by the node names of their tabs. */
const PAGES: Record<string, string> = {
  superNode: 'ko_prefab/__subpack/superContent',
  skillLearn: 'ko_prefab/hero/HeroSkillRecruitment',
  eliteNode: 'ko_prefab/__subpack/HeroEliteContent',
}
const NORMAL_TAB = 'normalNode'

/** Where the player draws heroes and skill books. It draws the normal page itself. */
export class HeroRecruitPopup extends DialogContentComponent {
  /**
   * Gold that changes between two ticks redraws the screen through this entry.
   */
  static override readonly hears = hearing<HeroRecruitPopup>({ GOLD_SUM: 'refresh' })

  tabs!: Toggle[]
  /** The pages become its children, named after their tabs. */
  pages!: Node
  goldLabel!: Label
  normal!: DrawCard
  advanced!: DrawCard
  freeCount!: Label
  boxBar!: StepBar
  closedBox!: Node
  openBox!: Node
  private lastTab = NORMAL_TAB

  override cpnEnable(): void {
    // The service may arrive after the popup has closed; connecting then would leave a connection
    // that the disconnect on closing has already missed.
    withService('heroRecruit', recruiter => this.isLive() && recruiter.connect())
  }

  override cpnDisable(): void {
    serviceInUse('heroRecruit')?.disconnect()
    // An open hero list rebuilds its cards on this message, so it shows what was drawn here.
    MvcMsgs.send(MvcMsgs.Names.MVC_HERO_LIST_REFRESH)
  }

  override onShow([wish]: [wish?: { goSuper?: boolean; goSkill?: boolean; goElite?: boolean }]): void {
    this.tab('skillLearn').node.active = DATA.UserData.FunctionOn(FunctionKey.hero_skill)
    // Comes before the choice of a tab, because withdrawing a tab can itself select the normal one
    // and would override the wish.
    this.cpnUpdate1000MS()
    this.select(
      wish?.goSuper ? 'superNode' : wish?.goSkill ? 'skillLearn' : wish?.goElite ? 'eliteNode' : NORMAL_TAB,
    )
    // Fetched ahead, so that these pages are likely to be there when their tabs are tapped. They
    // stay hidden unless chosen.
    this.loadPage('eliteNode')
    this.loadPage('skillLearn')
  }

  override cpnUpdate1000MS(): void {
    this.offerTab('superNode', superTimeLeft() !== null)
    this.offerTab('eliteNode', DATA.UserData.FunctionOn(FunctionKey.extract))
    this.refresh()
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.refresh()
    return true
  }

  // ── taps ──

  onTabClick({ node }: Toggle): void {
    this.select(node.name)
  }

  onBottomRecruitClick(): void {
    // The same bound as for the open box in refresh: one draw short gives a tip, exactly enough
    // asks for the bonus draw.
    if (DATA.UserData.HeroRecruits.hero2Num < setting(SETTING.recruitmentsForBonusBox)) tip('public266')
    else recruit(Extract.Advanced, 1, true)
  }

  ShowGoldTips({ target }: TouchEvent): void {
    UI.OpenUI('SimpleDescTips', toWorld(target, point(0, -target.height / 2)), LOCAL.getText('100065'))
  }

  // ── tabs ──

  private tab(name: string): Toggle {
    return this.tabs.find(({ node }) => node.name === name)!
  }

  private offerTab(name: string, isOffered: boolean) {
    this.tab(name).node.active = isOffered
    // A player who stands on a withdrawn tab goes back to the normal page; otherwise he would stay
    // on a page without a tab.
    if (!isOffered && this.lastTab === name) this.select(NORMAL_TAB)
  }

  private select(name: string) {
    // Set before the load, whose callback reads it.
    this.lastTab = name
    this.tab(name).isChecked = true
    for (const page of this.pages.children) page.active = page.name === name
    this.loadPage(name)
  }

  private loadPage(name: string) {
    const isThere = () => this.pages.children.some(page => page.name === name)
    if (isThere()) return
    LoadManager.loadPrefab(
      PAGES[name]!,
      (_, prefab) => {
        // Checked again, because two loads of the same page can overlap when its tab is tapped
        // before the first has ended. The later one then adds nothing.
        if (!prefab || isThere()) return
        const page = instantiate(prefab)
        page.name = name
        page.active = name === this.lastTab
        this.pages.addChild(page)
        awaitPictures(page)
      },
      this,
    )
  }

  refresh(): void {
    const { HeroRecruits: counters, Resource } = DATA.UserData
    this.goldLabel.text = String(Math.floor(Resource.Gold))
    this.normal.refresh(counters.hero1FreeEndTime)
    this.advanced.refresh(counters.hero2FreeEndTime)
    this.freeCount.text = `${LOCAL.getText('hero_UI004')}${counters.hero1FreeTodayNum}/${setting(SETTING.freeRecruitmentsADay)}`
    const cost = setting(SETTING.recruitmentsForBonusBox)
    this.boxBar.show(counters.hero2Num, cost)
    this.openBox.active = counters.hero2Num >= cost
    this.closedBox.active = !this.openBox.active
  }
}
