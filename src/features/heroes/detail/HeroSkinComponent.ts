import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import { actsOn, type Button, Component, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { withService } from '@/framework/service'
import { RequestId } from '@/net'
import { Asker } from '@/ui/controls'
import { getBgNameByQuality } from '@/ui/items/HeroItem'
import type { EntryList } from '@/ui/lists'
import { getGetSkinArr, hasHeroSkinById } from '../rules/skins'
import type { Bust } from '../widgets/Bust'

const OWN_LOOK = 0

const lookOf = (hero: HeroData, skinId: number) =>
  skinId === OWN_LOOK ? TABLE.getTableDataById('hero', hero.Id) : TABLE.getTableDataById('hero_skin', skinId)

export class HeroSkinCellItem extends Component {
  bg!: Sprite
  frame!: Sprite
  icon!: Sprite
  nameLabel!: Label
  /** Marks the skin that is worn, whichever is chosen. */
  selectNode!: Node
  lockNode!: Node
  private onTap = () => {}

  initData(hero: HeroData, skinId: number, onTap: () => void): void {
    const look = lookOf(hero, skinId)
    this.node.name = `skin${skinId}`
    this.onTap = onTap
    UpdateSpriteFrame(`image/hero/${getBgNameByQuality(hero.Quality)}`, this.bg)
    UpdateSpriteFrame(`kit/hero_card_${hero.Quality}`, this.frame)
    UpdateSpriteFrame(look?.hero_icon, this.icon)
    this.nameLabel.text = look ? LOCAL.getText(look.name) : ''
    this.selectNode.active = skinId === hero.SkinId
    this.lockNode.active = skinId !== OWN_LOOK && !hasHeroSkinById(skinId)
  }

  onClick(): void {
    this.onTap()
  }
}

/** A hero's skins. The chosen one shows on the page's bust; one button wears it, takes it off or leads to it. */
export class HeroSkinComponent extends ComponentBase {
  list!: EntryList
  bust!: Bust
  button!: Button
  btnLabel!: Label
  private hero!: HeroData
  private chosen = OWN_LOOK
  /** The skins that the player had when they were last drawn. */
  private owned = ''
  private readonly asker = new Asker(this, () => this.hero.Id)

  /** Another hero begins with what he wears. For the same one the choice stays, though his page shows the worn skin. */
  updateData(hero: HeroData): void {
    if (hero.Id !== this.hero?.Id) this.chosen = hero.SkinId
    this.hero = hero
    this.owned = this.ownedNow
    this.list.show([OWN_LOOK, ...getGetSkinArr(hero.Id)], HeroSkinCellItem, (cell, id) =>
      cell.initData(hero, id, () => this.onItemClick(id)),
    )
    this.setBtnState()
  }

  /** A skin may run out while he looks at it. */
  override cpnUpdate1000MS(): void {
    if (this.hero && this.ownedNow !== this.owned) this.updateData(this.hero)
  }

  private get ownedNow(): string {
    return getGetSkinArr(this.hero.Id).filter(hasHeroSkinById).join()
  }

  private onItemClick(skinId: number) {
    if (skinId === this.chosen) return
    this.chosen = skinId
    this.bust.show(lookOf(this.hero, skinId)?.hero_tachie ?? this.hero.Bust)
    this.setBtnState()
  }

  private setBtnState() {
    const { text, act } = this.offer() ?? {}
    this.button.node.active = text !== undefined
    this.button.interactable = act !== undefined
    this.btnLabel.text = text ?? ''
    // The second tap on "Wear" would take the skin off again.
    actsOn(this.button, text)
  }

  /** What the button says and does for the chosen skin. */
  private offer(): { text: string; act?: () => void } | null {
    const { chosen, hero } = this
    const wear = (textId: string, skinId: number) => ({
      text: LOCAL.getText(textId),
      act: () => this.onChange(skinId),
    })
    const skin = TABLE.getTableDataById('hero_skin', chosen)
    if (!skin) return hero.SkinId === OWN_LOOK ? null : wear('public402', OWN_LOOK)
    if (!hasHeroSkinById(chosen))
      return {
        text: LOCAL.getText('102385'),
        act: () => withService('jumps', jumps => jumps.jumpTo(skin.get_type, skin.get_param)),
      }
    if (chosen === hero.SkinId) return wear('public401', OWN_LOOK)
    return skin.unlock_lv > hero.Level
      ? { text: LOCAL.getText('public404', skin.unlock_lv) }
      : wear('public402', chosen)
  }

  btnClick(): void {
    this.offer()?.act?.()
  }

  private onChange(skinId: number) {
    const { hero } = this
    this.asker.send(RequestId.HERO_SKIN_CHANGE, { heroId: hero.Id, skinId }).always(({ data }) => {
      if (!data) return
      DATA.UserData.heroSkinChange(data)
      if (this.hero.Id === hero.Id) this.chosen = skinId
      MvcMsgs.send(MvcMsgs.Names.MVC_HERO_SKIN_REFRESH, data)
    })
  }
}
