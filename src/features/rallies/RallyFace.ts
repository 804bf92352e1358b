import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import type { Rally } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import type { Label, ProgressBar, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { phaseOf, targetOf } from './rules'

/** A rally's target with its place, and the rally's state with a countdown: the top of a list row and of the detail. */
export class RallyFace extends ComponentBase {
  enemyName!: Label
  /** The castle, throne or monster. */
  enemyIcon!: Sprite
  toPos!: Label
  marchState!: Label
  marchTime!: Label
  marchBar!: ProgressBar

  private rally: Rally | undefined
  private picture: string | undefined

  show(rally: Rally): void {
    if (rally.teamId !== this.rally?.teamId) this.marchState.text = this.marchTime.text = ''
    this.rally = rally
    const target = targetOf(rally)
    this.enemyName.text = target.name
    this.toPos.text = `(${rally.targetPos.x},${rally.targetPos.y})`
    const picture = target.isCity ? castleOf(rally) : target.picture
    if (picture !== this.picture) {
      this.picture = picture
      this.enemyIcon.spriteFrame = null
      UpdateSpriteFrame(picture, this.enemyIcon)
    }
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const phase = this.rally && phaseOf(this.rally)
    if (!phase) return
    this.marchState.text = LOCAL.getText(phase.state)
    this.marchTime.text = phase.time
    this.marchBar.progress = phase.progress
  }
}

function castleOf({ targetskinId, targetPlayerInfo }: Rally): string {
  const isMale = new PlayerInfo(targetPlayerInfo).gender === GameDefine.TPlayerGender.Male
  const skin = targetskinId ? TABLE.getTableDataById('skin', targetskinId) : undefined
  return skin?.pic || `image/world_unit/castle_face_${isMale ? 2 : 1}`
}
