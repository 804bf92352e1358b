/*
 * Runs the page of one hero: it holds the current hero, tab and mode, and decides which nodes show
 * for them. Taps, messages and paging change that state and then end in refresh, which reads the
 * hero anew from the user data and redraws. There drawTabs settles the tab first, and drawPage
 * then fills the page for it. A hero with no stars counts as not owned and skips the tabs, while
 * skin mode ends the redraw early because it replaces the lower half.
 */
import { EventId, GameDefine, MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { type HeroData, LAST_STAR } from '@/data/heroes'
import { DialogContentComponent } from '@/display/component'
import type { Label, Node, Toggle } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { getGetSkinArr } from '../rules/skins'
import type { SkillSlot } from '../skills/SkillSlot'
import type { HeroTalentDetailComponent } from '../talents/HeroTalentDetailComponent'
import type { StepBar } from '../widgets/StepBar'
import type { HeroSkinComponent } from './HeroSkinComponent'
import type { HeroStage } from './HeroStage'
import type { LevelPage } from './LevelPage'
import type { ShardBlock, StarPage } from './StarPage'

const { FunctionKey } = GameDefine

enum Tab {
  Properties,
  LevelUp,
  StarRise,
  Skills,
  Talents,
}

/**
 * A tab without an entry here has no switch and counts as open.
 */
const SWITCHES: Partial<Record<Tab, GameDefine.FunctionKey>> = {
  [Tab.Skills]: FunctionKey.hero_skill,
  [Tab.Talents]: FunctionKey.hero_talent,
}
const isOpen = (tab: Tab) => !SWITCHES[tab] || DATA.UserData.FunctionOn(SWITCHES[tab])

/** The page of one hero. A hero who is still to be won has no tabs: his properties show with his shards. */
export class HeroDetailPopup extends DialogContentComponent {
  static override readonly hears = hearing<HeroDetailPopup>({
    HeroDetailPopupNeedJumpTab: 'onHeroDetailPopupNeedJumpTab',
  })

  stage!: HeroStage
  /** The lower half, and what takes its place in skin mode. */
  lowerNode!: Node
  skins!: HeroSkinComponent
  skinBtnNode!: Node
  tabsNode!: Node
  notHaveNode!: Node
  /** Toggles and pages, both in the order of `Tab`. */
  toggles!: Toggle[]
  pages!: Node[]
  levelRow!: Node
  level!: Label
  expBar!: StepBar
  shardBlock!: ShardBlock
  statsNode!: Node
  /** War, defence and command. */
  stats!: Label[]
  propertyBtnNode!: Node
  ownSkillDesc!: Label
  /** The icons of the properties tab and the slots of the skills tab. */
  skillSlots!: SkillSlot[]
  levelPage!: LevelPage
  starPage!: StarPage
  talents!: HeroTalentDetailComponent

  private hero: HeroData | null = null
  /**
   * Survives paging, so the next hero opens on the same tab unless drawTabs has to move it.
   */
  private tab = Tab.Properties
  private isSkinMode = false

  override cpnDisable(): void {
    MvcMsgs.send(MvcMsgs.Names.MVC_HERO_LIST_REFRESH)
  }

  override onShow([hero]: [hero: HeroData]): void {
    this.showHero(hero)
    EVENT.emit(EventId.HeroDetailPopupOpened)
  }

  /** The player may have paged on to another hero. */
  override renew(): void {
    this.refresh()
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.refresh()
    return true
  }

  /**
   * Number() lets an id that comes as a string match too. A message about another hero needs no
   * redraw.
   */
  onFMessage_MVC_HERO_SKIN_REFRESH({ data }: MvcMsgs.Message<'MVC_HERO_SKIN_REFRESH'>): boolean {
    if (Number(data.heroId) === this.hero?.Id) this.refresh()
    return true
  }

  /**
   * Only tabs from 1 (LevelUp) on can be asked for this way; 0 does nothing.
   */
  onHeroDetailPopupNeedJumpTab(tab: number): void {
    if (tab) this.turnTo(tab)
  }

  // ── taps ──

  OnTogglePageClick(toggle: Toggle): void {
    // The position of the toggle is the tab, which is why both arrays must keep the order of the
    // enum.
    this.turnTo(this.toggles.indexOf(toggle))
  }

  onPreHeroClick(): void {
    this.showHero(service('heroes').getPreHeroData(this.hero!.Id))
  }

  onNextHeroClick(): void {
    this.showHero(service('heroes').getNextHeroData(this.hero!.Id))
  }

  onHeroIntroClick(): void {
    UI.OpenUI('HeroIntroPopup', this.hero!.Id, 1, 'hero_UI032')
  }

  onPropertyIntroClick(): void {
    UI.OpenUI('HeroIntroPopup', this.hero!.Id, 2, 'hero_UI024')
  }

  onPropertyDetailClick(): void {
    UI.OpenUI('HeroPropertyPopup', this.hero!)
  }

  skillBarnClick(): void {
    UI.OpenUI('heroLearnSkill', { isBarn: true, id: this.hero!.Id })
  }

  onSkinClick(): void {
    this.isSkinMode = true
    this.refresh()
  }

  onCancelSkinMode(): void {
    this.isSkinMode = false
    this.refresh()
  }

  // ── drawing ──

  private showHero(hero: HeroData | null) {
    // The lookups of the previous and next hero may give null; the page then stays as it is.
    if (!hero) return
    this.hero = hero
    this.isSkinMode = false
    this.refresh()
  }

  /**
   * A closed tab leaves the current one in place, yet the redraw still runs: drawTabs sets the
   * checks again, which undoes a mark that the tap has put on the refused toggle.
   */
  private turnTo(tab: Tab) {
    if (isOpen(tab)) this.tab = tab
    else tip('public342')
    this.refresh()
  }

  private refresh() {
    if (!this.hero) return
    // The map may hold a newer object than the one at hand. A hero who isn't in it keeps the
    // object that the page was given.
    const hero = (this.hero = DATA.UserData.Heros.get(this.hero.Id) ?? this.hero)
    const isOwned = hero.Star > 0
    const hasSkins =
      isOwned && DATA.UserData.FunctionOn(FunctionKey.hero_skin) && getGetSkinArr(hero.Id).length > 0
    this.stage.show(hero)
    this.skinBtnNode.active = hasSkins && !this.isSkinMode
    this.skins.node.active = this.isSkinMode
    this.lowerNode.active = !this.isSkinMode
    // Tabs and pages keep their old state while they are hidden; leaving skin mode calls refresh,
    // which brings them up to date.
    if (this.isSkinMode) return this.skins.updateData(hero)
    this.tabsNode.active = isOwned
    this.notHaveNode.active = !isOwned
    if (isOwned) this.drawTabs(hero)
    // The tab is passed for this drawing only. The field keeps its value, so paging back to an
    // owned hero returns to the tab used before. It is read after drawTabs, which may have changed
    // it.
    this.drawPage(hero, isOwned ? this.tab : Tab.Properties)
  }

  /** Star rise and talents share one place: talents take it at the last star. */
  private drawTabs({ Star }: HeroData) {
    const [shown, hidden] = Star >= LAST_STAR ? [Tab.Talents, Tab.StarRise] : [Tab.StarRise, Tab.Talents]
    this.toggles[shown]!.node.active = true
    this.toggles[hidden]!.node.active = false
    // A player on StarRise whose hero reaches the last star lands on Talents, or on Properties if
    // talents are still switched off. Without this the page of a hidden toggle would stay open.
    if (this.tab === hidden) this.tab = isOpen(shown) ? shown : Tab.Properties
    for (const [tab, toggle] of this.toggles.entries()) toggle.isChecked = tab === this.tab
  }

  private drawPage(hero: HeroData, tab: Tab) {
    const isOwned = hero.Star > 0
    for (const [i, page] of this.pages.entries()) page.active = i === tab
    // Relies on the enum's order: Properties (0) and LevelUp (1) show the level, later tabs don't.
    this.levelRow.active = isOwned && tab <= Tab.LevelUp
    this.level.text = LOCAL.getText('100337') + hero.Level
    this.expBar.show(hero.Exp, hero.NeedExp)
    this.shardBlock.node.active = !isOwned || tab === Tab.StarRise
    this.shardBlock.show(hero)
    this.statsNode.active = tab === Tab.Properties
    this.propertyBtnNode.active = isOwned && tab === Tab.Properties
    // Rounded down, so 87.9 shows as 87.
    for (const [i, value] of [hero.War, hero.Def, hero.Command].entries())
      this.stats[i]!.text = String(Math.floor(value))
    this.ownSkillDesc.text = service('heroes').getHeroSkillBaseInfo(hero.Id).desc
    // Drawn for every tab, since the properties tab uses these slots too; the pages below are
    // drawn only when they show.
    for (const slot of this.skillSlots) slot.updateSkillItem(hero)
    if (tab === Tab.LevelUp) this.levelPage.show(hero)
    if (tab === Tab.StarRise) this.starPage.show(hero)
    if (tab === Tab.Talents) this.talents.refreshUI(hero)
  }
}
