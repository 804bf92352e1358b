import type { MonsterPoint } from '#/protocol/worldPoints'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Node } from '@/engine'
import type { EnemyInfo } from '../model/viewRecords'
import { WorldMapAssemblyEnemyComponent } from './WorldMapAssemblyEnemyComponent'

/** The popup of a refugee camp. Only the player who has found it may rally against it. */
export class WorldUIRefugeeCamp extends WorldMapAssemblyEnemyComponent {
  /** The rally button, and the note that stands in its place for others. */
  attackNode!: Node
  canNotAttackNode!: Node

  private get camp() {
    return this.tileInfo.extData as MonsterPoint
  }

  protected override fill(): boolean {
    if (!super.fill()) return false
    this.attackNode.active = sameId(this.camp.uid, DATA.UserData.UID)
    this.canNotAttackNode.active = !this.attackNode.active
    return true
  }

  protected override levelOf(): number {
    return this.camp.level
  }

  /** A camp of any level shows all that its group drops. */
  protected override dropsOf(camp: EnemyInfo): number[] {
    return super.dropsOf({ ...camp, level: Infinity })
  }

  override chatLinkShareClick(): void {
    const { name, icon } = this.shown!
    this.shareLink('sendChatLinkAllianceBoss', LOCAL.getText(name), this.camp.level, icon)
  }
}
