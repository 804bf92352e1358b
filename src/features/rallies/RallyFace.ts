import type { Rally } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import type { RallyTarget } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import { instantiate, type Label, type Node, type Prefab, type ProgressBar, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui'
import { showBossFigure } from '@/ui/worldMap/showStanding'
import { phaseOf, targetOf } from './rules'

/** The height of the map's monsters, and of the ground below their feet. */
const MONSTER = { height: 240, ground: 24 }

/** A rally's target with its place, and the rally's state with a countdown: the top of a list row and of the detail. */
export class RallyFace extends ComponentBase {
  enemyName!: Label
  /** The castle or site. */
  enemyIcon!: Sprite
  /** Holds the model of a throne or monster. */
  modelNode!: Node
  toPos!: Label
  marchState!: Label
  marchTime!: Label
  marchBar!: ProgressBar

  private rally: Rally | undefined
  private look: string | undefined

  show(rally: Rally): void {
    if (rally.teamId !== this.rally?.teamId) this.marchState.text = this.marchTime.text = ''
    this.rally = rally
    const target = targetOf(rally)
    this.enemyName.text = target.name
    this.toPos.text = `(${rally.targetPos.x},${rally.targetPos.y})`
    const picture = target.isCity ? castleOf(rally) : target.picture
    const look = target.model ?? picture
    if (look !== this.look) {
      this.look = look
      this.modelNode.destroyChildren()
      this.enemyIcon.spriteFrame = null
      this.enemyIcon.node.active = !target.model
      if (target.model) this.showModel(target.model, target)
      else UpdateSpriteFrame(picture, this.enemyIcon)
    }
    this.cpnUpdate1000MS()
  }

  /** A model that doesn't load is replaced by its picture. */
  private showModel(path: string, { picture = '', isMonster }: RallyTarget) {
    const add = (_: Error | null, prefab: Prefab | null) => {
      if (this.look !== path) return
      this.enemyIcon.node.active = !prefab
      if (!prefab) return UpdateSpriteFrame(picture, this.enemyIcon)
      const model = instantiate(prefab)
      if (isMonster) {
        // The rest are the plates for its level.
        for (const part of model.children) part.active = part.name.includes('Node')
        model.width = model.height = MONSTER.height
        model.y = -MONSTER.ground
        showBossFigure(model, picture)
      }
      this.modelNode.addChild(model)
    }
    LoadManager.loadPrefab(path, add, this)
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
