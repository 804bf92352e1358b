import { DialogContentComponent } from '@/display/component'
import { instantiate, type Node, type Prefab, type Toggle } from '@/engine'
import { LoadManager } from '@/ui'

/** The alliance's own list of the troops that are stationed in the city. */
const REINFORCEMENTS = 'ko_prefab/alliance/AllianceAssistancesNode'

/** The city's defence: the player's own on one tab, his allies' reinforcements on the other. */
export class ProtectCastleAssitantPanel extends DialogContentComponent {
  protectContent!: Node
  /** Says that there are no reinforcements until their list has loaded. */
  assiantContent!: Node
  private isListAsked = false

  onTabClick({ node }: Toggle): void {
    this.assiantContent.active = node.name === 'superNode'
    this.protectContent.active = !this.assiantContent.active
    if (this.protectContent.active || this.isListAsked) return
    this.isListAsked = true
    LoadManager.loadPrefab(REINFORCEMENTS, (_, list) => list && this.showList(list), this)
  }

  private showList(list: Prefab) {
    this.assiantContent.destroyChildren()
    this.assiantContent.addChild(instantiate(list))
  }
}
