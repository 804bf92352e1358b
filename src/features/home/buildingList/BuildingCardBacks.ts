import { EventId, GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Label, Node } from '@/engine'
import { openScience } from '@/features/science'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { findService } from '@/framework/service'
import { UI } from '@/ui'
import { turnCard } from '@/ui/effects'
import { scienceOffer } from './scienceOffer'

const { BuildingType } = GameDefine
const ORNAMENTS: readonly number[] = [BuildingType.Ornament, BuildingType.OrnamentFloor]
/** The row of "guide_free" from which the finger leads through the research tree to a science. */
const FIND_SCIENCE = 1203

/** The other sides of a card in the build bar: research that raises its level, and what an ornament is good for. */
export class BuildingCardBacks extends ComponentBase {
  static override readonly hears = hearing<BuildingCardBacks>({
    [EventId.Items_Update]: 'RefreshScience',
    [EventId.Item_Update]: 'RefreshScience',
    // The laboratory may fall to ruin, or be repaired.
    [EventId.Building_Update]: 'RefreshScience',
  })

  front!: Node
  /** Buttons on the front that flip the card. */
  ScienceMark!: Node
  BtnInfo!: Node
  /** Shown when the research can be started now. */
  ScienceLevelUpBubble!: Node
  ScienceNode!: Node
  labBefore!: Label
  labAfter!: Label
  InfoNode!: Node
  infoName!: Label
  infoContent!: Label
  private family = 0
  private offer: RowOf<'science'> | undefined

  /** Resets the card to its front side. */
  show(row: RowOf<'building'>): void {
    this.turnToFront()
    this.family = row.group
    this.RefreshScience()
    this.BtnInfo.active = ORNAMENTS.includes(row.type)
    this.infoName.text = LOCAL.getText(row.name)
    this.infoContent.text = GameTools.getBuildingDesc(row.id)
  }

  RefreshScience(): void {
    this.offer = scienceOffer(this.family)
    const next = TABLE.getTableDataById('building', this.offer?.para ?? '')
    if (next) {
      this.labBefore.text = levelText(next.level - 1)
      this.labAfter.text = levelText(next.level)
    } else if (this.ScienceNode.active) this.turnToFront()
    this.ScienceMark.active = this.offer !== undefined
    this.ScienceLevelUpBubble.active = GameTools.CheckScienceLevelUpEnable(this.offer)
  }

  private turnToFront() {
    this.front.active = true
    this.front.setScale(1)
    this.ScienceNode.active = this.InfoNode.active = false
  }

  OnScienceInfoClick(): void {
    findService('taskGuide')?.CheckClickTarget(null)
    turnCard(this.front, this.ScienceNode)
  }

  ScienceNodeBackClick(): void {
    turnCard(this.ScienceNode, this.front)
  }

  onBuildingInfoClick(): void {
    turnCard(this.front, this.InfoNode)
  }

  InfoNodeBackClick(): void {
    turnCard(this.InfoNode, this.front)
  }

  OnScienceBubbleClick(): void {
    if (this.offer) UI.OpenUI('ScienceLearnPanel', this.offer.id)
  }

  /** If other research has to come first, the tree shows the player what is missing. */
  OnScienceLevelUpClick(): void {
    const { offer } = this
    if (!offer) return
    if (GameTools.CheckScienceLevelUpConditionEnough(offer)) return this.OnScienceBubbleClick()
    if (openScience()) findService('taskGuide')?.StartSpecialGuide(FIND_SCIENCE, offer.group_id)
  }
}
