/*
 * Lets the player choose how many common shards to convert, by picker or by preset, and sends the
 * request. Opening it fixes the owned count and the two preset amounts, which later steps reuse
 * without reading them again. Each redraw takes the count from the picker and brings the button,
 * both items and the preset marks in line with it.
 */
import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { HeroData } from '@/data/heroes'
import { type Button, Label, type Node, type Toggle } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker, type CountPicker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { commonShardOf, commonShardsFor } from '../rules/items'
import { drawNamedItem } from '../widgets/cells'

const { GetLargeNumberShow } = GameTools

/** Turns common shards into a hero's own, one for one. */
export class HeroConvertPatchPopup extends BaseUI {
  source!: PropItem
  target!: PropItem
  picker!: CountPicker
  /** The block of the two presets: what is missing for the next step, and for the whole star. */
  checkNode!: Node
  presets!: Toggle[]
  convertBtn!: Button
  private hero!: HeroData
  private owned = 0
  private amounts: number[] = []
  private readonly asker = new Asker(this)

  /** With a second value, as the talents pass it, there are no presets. */
  override onShow(para: [hero: HeroData, forTalents?: number]): void {
    super.onShow(para)
    const [hero, forTalents] = para
    this.hero = hero
    this.owned = commonShardsFor(hero)
    this.checkNode.active = forTalents === undefined
    // Shards already held are subtracted once from either total. With 10 a step, 2 of 5 steps done
    // and 4 shards held, the presets are 10 - 4 = 6 and 30 - 4 = 26. Holding more than enough
    // gives 0, which disables the preset.
    this.amounts = [1, hero.StarExpMax - hero.StarExp].map(steps =>
      Math.max(0, steps * hero.NeedPatchCnt - hero.PatchCnt),
    )
    for (const [i, textId] of ['hero_UI051', 'hero_UI052'].entries()) {
      const preset = this.presets[i]!
      preset.node.getComponentInChildren(Label)!.text = LOCAL.getText(textId, this.amounts[i]!)
      preset.interactable = this.amounts[i]! > 0
    }
    this.picker.offer({ value: 0, min: 0, max: this.owned, isLenient: true })
    this.onSelectChange()
  }

  onPresetClick(preset: Toggle): void {
    const amount = this.amounts[this.presets.indexOf(preset)]!
    // A preset beyond the owned shards isn't cut down to what is there: the player gets a tip and
    // the earlier amount stays.
    const isTooMuch = amount > this.owned
    if (isTooMuch) tip('100112')
    this.picker.choose(isTooMuch ? this.picker.value : amount)
  }

  onSelectChange(): void {
    if (this.owned === 0) this.picker.slider.progress = 0
    const count = this.picker.value
    this.convertBtn.interactable = count > 0
    const sourceId = commonShardOf(this.hero)?.id ?? 0
    drawNamedItem(this.source, sourceId)
    this.source.UpdateItem(
      sourceId,
      1,
      0,
      0,
      [count, this.owned].map(one => GetLargeNumberShow(one)).join('/'),
    )
    drawNamedItem(this.target, this.hero.PatchId, count)
    // Without the check for a count above zero, a preset of 0 would look chosen as soon as the
    // popup opens.
    for (const [i, preset] of this.presets.entries())
      preset.isChecked = count > 0 && count === this.amounts[i]
  }

  onConvertBtnClick(): void {
    const [source, num] = [commonShardOf(this.hero), this.picker.value]
    if (!source || num === 0) return
    // Both steps need data in the reply, so after a refused request the popup stays open with its
    // choice.
    this.asker
      .send(RequestId.HERO_CONVERT_PATCH, { itemId: source.id, num, heroId: this.hero.Id })
      .always(({ data }) => data && MvcMsgs.send(MvcMsgs.Names.MVC_HERO_REFRESH))
      .draw(({ data }) => data && this.close())
  }
}
