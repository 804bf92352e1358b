import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { type Label, Node, Sprite } from '@/engine'
import { hearing } from '@/framework/events'
import { service, serviceInUse } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { AnnouncingUI } from '@/ui/base'
import { Asker } from '@/ui/controls'
import type { EffectTitlePrefab } from '@/ui/effects'
import { tellOfUnit } from '@/ui/rewards/tellOfUnit'
import type { GainRow } from './GainRow'
import { buildingGain, type Gain, unitGain } from './gains'

const { ExtraArmyRewardId, ExtraArmyRewardTime } = GameDefine.LocalDataKey

enum Kind {
  Unit = 1,
  Building = 2,
  BatchMerge = 3,
}

interface News {
  type?: Kind
  /** Row id in the unit or building table. */
  id?: number
  /** The panel was reopened for a gift unit that the player has not claimed. */
  openAgain?: boolean
}

/** Seconds for which an unclaimed unit stays available. */
const SECOND_CHANCE = 4 * 3600
/** Seconds after which the popup no longer waits for the gift: it has no other way out. */
const PATIENCE = 4
/** Servers keep the gift for the first level 4 unit, the first gift of all, under a number of its own. */
const FIRST_GIFT = { unit: 10004, claim: 30008 }

/** The first unit or building of a new level, or a new way to merge. One more of a new unit is a gift. */
export class UnLockPanelComponent extends AnnouncingUI {
  static override readonly hears = hearing<UnLockPanelComponent>({ LocalDataUpdate: 'endWithChance' })

  title!: EffectTitlePrefab
  icon!: Sprite
  /** In place of the icon: several things merge into one. */
  unlockMergeSprite!: Node
  nameLabel!: Label
  levelLabel!: Label
  /** Rows for the improved stats. */
  gains!: readonly GainRow[]
  bottomDescLabel!: Label
  armyShareBtnNode!: Node
  armyShareBtnLabel!: Label
  closeNode!: Node
  private news: News = {}
  private readonly asker = new Asker(this)

  override onShow(para: [news?: News]): void {
    super.onShow(para)
    this.news = para[0] ?? {}
    const { type, id = 0 } = this.news
    const isUnit = type === Kind.Unit
    this.armyShareBtnNode.active = isUnit
    this.closeNode.active = !isUnit
    this.icon.node.active = type !== Kind.BatchMerge
    this.unlockMergeSprite.active = type === Kind.BatchMerge
    announceSharePoint(type)
    // Set before the player decides, so that the unit waits for him however the panel closes.
    if (isUnit && !this.news.openAgain) keepForLater(id)
    if (isUnit) this.setUnlockArmy(id)
    else if (type === Kind.Building) this.setUnlockBuilding(id)
    else this.setUnlockBatchMerge()
    if (type !== undefined && type !== Kind.BatchMerge)
      NET.send(RequestId.SetMaxItem, { type, itemid: String(id) })
  }

  // ── what is new ──

  private setUnlockArmy(id: number) {
    const row = TABLE.getTableDataById('army', id)
    this.write('112227', row?.name, row?.level ?? 0)
    GameTools.UpdateArmyIcon(row, this.icon)
    this.showGains(row ? unitGain(row) : [])
    const isShared = DATA.UserData.FunctionOn(GameDefine.FunctionKey.Share)
    this.describe(isShared ? '' : LOCAL.getText('112230') + (row?.power ?? ''))
    this.armyShareBtnLabel.text = LOCAL.getText(isShared ? '110026' : '100098')
  }

  private setUnlockBuilding(id: number) {
    const row = TABLE.getTableDataById('building', id)
    this.write('112238', row?.name, row?.level ?? 0)
    GameTools.UpdateBuildingIcon(row, this.icon)
    this.showGains(row ? buildingGain(row) : [])
    this.describe('')
  }

  private setUnlockBatchMerge() {
    this.write('112243', '100123')
    this.showGains([])
    this.describe(LOCAL.getText('100124'))
  }

  private write(title: string, name = '', level?: number) {
    this.title.Init(LOCAL.getText(title))
    this.nameLabel.text = name && LOCAL.getText(name)
    this.levelLabel.text = level === undefined ? '' : `(${levelText(level)})`
  }

  private describe(words: string) {
    this.bottomDescLabel.text = words
    this.bottomDescLabel.node.active = words !== ''
  }

  private showGains(gains: readonly Gain[]) {
    for (const [i, row] of this.gains.entries()) row.show(gains[i])
  }

  // ── the gift ──

  /** The chance is used up only when the unit has come. */
  unlockArmyBtnClick(): void {
    const { id = 0 } = this.news
    const armyid = id === FIRST_GIFT.unit ? FIRST_GIFT.claim : id
    this.asker.send(RequestId.ShareDoubleArmy, { armyid }).always(({ ok }) => {
      if (!ok) return this.isLive() ? this.close() : undefined
      useChance(id)
      service('analytics').PostAction('ShareDoubleArmy')
      // Who has missed the first answer may have put the unit to use since.
      if (DATA.UserData.unitsInBag(id) > 0) tellOfUnit(id)
      if (!this.isLive()) return
      this.ArmyMoveAnime()
      this.close()
    })
    this.cpnScheduleOnce(this, this.close, PATIENCE)
  }

  /** The unit may come when the player has left the panel and opened it again. */
  endWithChance(key: string): void {
    const isUnit = this.news.type === Kind.Unit
    if (isUnit && key === ExtraArmyRewardId && !DATA.UserData.getLocalData(key, 0)) this.close()
  }

  /** The unit flies into the bag. */
  ArmyMoveAnime(): void {
    const row = TABLE.getTableDataById('army', this.news.id ?? 0)
    const bag = serviceInUse('mainUI')?.bagNode
    if (!row || !bag) return
    const [node, figure] = [new Node('unit'), new Node('figure')]
    node.addChild(figure)
    GameTools.UpdateArmyIcon(row, figure.addComponent(Sprite))
    GameTools.ItemMoveTo(node, this.armyShareBtnNode, bag)
  }

  CloseUI(): void {
    this.close()
  }
}

/** A badge on the main screen counts down, and opens the panel again. */
function keepForLater(armyId: number) {
  DATA.UserData.setLocalData(ExtraArmyRewardTime, DATA.ServerTime + SECOND_CHANCE)
  DATA.UserData.setLocalData(ExtraArmyRewardId, armyId)
}

/** By now the chance may be another unit's. */
function useChance(armyId: number) {
  const { UserData } = DATA
  if (!sameId(UserData.getLocalData(ExtraArmyRewardId, 0), armyId)) return
  UserData.setLocalData(ExtraArmyRewardTime, 0)
  UserData.setLocalData(ExtraArmyRewardId, 0)
}

/** Queries the share service only for its analytics; the answer does not change the popup. */
function announceSharePoint(type?: Kind) {
  const { ILumCanUseShareType: CanUse, LumSharePoint: Point } = GameDefine
  const share = service('share')
  if (type === Kind.Unit) share.LumShareSDKGetShareType(Point.SP_UnLockItemPanelArmy, CanUse.canUse_Share)
  if (type === Kind.Building)
    share.LumShareSDKGetShareType(Point.SP_UnLockItemPanelBuilding, CanUse.canUse_ShareOrWatchAd)
}
