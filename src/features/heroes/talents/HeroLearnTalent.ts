/*
 * Runs a hero's talent screen: it offers the next closed slot for gold, and comprehends or
 * re-rolls the talent in the selected one. refresh draws everything from the hero's current record
 * and the selected index. Comprehending and rolling keep the old talent, send the request, and
 * compare it with the record as it stands on the answer; the resulting TalentChange goes to a
 * popup. The popups' buttons come back as events that repeat the action on the selected slot.
 */
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import { DialogContentComponent } from '@/display/component'
import type { Button, Label, TouchEvent } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { agreeOnPrice, CONFIRM, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { Bust } from '../widgets/Bust'
import type { ShardPurse } from '../widgets/ShardPurse'
import type { TalentSlot } from './TalentSlot'
import { bonusOf, progressOf, rerollsHeld, type TalentChange } from './talents'

/**
 * The setting holds the prices in slot order, parted by "|". A missing or blank part gives NaN,
 * which fails the comparison with gold in select, so such a slot is not offered; refresh shows it
 * as 0.
 */
const priceOf = (index: number) =>
  Number(GameTools.getDataConfigData(SETTING.talentSlotPrices).split('|')[index] || Number.NaN)
const sayShort = () => tip('skill_lable_023')

/** Where a hero's talent slots are opened, comprehended and re-rolled. All of it acts on the selected slot. */
export class HeroLearnTalent extends DialogContentComponent {
  static override readonly hears = hearing<HeroLearnTalent>({
    GET_OME_MORE: 'comprehendOnce',
    TALENT_GET_OME_MORE: 'comprehendTenTimes',
    EXCHANGE_OME_MORE: 'reroll',
    EXCHANGE_STORE: 'refresh',
  })

  heroName!: Label
  bust!: Bust
  purse!: ShardPurse
  slots!: TalentSlot[]
  /** Comprehend once, and ten times. */
  buttons!: Button[]
  private opened!: HeroData
  /**
   * True from enabling until the first onShow, which tells an opening from a redraw.
   */
  private isOpening = true
  private index = 0
  private readonly asker = new Asker(this)

  /** Every change of a hero makes a new record. */
  private get hero(): HeroData {
    // Looked up on each use, so code that runs after an answer sees the new figures. The record
    // from the opening serves only if the player's list has none under this id.
    return DATA.UserData.Heros.get(this.opened.Id) ?? this.opened
  }

  override cpnEnable(): void {
    this.isOpening = true
  }

  /** Drawn anew while it is open, as after a lost line, it keeps the chosen slot and asks nothing. */
  override onShow([hero]: [hero: HeroData]): void {
    // isOpening is tested first because opened is still unset at the very first showing.
    const isDrawnAnew = !this.isOpening && hero.Id === this.opened.Id
    this.isOpening = false
    this.opened = hero
    if (isDrawnAnew) this.refresh()
    else this.select(0)
  }

  refresh(): void {
    const { hero, index } = this
    this.heroName.text = LOCAL.getText(hero.Name)
    this.bust.show(hero.Bust)
    this.purse.show(hero)
    for (const [i, slot] of this.slots.entries()) {
      slot.updateItem(hero, i, priceOf(i) || 0)
      slot.selectNode!.active = i === index
    }
    // With 2 open slots, indexes 0 and 1 enable the buttons and index 2, a closed slot, disables
    // them.
    for (const button of this.buttons) button.interactable = index < hero.Talents.length
  }

  // ── opening slots ──

  itemClick(_: TouchEvent, index: string): void {
    this.select(Number(index))
  }

  /** Slots open in order, so only the next closed one is offered. */
  private select(index: number) {
    this.index = index
    this.refresh()
    const price = priceOf(index)
    // Gold must exceed the price: at a price of 500, 500 gold stops here and 501 goes on. Written
    // as a negated "greater than", the test also stops a NaN price, which "less or equal" would
    // let through.
    if (index !== this.hero.Talents.length || !(DATA.UserData.Resource.Gold > price)) return
    // Fixed here, so that agreeing later opens the slot that was asked about, whatever is selected
    // by then.
    const params = { heroId: this.hero.Id, index }
    const unlock = () => this.asker.send(RequestId.UNLOCK_HERO_TALENT_SLOT, params).draw(() => this.refresh())
    const ask = (_: number, agree: () => void) =>
      CONFIRM.ask({
        content: LOCAL.getText('skill_lable_018', price),
        title: LOCAL.getText('101012'),
        delegate: this,
        // Agreement counts only while this screen still exists.
        sureCallBack: () => this.isLive() && agree(),
        cancelCallBack: () => {},
      })
    agreeOnPrice(() => price, ask, unlock)
  }

  // ── comprehending and rolling ──

  comprehendOnce(): void {
    this.comprehend(1)
  }

  comprehendTenTimes(): void {
    this.comprehend(10)
  }

  private comprehend(num: 1 | 10) {
    const { hero, index } = this
    // The old talent is held across the request. The answer brings a new hero record, so this one
    // keeps the figures from before.
    const before = hero.Talents[index]
    // A closed slot gets the same hint as too small a PatchCnt, and nothing is sent.
    if (!before || hero.PatchCnt < num) return sayShort()
    this.asker.send(RequestId.UNDERSTAND_HERO_TALENT, { heroId: hero.Id, index, num }).draw(({ data }) => {
      if (!data) return
      const change = this.changeOf(1, index, before, this.hero.Talents[index]!)
      if (num === 1) UI.openAnew('heroTalentExchangePop', change)
      else UI.openAnew('heroGetTenTalentPopup', { ...change, addTtsrs: data.addTtsrs })
      this.refresh()
    })
  }

  /**
   * Selects the slot too, so that "roll again" means the same one. A talent that was rolled and neither kept nor
   * replaced is offered once more before another die is spent.
   */
  exchangeBtnClick(_: TouchEvent, name: string): void {
    // Stands before select, so a tap that is held back doesn't move the selection.
    if (this.asker.holdsBackAll()) return
    const index = Number(name)
    this.select(index)
    const slot = this.hero.Talents[index]
    if (!slot?.tmpTalentId) return this.reroll()
    // A roll changes the talent but not its ttsr, so both sides of the popup show the same
    // progress and differ in talent and bonus.
    const rolled = { talentId: slot.tmpTalentId, ttsr: slot.ttsr }
    UI.openAnew('heroTalentExchangePop', this.changeOf(0, index, slot, rolled))
  }

  reroll(): void {
    const { hero, index } = this
    const before = hero.Talents[index]
    if (!before || rerollsHeld() < 1) return sayShort()
    this.asker.send(RequestId.RANDOM_HERO_TALENT, { heroId: hero.Id, index }).draw(({ data }) => {
      if (!data) return
      const { tmpTalentId, ttsr } = this.hero.Talents[index]!
      // Another slot may have been selected while the request ran. Going back to this one makes
      // "roll again" in the popup act on the talent it shows.
      this.index = index
      UI.openAnew('heroTalentExchangePop', this.changeOf(0, index, before, { talentId: tmpTalentId, ttsr }))
      this.refresh()
    })
  }

  /**
   * A type of 1 marks a comprehension and 0 a roll, which decides the buttons in the popup. Both
   * bonuses are worked out with the same hero record, so their difference comes from the talent
   * and its ttsr alone.
   */
  private changeOf(type: 0 | 1, index: number, now: Talent, next: Talent): TalentChange {
    const { hero } = this
    return {
      nowTalentId: now.talentId,
      nowProgress: progressOf(now.ttsr),
      nowAdd: bonusOf(hero, now.talentId, now.ttsr),
      newTalentId: next.talentId,
      newProgress: progressOf(next.ttsr),
      newAdd: bonusOf(hero, next.talentId, next.ttsr),
      type,
      heroData: hero,
      index,
    }
  }
}

type Talent = { talentId: number; ttsr: number }
