/*
 * Shows a short notice when a battle mail arrives. The message carries the mail's id; the outer
 * component loads the prefab and plays the animation, and the panel inside it fills itself from
 * the mail. The panel removes itself after a few seconds, and opens the full report on request
 * until then.
 */
import type { Id } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import { type Animation, instantiate, type Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { FMessage } from '@/framework/messages'
import { LoadManager, UI } from '@/ui'
import { tellsOfVictory } from '../kinds'

const PREFAB = 'ko_prefab/ui/prefabAttackMonsterMailTips'
const SECONDS = 4

/** Announces a new battle mail on the main screen. A newer notice replaces the one that shows. */
export class AttackMonsterMailTipsComponent extends FWSComponent {
  anim!: Animation

  onFMessage_MVC_SHOW_ATTACK_MONSTER_MAIL_TIPS({
    data,
  }: FMessage<'MVC_SHOW_ATTACK_MONSTER_MAIL_TIPS'>): boolean {
    if (!data) return true
    // The old notice goes at once, before the prefab for the new one is there.
    this.node.destroyChildren()
    LoadManager.loadPrefabSync(PREFAB, (_, prefab) => prefab && this.show(prefab, data), this)
    return true
  }

  private show(prefab: Prefab, mailId: Id) {
    const view = instantiate(prefab)
    this.node.addChild(view)
    this.anim.play('ui_mail_att')
    // The prefab must carry the panel component on its root node.
    view.getComponent(AttackMonsterMailTipsPanelComponent)!.init(mailId)
  }
}

export class AttackMonsterMailTipsPanelComponent extends ComponentBase {
  resultLabel!: Label
  titleLabel!: Label
  winIcon!: Node
  loseIcon!: Node

  /**
   * Only the id is kept, so the mail is looked up anew when the report is opened.
   */
  private mailId: Id = ''

  init(mailId: Id): void {
    this.mailId = mailId
    const mail = DATA.UserData.GetMail(mailId)
    const hasWon = tellsOfVictory(mail)
    this.winIcon.active = hasWon
    this.loseIcon.active = !hasWon
    this.resultLabel.text = LOCAL.getText(hasWon ? '101094' : '101095')
    // The mail may be missing, which leaves the title empty.
    this.titleLabel.text = String(mail?.title ?? '')
    this.cpnScheduleOnce(this, this.removeSelf, SECONDS)
  }

  showMailPanel(): void {
    const mail = DATA.UserData.GetMail(this.mailId)
    // If the mail is gone by now, nothing opens and the notice stays until its time is up.
    if (!mail) return
    mail.isback = 0
    UI.OpenUI('NBattleReportMail', mail, [])
  }

  private removeSelf() {
    this.node.destroy()
  }
}
