import type { Drawn } from '#/protocol/heroes'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import {
  fadeIn,
  instantiate,
  type Label,
  type Node,
  type Prefab,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
} from '@/engine'
import { AnnouncingUI, UI } from '@/ui'
import type { EffectTitlePrefab } from '@/ui/effects'
import { PropItem } from '@/ui/items'
import { drawRewardPart, firstPartOf } from '@/ui/rewards/rewardParts'
import { recruit } from '../recruit/draws'
import { Extract } from '../rules/freeDraws'
import { drawNamedHero, drawNamedItem, drawNamedSkillItem, nameCell } from '../widgets/cells'
import { HeroGetNewPopup } from './HeroGetNewPopup'

interface Result {
  extractId?: number
  num?: number
  rewards?: Drawn[]
  /** 2 for the rewards of the lucky wheel, which can't be repeated from here. */
  type?: 1 | 2
}

const LUCKY_WHEEL = 2

/** Reveals what a recruitment has brought, cell by cell, and stops to present each hero. */
export class HeroRecruitResultPopup extends AnnouncingUI {
  title!: EffectTitlePrefab
  /** The holders of a single reward, and of several. */
  content1!: Node
  content10!: Node
  propItem!: Prefab
  topText!: Label
  curIcon!: Sprite
  curCntLb!: Label
  btnIcon!: Sprite
  btnCntLb!: Label
  btnLabel!: Label
  againBtnNode!: Node
  againBtnTipNode!: Node
  private extractId = 0
  private num = 0
  /** The cells that are still to be revealed. */
  private hidden: { cell: PropItem; reward: Drawn }[] = []

  override onShow(para: [result?: Result]): void {
    super.onShow(para)
    const { extractId = 0, num = 0, rewards = [], type } = para[0] ?? {}
    this.extractId = extractId
    this.num = num
    this.title.Init(LOCAL.getText('112259'))
    this.againBtnNode.active = this.againBtnTipNode.active = type !== LUCKY_WHEEL
    if (type !== LUCKY_WHEEL) this.drawTickets()
    const shown = rewards.filter(reward => reward.hero?.length || firstPartOf(reward))
    const holder = shown.length > 1 ? this.content10 : this.content1
    this.hidden = shown.map(reward => ({ cell: this.addCell(holder, reward), reward }))
    this.showAnim()
  }

  private drawTickets() {
    const row = TABLE.getTableDataById('extract', this.extractId)
    this.btnLabel.text = LOCAL.getText('hero_UI007', this.num)
    if (!row) return
    const [ticket, extra] = [row.itemId, row.itemId_add].map(id => TABLE.getTableDataById('item', id))
    for (const icon of [this.curIcon, this.btnIcon]) UpdateSpriteFrame(ticket?.icon, icon)
    this.curCntLb.text = String(DATA.UserData.getItemAmount(row.itemId))
    this.btnCntLb.text = String(this.num)
    if (extra) this.topText.text = LOCAL.getText('hero_UI009', LOCAL.getText(extra.name))
  }

  private addCell(holder: Node, reward: Drawn): PropItem {
    const { items, hero } = reward
    const cell = instantiate(this.propItem).getComponent(PropItem)!
    holder.addChild(cell.node)
    cell.node.opacity = 0
    cell.setButtonInteractable(false)
    const [item] = items ?? []
    const draw = this.extractId === Extract.SkillBooks ? drawNamedSkillItem : drawNamedItem
    if (item) draw(cell, item.itemId, item.itemCount)
    else if (!hero?.length) nameCell(cell, drawRewardPart(cell, firstPartOf(reward)!))
    else {
      const heroId = hero[0]!.itemId
      drawNamedHero(cell, heroId)
      cell.SetClickDel(() => HeroGetNewPopup.showNewHero(heroId, null, null, '', false))
    }
    return cell
  }

  /** Reveals the next cell. The hero of a cell may outlast these results, when the player draws again. */
  private showAnim() {
    UI.CloseUI('HeroGetNewPopup', false)
    if (!this.isLive()) return
    const { cell, reward } = this.hidden.shift() ?? {}
    if (!cell || !reward) return
    cell.node.setScale(-2, 2)
    const landed = this.cpnCallFunc(() => {
      cell.setButtonInteractable(true)
      SOUND.playClip(SoundPath.OtherRes_Get)
      if (!this.showGetNewHero(reward)) this.showAnim()
    })
    runAction(cell.node, sequence(fadeIn(0.1), scaleTo(0.2, 0.5), scaleTo(0.05, 1), landed))
  }

  /** False when the reward has no hero to present. Otherwise the reveal goes on at the popup's OK. */
  private showGetNewHero({ hero, herosplit }: Drawn): boolean {
    const [won] = hero ?? []
    const shown = won ?? herosplit?.[0]
    const row = shown && TABLE.getTableDataById('hero', shown.itemId)
    if (!shown || !row) return false
    UI.CloseUI('HeroGetNewPopup', false)
    const note = won ? '' : LOCAL.getText('hero_UI057', shown.itemCount * row.fragmentsNumber)
    HeroGetNewPopup.showNewHero(row.id, this.showAnim, this, note)
    return true
  }

  onRecruitBtnClick(): void {
    // Without its closing motion, so that the next result can open.
    UI.CloseUI('HeroRecruitResultPopup', false)
    recruit(this.extractId, this.num)
  }
}
