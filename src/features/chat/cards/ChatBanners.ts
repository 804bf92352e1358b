import { EventId } from '@/core/const'
import { instantiate, type Node, type Prefab, type Widget } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'
import { LoadManager } from '@/ui/loading'
import { hasInvitation, hasKingGift, runningRewards } from '../model/waiting'
import { Banner } from './Banner'

/** The first that is due shows. */
const KINDS = [
  { name: 'AllianceRewardPopup', isDue: () => runningRewards().length > 0 },
  { name: 'KingGiftPopup', isDue: hasKingGift },
  { name: 'AllianceMoveInvitePopup', isDue: hasInvitation },
]
type Kind = (typeof KINDS)[number]
const INVITATION = KINDS[2]!
const GAP = 8

const HEARS = hearing<ChatBanners>({
  [EventId.AllianceChatRewardUpdate]: 'UpdateChatSpecialNode',
  [EventId.ThroneKingGiftUpdate]: 'UpdateChatSpecialNode',
  [EventId.AllianceMoveInviteUpdate]: 'onInvitation',
})

/** Chooses the cards above the messages, loads each when it is first due, and keeps the list below them. */
export class ChatBanners extends ComponentBase {
  list!: Widget

  /** Null while a card loads. */
  private readonly cards = new Map<Kind, Node | null>()
  private shown: Kind[] = []

  override cpnEnable(): void {
    hear(this, HEARS)
    this.shown = []
    this.UpdateChatSpecialNode()
  }

  override cpnDisable(): void {
    hearNoMore(this, HEARS)
  }

  /** Cards run out without an event. */
  override cpnUpdate1000MS(): void {
    if (!this.shown.every(kind => kind.isDue())) this.UpdateChatSpecialNode()
  }

  /** A card that shows stays as long as it is due. */
  UpdateChatSpecialNode(): void {
    this.shown = KINDS.filter(kind => kind.isDue()).filter((kind, i) => i === 0 || this.shown.includes(kind))
    for (const kind of this.shown) if (!this.cards.has(kind)) this.load(kind)
    this.arrange()
  }

  /** A new invitation shows even beside another card. */
  onInvitation(): void {
    this.shown.push(INVITATION)
    this.UpdateChatSpecialNode()
  }

  private load(kind: Kind) {
    this.cards.set(kind, null)
    const loaded = (_: Error | null, prefab: Prefab | null) => {
      if (!prefab) return void this.cards.delete(kind)
      const card = instantiate(prefab)
      this.cards.set(kind, card)
      this.node.addChild(card)
      this.arrange()
    }
    LoadManager.loadPrefab(`ko_prefab/ui/${kind.name}`, loaded, this)
  }

  private arrange() {
    let top = GAP
    for (const kind of KINDS) {
      const card = this.cards.get(kind)
      if (!card) continue
      card.active = this.shown.includes(kind)
      if (!card.active) continue
      card.getComponent(Banner)!.InitItem()
      card.y = -top - card.height / 2
      top += card.height + GAP
    }
    this.list.top = top
  }
}
