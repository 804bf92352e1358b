import type { Mail } from '#/protocol/mail'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { MailType } from '@/data/mail'
import { Component, type Label, type Node, type Sprite } from '@/engine'
import { contentOf, hasUnclaimedReward, isBattle, isFolded, isUnread, kindOf, tellsOfVictory } from '../kinds'

/** The folded rows with a title of their own. They count as unread while any of their mails is. */
const GROUP_TITLES: Record<number, string> = {
  [MailType.type_scout]: '110080',
  [MailType.type_throne_attack]: 'kingdom_090',
}
/** Longer letters show their first characters only. */
const SHORT = 6
const BEGINNING = 3
const ICONS: Record<number, string> = {
  [MailType.type_collect]: 'pickaxe',
  [MailType.type_scout]: 'binoculars',
  [MailType.type_throne_attack]: 'crown',
  [MailType.type_boss]: 'target',
}

/** One row of the mailbox. */
export class MailItem extends Component {
  weiduNode!: Node
  yiduNode!: Node
  icon!: Sprite
  tittle!: Label
  tittle2!: Label
  time!: Label
  rewardNode!: Node

  private onTap = () => {}

  /** `unreadKinds` are the kinds of which the tab has unread mails. */
  UpdateItem(mail: Mail, unreadKinds: ReadonlySet<number>, open: (mail: Mail) => void): void {
    this.onTap = () => open(mail)
    const kind = kindOf(mail)
    const groupTitle = GROUP_TITLES[kind]
    const unread = groupTitle ? unreadKinds.has(kind) : isUnread(mail)
    this.weiduNode.active = unread
    this.yiduNode.active = !unread
    UpdateSpriteFrame(`icon/${iconOf(mail, unread)}`, this.icon)
    this.tittle.text = groupTitle
      ? LOCAL.getText(groupTitle)
      : GameTools.removeEmptyAllianceName(mail.title ?? '')
    this.tittle2.text = subtitleOf(mail)
    // Without a preview the title stands in the middle of the row.
    this.tittle2.node.active = this.tittle2.text !== ''
    this.time.text = GameTools.GetTimeShow(mail.sendTime)
    this.rewardNode.active = kind !== MailType.type_boss && hasUnclaimedReward(mail)
  }

  ClickItem(): void {
    this.onTap()
  }
}

function iconOf(mail: Mail, unread: boolean): string {
  const own = ICONS[kindOf(mail)]
  if (own) return own
  if (!isBattle(mail)) return unread ? 'mail' : 'mailOpen'
  if (contentOf(mail).result === undefined) return 'tank'
  return tellsOfVictory(mail) ? 'trophy' : 'plaster'
}

function subtitleOf(mail: Mail): string {
  const kind = kindOf(mail)
  if (kind === MailType.type_boss) return LOCAL.getText('101096')
  if (kind !== MailType.type_new_battle_report && (isBattle(mail) || isFolded(mail))) return ''
  // A battle's mail may come with an object here.
  const content = typeof mail.content === 'string' ? [...mail.content] : []
  return content.length > SHORT ? `${content.slice(0, BEGINNING).join('')}...` : content.join('')
}
