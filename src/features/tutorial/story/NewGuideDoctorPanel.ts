import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Node, RichText, Skeleton } from '@/engine'
import { UI } from '@/ui'
import type { SceneOfLine } from '../progress/scenes'
import { reportTutorial } from '../report'
import { StoryPage } from './StoryPanel'

/** A line of the story, spoken by the adviser or by the enemy. */
export class NewGuideDoctorPanel extends StoryPage {
  npcName!: RichText
  npcChatContent!: RichText
  /** One node for each side, with the speaker and a name plate in the side's colour. */
  npcCampSelf!: Node
  npcCampEnemy!: Node
  adviser!: Skeleton

  override onShow(para: [scene: SceneOfLine, line?: RowOf<'dialog'>]): void {
    super.onShow(para)
    const [scene, line] = para
    this.scene = scene
    reportTutorial(scene.open_bi)
    if (!line) return
    reportTutorial(line.bi_point)
    this.npcName.text = LOCAL.getText(line.npc_name)
    this.npcChatContent.text = LOCAL.getText(line.txt)
    const isOurs = line.npc_name.includes('name2')
    this.npcCampSelf.active = isOurs
    this.npcCampEnemy.active = !isOurs
    if (isOurs) GameTools.initABTestNpc(this.adviser)
  }

  protected leave(): void {
    UI.CloseUI('NewGuideDoctorPanel', false)
  }
}
