import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui/base'
import type { PropItem } from '@/ui/items'
import { type Description, describeThing } from './describeThing'
import { placeBeside } from './placeBeside'

/** In place of an id: the fourth value is a hero, whose own skill is meant. */
const HERO_SKILL = -1

type Para = [
  anchor: Node,
  id: number | string,
  kind: number | string,
  higher?: number,
  act?: (() => void) | null,
  /** The text id on the button that does it. */
  actText?: string,
]

/** Explains one thing that the player has or can get, beside where he has tapped it. */
export class PropDetailPanel extends BaseUI {
  card!: Node
  cell!: PropItem
  nameLabel!: Label
  descLabel!: Label
  button!: Node
  buttonLabel!: Label
  private act: (() => void) | null = null

  override onShow(para: Para): void {
    super.onShow(para)
    const [anchor, id, kind, higher, act = null, actText = '102156'] = para
    const isSkill = Number(id) === HERO_SKILL
    const thing = isSkill ? heroSkill(Number(kind)) : describeThing(Number(id), Number(kind))
    this.nameLabel.text = thing.name
    if (!isSkill) this.nameLabel.node.color = GameTools.getColorByQuality(thing.quality)
    this.descLabel.text = thing.desc
    this.cell.node.active = thing.draw !== undefined
    thing.draw?.(this.cell)
    this.cell.SetClick(false)
    this.act = act
    this.button.active = act !== null
    this.buttonLabel.text = LOCAL.getText(actText)
    placeBeside(this.card, anchor, isSkill ? 0 : higher)
  }

  doClick(): void {
    this.act?.()
    this.close()
  }
}

function heroSkill(heroId: number): Description {
  const { name = '', desc = '', icon } = service('heroes').getHeroSkillBaseInfo(heroId) ?? {}
  const draw = (cell: PropItem) => {
    cell.UpdateQuality(1)
    if (cell.PropIcon) GameTools.setSpriteFrame(`UI/hero_skill/${icon}`, cell.PropIcon)
  }
  return { name, desc, quality: 1, draw: icon ? draw : undefined }
}
