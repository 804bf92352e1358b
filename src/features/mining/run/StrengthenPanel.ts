import type { MineFind, MineRecord } from '#/protocol/mining'
import type { ItemAmount } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { collectable } from '@/data/mining'
import { DialogContentComponent } from '@/display/component'
import { type Animation, host, type Label, type Node } from '@/engine'
import { withService } from '@/framework/service'
import { tip, UI } from '@/ui'
import { PropItem } from '@/ui/items'
import type { EntryList } from '@/ui/lists'

/** Seconds without a tick after which the phone must have slept. */
const NAP = 10

/** The mine: the countdown of its run, two miners, and the finds that wait to be collected. */
export class StrengthenPanel extends DialogContentComponent {
  timeLabel!: Label
  startLabel!: Label
  ingNode!: Node
  idleNode!: Node
  getBtn!: Node
  list!: EntryList
  army1!: Animation
  army2!: Animation
  /** Shows a find at the moment when it is mined. */
  aniItemNode!: Animation
  aniItem!: PropItem

  private getItemCDTime = 0
  /** The index of the find that is being mined; those below it are out. */
  private getItemIndex = 0
  /** Seconds since the screen was drawn, or since the last find came out. */
  private timeItem = 0
  /** The server's second of the last tick. */
  private tickedAt = 0
  private finds: ItemAmount[] = []
  private doing = false

  override onShow(_para: [building?: BuildingData | null]): void {
    const hours = Math.floor(setting(SETTING.miningRunSeconds) / 3600)
    this.getItemCDTime = Number.parseInt(GameTools.getDataConfigData(SETTING.miningFindSeconds), 10)
    this.startLabel.text = LOCAL.getText('mining005', hours)
    this.aniItemNode.node.active = false
    this.UpdateView()
  }

  override cpnEnable(): void {
    this.schedule(() => this.tick(), 1)
  }

  override cpnDisable(): void {
    this.unscheduleAll()
    this.doing = false
  }

  // ── taps ──

  StartStrengthen(): void {
    withService('strengthen', mine => mine.startUserMine(() => this.succeeded('mining023')))
  }

  GetReward(): void {
    withService('strengthen', mine => mine.getUserMine(() => this.succeeded('mining022')))
  }

  OpenStrengthenList(): void {
    UI.OpenUI('StrengthenminingPanel')
  }

  onProbabilityClick(): void {
    GameTools.showProbability(GameDefine.ProbabilityType.Mine, 0)
  }

  // ── drawing ──

  private succeeded(tipId: string) {
    if (this.isLive() && this.node.activeInHierarchy) this.UpdateView()
    tip(tipId)
  }

  private UpdateView() {
    const mine = DATA.UserData.StrengthenData
    this.getItemIndex = mine ? this.minedIn(mine) : 0
    this.timeItem = 0
    this.tickedAt = DATA.ServerTime
    this.showFinds(mine ? collectable(mine, this.getItemIndex) : [])
    this.showWork(mine !== undefined && mine.endTime >= DATA.ServerTime)
    if (mine) this.showTime(mine)
  }

  private tick() {
    if (!this.doing) return
    // Finds have come out while the game was in the background, where nothing ticks.
    if (DATA.ServerTime - this.tickedAt > NAP) return this.UpdateView()
    this.tickedAt = DATA.ServerTime
    const mine = DATA.UserData.StrengthenData
    if (!mine || !(mine.endTime >= DATA.ServerTime)) return this.showWork(false)
    this.showTime(mine)
    if (++this.timeItem !== this.getItemCDTime) return
    this.timeItem = 0
    this.reveal(mine.rewards?.[this.getItemIndex++])
  }

  private reveal(find?: MineFind) {
    if (!find) return
    const held = this.finds.find(({ itemId }) => itemId === find.itemId)
    if (held) held.itemCount += find.itemCount
    else this.finds.push({ itemId: find.itemId, itemCount: find.itemCount })
    this.showFinds(this.finds)
    this.aniItemNode.node.active = true
    this.aniItem.SetClick(false)
    this.aniItem.UpdateItem(find.itemId, find.itemCount)
    this.aniItemNode.play()
  }

  /** Without the setting no find is held back. */
  private minedIn({ startTime }: MineRecord): number {
    return this.getItemCDTime > 0 ? Math.floor((DATA.ServerTime - startTime) / this.getItemCDTime) : Infinity
  }

  private showFinds(finds: ItemAmount[]) {
    this.finds = finds
    this.list.show(finds, PropItem, (cell, { itemId, itemCount }) => cell.UpdateItem(itemId, itemCount))
    this.getBtn.active = finds.length > 0
  }

  private showTime({ endTime }: MineRecord) {
    this.timeLabel.text = GameTools.getSimpleTimeShow(endTime - DATA.ServerTime)
  }

  private showWork(doing: boolean) {
    this.doing = doing
    this.ingNode.active = doing
    this.idleNode.active = !doing
    const resting = () => (host().random() < 0.5 ? 'strengthenidle' : 'strengthensleep')
    for (const miner of [this.army1, this.army2]) miner.play(doing ? 'strengthenwork' : resting())
  }
}
