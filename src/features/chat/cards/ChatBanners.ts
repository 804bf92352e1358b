import { EventId } from '@/core/const'
import { instantiate, type Node, type Prefab, type Widget } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { LoadManager } from '@/ui/loading'
import { hasInvitation, hasKingGift, runningRewards } from '../model/waiting'
import { Banner } from './Banner'

/** In this order; the first that is due shows. */
const KINDS = [
  { name: 'AllianceRewardPopup', isDue: () => runningRewards().length > 0 },
  { name: 'KingGiftPopup', isDue: hasKingGift },
  { name: 'AllianceMoveInvitePopup', isDue: hasInvitation },
]
type Kind = (typeof KINDS)[number]
const INVITATION = KINDS[2]!
const GAP = 8

/** Chooses the cards above the messages, loads each when it is first due, and keeps the list below them. */
export class ChatBanners extends ComponentBase {
  static override readonly hears = hearing<ChatBanners>({
    [EventId.AllianceChatRewardUpdate]: 'UpdateChatSpecialNode',
    [EventId.ThroneKingGiftUpdate]: 'UpdateChatSpecialNode',
    [EventId.AllianceMoveInviteUpdate]: 'onInvitation',
    StoreRenewed: 'UpdateChatSpecialNode',
  })

  list!: Widget

  /** Null while a card loads. */
  private readonly cards = new Map<Kind, Node | null>()
  private readonly shown = new Set<Kind>()

  override cpnEnable(): void {
    this.UpdateChatSpecialNode()
  }

  /** The cards after the first that is due stay as they are. */
  UpdateChatSpecialNode(): void {
    KINDS.some(kind => this.check(kind))
    this.arrange()
  }

  /** A new invitation shows even beside another card. */
  onInvitation(): void {
    this.check(INVITATION)
    this.UpdateChatSpecialNode()
  }

  /** Shows or hides a card, and says whether it shows. */
  private check(kind: Kind): boolean {
    if (!kind.isDue()) {
      this.shown.delete(kind)
      return false
    }
    this.shown.add(kind)
    const card = this.cards.get(kind)
    if (card === undefined) this.load(kind)
    else card?.getComponent(Banner)?.InitItem()
    return true
  }

  private load(kind: Kind) {
    this.cards.set(kind, null)
    const loaded = (_: Error | null, prefab: Prefab | null) => {
      if (!prefab) return void this.cards.delete(kind)
      const card = instantiate(prefab)
      this.cards.set(kind, card)
      this.node.addChild(card)
      card.getComponent(Banner)!.InitItem()
      this.arrange()
    }
    LoadManager.loadPrefab(`ko_prefab/ui/${kind.name}`, loaded, this)
  }

  private arrange() {
    let top = GAP
    for (const kind of KINDS) {
      const card = this.cards.get(kind)
      if (!card) continue
      card.active = this.shown.has(kind)
      if (!card.active) continue
      card.y = -top - card.height / 2
      top += card.height + GAP
    }
    this.list.top = top
  }
}
