import { buffPairs } from '@/core/const/looks'
import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { bonusText, SHARE } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import { instantiate, Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Look, Wardrobe } from '../model/Wardrobe'
import type { LookPicture } from '../pictures/LookPicture'

/** The `value_type` of plain numbers. The bonuses of looks are shares otherwise. */
const PLAIN_NUMBER = 1

/** The selected look: its name and picture, its buffs, the time that is left, and whether it is or can be in use. */
export class LookDetail extends ComponentBase {
  curName!: Label
  picture!: LookPicture
  /** Holds the picture; it moves aside for the buffs. */
  stand!: Node
  usingNode!: Node
  useNode!: Node
  /** Each list of buffs has a heading. */
  useDesNode!: Node
  useBuffContent!: Node
  haveDesNode!: Node
  ownBuffContent!: Node
  buffItem!: Node
  /** Whether the heading of a list without buffs stays, above a blank line. */
  keepsHeadings = false
  /** Holds the clock of the remaining time; null for looks that show none. */
  leftTimeNode: Node | null = null
  leftTime!: Label
  /** The x of `stand` beside buffs. */
  asideX = 0

  private endTime = -1

  show(wardrobe: Wardrobe, look: Look): void {
    this.curName.text = LOCAL.getText(look.name)
    this.picture.show(look)
    this.usingNode.active = wardrobe.inUse === look.id
    this.useNode.active = wardrobe.canUse(look.id)
    this.useDesNode.active = this.fillBuffs(this.useBuffContent, look.equip_buff)
    this.haveDesNode.active = this.fillBuffs(this.ownBuffContent, look.own_buff)
    this.stand.x = this.useDesNode.active || this.haveDesNode.active ? this.asideX : 0
    this.endTime = wardrobe.endOf(look.id) ?? -1
    this.cpnUpdate1000MS()
  }

  /** False when the list stays empty. */
  private fillBuffs(list: Node, column?: string): boolean {
    list.destroyChildren()
    list.active = false
    for (const { id, val } of buffPairs(column)) {
      const buff = TABLE.getTableDataById('effect_buff', id)
      if (!buff) continue
      const value = bonusText(buff.value_type === PLAIN_NUMBER ? buff : SHARE, val)
      this.addBuff(list, LOCAL.getText(buff.string), val === 0 ? '' : `+${value}`)
    }
    if (!list.active && this.keepsHeadings) this.addBuff(list, '', '')
    return list.active
  }

  private addBuff(list: Node, name: string, value: string) {
    const line = instantiate(this.buffItem)
    line.find('name')!.getComponent(Label)!.text = name
    line.find('num')!.getComponent(Label)!.text = value
    line.active = list.active = true
    list.addChild(line)
  }

  override cpnUpdate1000MS(): void {
    if (!this.leftTimeNode) return
    const left = this.endTime - DATA.ServerTime
    this.leftTimeNode.active = left > 0
    if (left > 0) this.leftTime.text = clockOf(left)
  }
}

/** "1d 01:01:01" */
function clockOf(seconds: number): string {
  const days = Math.floor(seconds / DAY)
  const clock = GameTools.getSimpleTimeShow(seconds % DAY) || '00:00:00'
  return days > 0 ? `${days}${LOCAL.getText('100004')} ${clock}` : clock
}
