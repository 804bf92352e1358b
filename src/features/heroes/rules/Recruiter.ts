import { EventId, MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service, withService } from '@/framework/service'
import { RequestId, SingleRequest } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { agreeOnPrice } from '@/ui/confirm/spendGold'
import { drawsLeft } from './drawLimits'
import { isFreeDraw } from './freeDraws'

interface Draw {
  extractId: number
  num: number
  ticketId: number
}

/** Sends recruitment draws, and buys the tickets that are missing. The recruitment screen connects it while it shows. */
export class Recruiter extends FMessageConnectionAbstract {
  /** The draw whose tickets the player has agreed to buy. */
  private pending: Draw | null = null
  /** Its tickets have come. A purchase that was refused leaves it waiting, and another one isn't meant for it. */
  private isPaid = false
  private isConnected = false
  private readonly request = new SingleRequest()

  /** With `useHaveNum` it opens the box that advanced draws have filled, which is free. */
  doRecruit(extractId: number, num: number, useHaveNum = false): void {
    const row = TABLE.getTableDataById('extract', extractId)
    if (!row || this.request.holdsBackAll()) return
    const isFree = useHaveNum || (num === 1 && isFreeDraw(extractId))
    const missing = num - Math.max(0, DATA.UserData.getItemAmount(row.itemId))
    if (!isFree && missing > 0) return this.offerTickets({ extractId, num, ticketId: row.itemId }, missing)
    this.pending = null
    const params = { extractId, num, useDiamond: false, isFree, useHaveNum }
    this.request.send(RequestId.HERO_RECRUIT, params, ({ data }) => {
      if (!data) return
      UI.OpenUI('HeroRecruitResultPopup', { extractId, num, rewards: data.rewards ?? [] })
      MvcMsgs.send(MvcMsgs.Names.MVC_HERO_REFRESH)
      EVENT.emit(EventId.MainUI_Update)
    })
    service('analytics').PostAction('HeroRecruit', params)
  }

  /** Sells no tickets for draws that the day's limit forbids. */
  private offerTickets(draw: Draw, missing: number) {
    const left = drawsLeft(draw.extractId)
    if (left < draw.num) return left > 0 ? tip('hero_draws_left', left) : tip('100462')
    const ticket = TABLE.getTableDataById('item', draw.ticketId)
    const price = service('shop').getGoldShopItemPriceByItemId(draw.ticketId)
    if (!ticket || price < 0) return
    const buy = (gold: number) => {
      if (gold > DATA.UserData.Resource.Gold) return withService('freeGold', help => help.ShowView())
      // Results that outlast the recruitment screen still offer draws. Then the tickets only go into the bag, as they do
      // when the player leaves before they have come.
      this.pending = this.isConnected ? draw : null
      this.isPaid = false
      const isForBag = () => this.pending !== draw
      service('shop').goldBuyItem(draw.ticketId, missing, isForBag, () => (this.isPaid = !isForBag()))
    }
    const ask = (gold: number, agree: () => void) =>
      CONFIRM.ask({
        content: LOCAL.getText('hero_UI064', gold, missing, LOCAL.getText(ticket.name)),
        title: LOCAL.getText('100114'),
        delegate: this,
        sureCallBack: agree,
        btnSureString: LOCAL.getText('100194'),
        gold,
      })
    agreeOnPrice(() => missing * price, ask, buy)
  }

  override onConnect(): void {
    this.isConnected = true
  }

  override onDisconnect(): void {
    this.isConnected = false
    this.pending = null
  }

  purge(): void {
    this.disconnect()
  }

  onFMessage_GOLD_BUY_ITEM_SUC(): boolean {
    const { isPaid, pending } = this
    if (pending && isPaid) this.doRecruit(pending.extractId, pending.num)
    return true
  }
}
