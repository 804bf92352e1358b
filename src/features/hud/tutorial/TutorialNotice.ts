import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  assets,
  type Label,
  moveTo,
  type Node,
  point,
  type RichText,
  runAction,
  type Skeleton,
  SkeletonData,
  stopAllActions,
} from '@/engine'
import { reportTutorial, type SceneOfLine } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { service, serviceInUse } from '@/framework/service'
import { UI } from '@/ui'

const { GuideState } = GameDefine
const SLIDE = { way: 400, seconds: 0.3 }
/**
 * Rows of the table "dialog": two that stay while the player merges, the second without a tap before it, and one that
 * ends a step.
 */
const [TRAIN_AND_MERGE, MERGE_AGAIN, WELL_DONE] = [206, 207, 208]

/** A speaker and a speech bubble at the foot of the main screen. Touches pass through to the island. */
export class TutorialNotice extends ComponentBase {
  static override readonly hears = hearing<TutorialNotice>({
    [EventId.GuideStepChange]: 'followStep',
    [EventId.GuideShowArmy]: 'noticeByNpcNotice',
    [EventId.NewGuideForceCloseMainUIChat]: 'onForceCloseMainUIChat',
    [EventId.GetNpcCoinOver]: 'getNpcCoinOver',
  })

  /** Rests at y 0 of its parent. */
  GuideNpcNode!: Node
  npcNode!: Skeleton
  evilProfessor!: Skeleton
  words!: RichText
  speaker!: Label
  /** Takes the tap that ends the adviser's words about her coins. */
  npcCoinClickNode!: Node
  /** Shows while the bubble waits for a tap. */
  tapMark!: Node
  /** A scripted line is on screen; step notices must not replace it. */
  private m_noticeDataMode = false

  override cpnStart(): void {
    this.noticeByNpcNotice()
  }

  override cpnEnable(): void {
    EVENT.on(EventId.NewGuideNoticeWithData, this.onNewGuideNoticeWithData, this)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.NewGuideNoticeWithData, this.onNewGuideNoticeWithData, this)
  }

  followStep(): void {
    const { GuideStep } = service('tutorial')
    if (GuideStep !== GuideState.None && GuideStep !== GuideState.PVE) this.hide()
  }

  /** Says what the present step asks for. */
  noticeByNpcNotice(): void {
    if (this.m_noticeDataMode) return
    const tutorial = service('tutorial')
    const isNew = tutorial.playerNewGuide()
    if (tutorial.GuideStep === GuideState.ProductArmy) this.show(isNew ? 'newguide6' : '101186', !isNew)
    else if (tutorial.GuideStep === GuideState.PVE) {
      if (isNew) reportTutorial(6512)
      this.show(isNew ? 'newguide13' : '101187')
    }
  }

  onNewGuideNoticeWithData(scene: SceneOfLine, line: RowOf<'dialog'>): void {
    if (!scene) return
    reportTutorial(line.bi_point)
    if (scene.id) service('tutorial').setNewGuideSubStep(scene.id)
    this.m_noticeDataMode = true
    this.show(line.txt, true, line.npc_name)
    if (line.id === MERGE_AGAIN) return
    this.tapMark.active = true
    UI.OpenUI('NewGuideBlockPanel', { callback: () => this.goOn(line) })
  }

  private goOn({ id }: RowOf<'dialog'>) {
    const tutorial = service('tutorial')
    this.m_noticeDataMode = this.tapMark.active = false
    if (id !== TRAIN_AND_MERGE) this.hide()
    UI.CloseUI('NewGuideBlockPanel')
    tutorial.map?.doNextNewGuideStep()
    if (id === WELL_DONE) tutorial.changeGuideSetp()
  }

  onForceCloseMainUIChat(): void {
    this.m_noticeDataMode = false
    this.hide()
  }

  getNpcCoinOver(): void {
    const [, thanks] = GameTools.getDataConfigData(SETTING.adviserWords).split('|')
    if (!thanks) return
    this.hide()
    this.show(thanks)
    this.npcCoinClickNode.active = this.tapMark.active = true
  }

  getNpcCoinOverClick(): void {
    this.npcCoinClickNode.active = false
    this.hide()
    // In the tutorial the bubble goes back to the step's instruction.
    this.noticeByNpcNotice()
  }

  /** A bubble that shows already only changes its words. */
  private show(textId: string, slides = true, name = 'newguide_name2') {
    const { GuideNpcNode: notice } = this
    this.words.text = LOCAL.getText(textId)
    this.speaker.text = LOCAL.getText(name)
    this.npcCoinClickNode.active = this.tapMark.active = false
    this.showPortrait(name.includes('name1'))
    if (notice.active) return
    stopAllActions(notice)
    notice.active = true
    // The quest stands where the speaker comes up.
    serviceInUse('mainUI')?.questUpDown(true)
    notice.y = slides ? -SLIDE.way : 0
    if (slides) runAction(notice, moveTo(SLIDE.seconds, point(notice.x, 0)))
  }

  private hide() {
    if (!this.GuideNpcNode.active) return
    this.GuideNpcNode.active = false
    serviceInUse('mainUI')?.questUpDown(false)
  }

  /** Portraits load on first use: most sessions never show one. */
  private showPortrait(isEnemy: boolean) {
    const { npcNode: adviser, evilProfessor: enemy } = this
    adviser.node.active = !isEnemy
    enemy.node.active = isEnemy
    if ((isEnemy ? enemy : adviser).skeletonData) return
    if (!isEnemy) return GameTools.initABTestNpc(adviser)
    assets.load('new_guide/ydy', SkeletonData, (_, figure) => {
      if (figure && this.isLive()) enemy.skeletonData = figure
    })
  }
}
