import { GameDefine, type MvcMsgs } from '@/core/const'
import { instantiate } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { LoadManager, tip } from '@/ui'
import { ADVANCE, LUXURY, ONLINE, type Section, SupplySection } from './sections'

const { GiftType } = GameDefine
const SECTIONS = [ONLINE, ADVANCE, LUXURY]

/** The section that sells a kind, and the texts for a payment's outcomes. */
const PAID: Partial<Record<GameDefine.GiftType, { section: Section; done: string; failed: string }>> = {
  [GiftType.AdvanceGift]: { section: ADVANCE, done: '100458', failed: '100459' },
  [GiftType.LuxuryGift]: { section: LUXURY, done: '100460', failed: '100461' },
}

/**
 * The column of supplies, in the gift shop and in the financial centre. It decides once which sections to show, in their
 * order, one load after the other. Only the free gift is looked at again each time the column shows: it returns each day.
 */
export class SupplyGiftCellComponent extends ComponentBase {
  static override readonly hears = hearing<SupplyGiftCellComponent>({ UpdateTimeReward: 'initTimeReward' })

  private readonly views = new Map<Section, SupplySection>()
  private readonly loading = new Set<Section>()
  /** The next section to decide. */
  private place = 0

  override cpnEnable(): void {
    if (this.place > 0) this.initTimeReward()
    this.pickOne()
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    const paid = PAID[service('exchange').getExchangeTypeById(data.exchangeId)]
    if (paid) tip(data.isSuc === 1 ? paid.done : paid.failed)
    if (!paid || data.isSuc !== 1) return true
    if (paid.section === ADVANCE) this.hide(ADVANCE)
    else this.refresh(paid.section)
    return true
  }

  initTimeReward(): void {
    this.refresh(ONLINE)
  }

  private pickOne() {
    const section = SECTIONS[this.place]
    if (section)
      this.refresh(section, () => {
        this.place++
        this.pickOne()
      })
  }

  /** Fills the section, or hides it. */
  private refresh(section: Section, done?: () => void) {
    const [view, isNeeded] = [this.views.get(section), section.isNeeded()]
    if (isNeeded && !view) return this.delayLoadRes(section, done)
    if (view) view.node.active = isNeeded
    if (isNeeded) view?.fill(() => this.refresh(section))
    done?.()
  }

  private hide(section: Section) {
    const view = this.views.get(section)
    if (view) view.node.active = false
  }

  private delayLoadRes(section: Section, done?: () => void) {
    if (this.loading.has(section)) return
    this.loading.add(section)
    LoadManager.loadPrefab(
      section.prefab,
      (_, prefab) => {
        this.loading.delete(section)
        if (!prefab) return
        const node = instantiate(prefab)
        node.zIndex = SECTIONS.indexOf(section)
        this.node.addChild(node)
        this.views.set(section, node.getComponent(SupplySection)!)
        this.refresh(section, done)
      },
      this,
    )
  }
}
