/*
 * Draws one skill slot of a hero and answers its taps. updateSkillItem keeps the hero and has to
 * run before a click, because the handlers look up the slot's entry in that record again. The
 * entry gives the state: none means locked, one without a skillId is empty, one with a skillId is
 * learnt. From this look picks name, icon and quality, and heroSkillClick picks a tooltip, a hint
 * or the learning screen.
 */
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { bookOf } from '../rules/items'

/** In place of an item, the tooltip then explains a hero's own skill. */
const OWN_SKILL = -1
/** How much higher the tooltip stands on the properties tab. */
const RAISED = 100

/** One of a hero's four skill slots; slot 0 holds his own skill. On the properties tab it has no buttons. */
export class SkillSlot extends ComponentBase {
  index = 0
  ground!: Sprite
  icon!: Sprite
  lockNode!: Node
  emptyNode!: Node
  skillName!: Label
  /**
   * Stays null on the properties tab. The click handlers also test it to tell which tab the slot
   * is on.
   */
  learnBtn: Node | null = null
  forgetBtn: Node | null = null
  private hero!: HeroData
  private readonly asker = new Asker(this, () => this.hero.Id)

  /** The position in the hero's list of learnt skills. */
  private get pos(): number {
    // Slot 1 reads position 0. Slot 0 would read -1, where no entry is found, so code that takes a
    // missing entry for a locked slot must deal with index 0 first or exclude it.
    return this.index - 1
  }

  updateSkillItem(hero: HeroData): void {
    this.hero = hero
    const entry = hero.ExtraSkill[this.pos]
    const isLearnt = !!entry?.skillId
    this.lockNode.active = this.index > 0 && !entry
    this.emptyNode.active = !!entry && !isLearnt
    if (this.learnBtn) this.learnBtn.active = this.emptyNode.active
    if (this.forgetBtn) this.forgetBtn.active = isLearnt
    const { name, icon, quality } = this.look()
    this.skillName.text = name
    this.icon.node.active = !!icon
    UpdateSpriteFrame(icon, this.icon)
    // A quality of 3 gives "kit/cell_3"; locked and empty slots have none and get the empty frame.
    UpdateSpriteFrame(quality ? `kit/cell_${quality}` : 'kit/cell_empty', this.ground)
  }

  private look(): { name: string; icon?: string; quality?: number } {
    const { hero } = this
    if (this.index === 0) {
      const { name, icon } = service('heroes').getHeroSkillBaseInfo(hero.Id)
      return { name, icon: icon && `UI/hero_skill/${icon}`, quality: hero.Quality }
    }
    const entry = hero.ExtraSkill[this.pos]
    if (!entry) {
      // The setting lists hero levels parted by "|", one for each position. If it were "10|20|30",
      // slot 2 would read position 1 and name level 20. Past the end of the list the name is
      // blank.
      const level = GameTools.getDataConfigData(SETTING.skillSlotHeroLevels).split('|')[this.pos]
      return { name: level ? LOCAL.getText('heroSkill_007', level) : '' }
    }
    if (!entry.skillId) return { name: LOCAL.getText('heroSkill_004') }
    // A learnt skill borrows its name, icon and quality from the book of the same skill and level.
    const book = bookOf(entry.skillId, entry.level)
    return { name: book ? LOCAL.getText(book.name) : '', icon: book?.icon, quality: book?.quality }
  }

  heroSkillClick(): void {
    const entry = this.hero.ExtraSkill[this.pos]
    // The order of the tests matters: the hero's own skill has no entry either and would pass for
    // a locked slot if that were tested first.
    if (this.index === 0) UI.OpenUI('PropDetailPanel', this.ground.node, OWN_SKILL, this.hero.Id)
    else if (!entry) this.lockedClick()
    else if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.hero_skill)) tip('public342')
    else if (entry.skillId) this.itemClickCallBack(entry.skillId, entry.level)
    else this.skillLearnClick()
  }

  /** On the skills tab a locked slot ignores taps. */
  private lockedClick() {
    if (!this.learnBtn) tip('skill_lable_021')
  }

  /** The book's tooltip, whose button raises the skill. */
  private itemClickCallBack(skillId: number, level: number) {
    const book = bookOf(skillId, level)
    if (!book) return
    const higher = this.learnBtn ? 0 : RAISED
    const { Item } = GameDefine.ResourceType
    // The book's id is fixed when the tooltip opens, so its button asks for the book that was
    // shown.
    const raise = () => this.raise(book.id)
    UI.OpenUI('PropDetailPanel', this.ground.node, book.id, Item, higher, raise, 'hero_skill_raise')
  }

  private raise(itemId: number) {
    this.asker
      .send(RequestId.LEVEL_UP_INSTALLED_HERO_SKILL, { heroId: this.hero.Id, itemId })
      .always(({ data }) => data && tip('skill_lable_017'))
  }

  skillLearnClick(): void {
    UI.OpenUI('heroLearnSkill', { isBarn: false, id: this.hero.Id, pos: this.pos })
  }

  skillForgetClick(): void {
    // Locked and empty slots fall back to skill 0; if the table has no such row, no question is
    // asked.
    const { skillId = 0, level = 0 } = this.hero.ExtraSkill[this.pos] ?? {}
    const skill = TABLE.getTableDataById('hero_skill', skillId)
    if (!skill) return
    // Fixed before the question, so a yes applies to the hero and slot it named, even if the slot
    // has been given another hero since.
    const params = { heroId: this.hero.Id, index: this.pos }
    CONFIRM.ask({
      content: LOCAL.getText('hero_forget_question', level, LOCAL.getText(skill.name)),
      title: LOCAL.getText('hero_forget_title'),
      delegate: this,
      // The question can outlast this slot, and an answer that comes after the slot is gone sends
      // nothing.
      sureCallBack: () => this.isLive() && this.asker.send(RequestId.FORGET_HERO_SKILL, params),
      cancelCallBack: () => {},
    })
  }
}
