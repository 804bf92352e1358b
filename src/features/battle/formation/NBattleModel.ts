import type { Id } from '#/protocol/core'
import { NBattleForces, NBattleStates } from '@/core/const/battle'
import { TABLE } from '@/core/table'
import { BASE_SLOTS, slotCapacity } from '@/core/tools/rules/slots'
import { DATA } from '@/data'
import { BattleArmyData, BattleType } from '@/data/battle'
import { FMessage, FMessageConnectionAbstract } from '@/framework/messages'
import { provide, service } from '@/framework/service'
import { tip } from '@/ui'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import { BattleItem } from './BattleItem'
import { getArmyAddNum } from './NBattlePositionBiz'

declare module '@/framework/messages' {
  interface MessageData {
    /** Units that have left their slot, for the formation panel's piles. */
    NBattle_UnitsTakenBack: BattleArmyData[]
  }
}

const { Attacker, Defender } = NBattleForces

/** The units of each slot; an empty slot has no list. */
type Slots = (BattleItem[] | null | undefined)[]
type Recruit = Pick<BattleArmyData, 'armyID' | 'serverID'>

/** Who stands in which slot. Every change is announced with `NBattle_SetPosition`. */
export class NBattleModel extends FMessageConnectionAbstract {
  static readonly BATTLE_SPEED_LOW_SPEED = 1
  static readonly BATTLE_SPEED_HIGH_SPEED = 3

  attackers: Slots = []
  defenders: Slots = []
  /** How many slots the attacker has. */
  myMaxArmysNum = BASE_SLOTS
  state = NBattleStates.SELECT
  attackerHeros: number[] = []

  static get instance(): NBattleModel {
    return service('battleFormation')
  }

  override onDisconnect(): void {
    this.resetData()
    NBattleMsgs.clearBattleMsgQueue()
  }

  resetAttackerData(): void {
    this.attackers = []
  }

  /** The attacker's slots stay. */
  resetData(): void {
    NBattleMsgs.send('NBattle_TimeZoom', NBattleModel.BATTLE_SPEED_LOW_SPEED)
    this.defenders = []
    this.state = NBattleStates.SELECT
  }

  clearUnitByForce(force: NBattleForces): void {
    this.slotsOf(force).length = 0
  }

  // ── reading ──

  getUnitsByForceAndPos(pos: number, force: NBattleForces): BattleItem[] | undefined {
    return this.slotsOf(force)[pos] ?? undefined
  }

  getUnitByForceAndPos(pos: number, force: NBattleForces): BattleItem | undefined {
    return this.slotsOf(force)[pos]?.[0]
  }

  /** In the order of the slots. */
  unitsOf(force: NBattleForces): BattleItem[] {
    return this.slotsOf(force).flatMap(units => units ?? [])
  }

  getUnit(id: Id, findDefenders = true, findAttackers = true): BattleItem | undefined {
    const units = [
      ...(findAttackers ? this.unitsOf(Attacker) : []),
      ...(findDefenders ? this.unitsOf(Defender) : []),
    ]
    return units.find(unit => String(unit.BattleItemCoreData.id) === String(id))
  }

  getArmyId(force: NBattleForces, pos: number): number {
    return this.getUnitByForceAndPos(pos, force)?.BattleItemCoreData.armyid ?? -1
  }

  getArmyUuid(force: NBattleForces, pos: number): Id | undefined {
    return this.getUnitByForceAndPos(pos, force)?.BattleItemCoreData.id
  }

  getMaxCoutByPos(pos: number): number {
    return slotCapacity(pos, this.myMaxArmysNum, getArmyAddNum(this.attackerHeros))
  }

  /** How many units all attacker slots hold together. */
  get capacity(): number {
    return this.myMaxArmysNum + getArmyAddNum(this.attackerHeros)
  }

  get canEdit(): boolean {
    return this.state === NBattleStates.SELECT
  }

  /** For a tap: the formation is locked while its fight is on the way to the server, and the player is told so. */
  checkCanEdit(): boolean {
    if (!this.canEdit) tip('battle_sent')
    return this.canEdit
  }

  get attackerArmyCount(): number {
    return this.unitsOf(Attacker).length
  }

  get attackerIsFull(): boolean {
    return this.attackerArmyCount >= this.capacity
  }

  /** How many of so many units a city that is being reinforced still has room for. */
  checkAllianceAssistanceMax(armyNum: number): number {
    const { nowNum, maxNum } = DATA.CurBattleData?.otherData ?? {}
    const isLimited = DATA.CurBattleData?.Type === BattleType.PVP_Alliance_Assistance
    if (!isLimited || nowNum === undefined || maxNum === undefined) return armyNum
    return Math.min(armyNum, maxNum - nowNum - this.attackerArmyCount)
  }

  // ── placing ──

  createAttackArmy(army: Recruit, targetIndex = -1, power = -1): boolean {
    return this.createAttackArmyByCount([army], targetIndex, power) > 0
  }

  /**
   * Puts units of one kind into a slot, and returns how many it placed. With a `targetIndex`, `power` is that of the
   * whole slot; without one the lowest free slot is taken, and `power` is that of one unit. `maxSize` 0 places only as
   * many as the slot holds.
   */
  createAttackArmyByCount(armys: readonly Recruit[], targetIndex = -1, power = -1, maxSize = -1): number {
    const pos = armys.length > 0 ? this.chooseSlot(Attacker, targetIndex) : -1
    if (pos < 0) return 0
    const size = maxSize === 0 ? this.getMaxCoutByPos(pos) : maxSize
    const count = this.checkAllianceAssistanceMax(maxSize === 0 ? Math.min(size, armys.length) : armys.length)
    if (count > 0)
      return this.place(Attacker, pos, armys.slice(0, count), targetIndex < 0 ? power * count : power, size)
    tip('reinforce_tip001')
    return 0
  }

  createDefendArmy(armyID: number, serverID: Id, index: number, power = -1): void {
    this.createDefendArmyByCount([{ armyID, serverID }], index, power)
  }

  /** `power` is that of the whole slot. */
  createDefendArmyByCount(armys: readonly Recruit[], targetIndex = -1, power = -1, maxSize = -1): number {
    const pos = armys.length > 0 ? this.chooseSlot(Defender, targetIndex) : -1
    return pos < 0 ? 0 : this.place(Defender, pos, armys, power, maxSize)
  }

  removeAttackArmy(pos: number, maxSize: number): void {
    if (pos >= this.myMaxArmysNum || !this.attackers[pos]) return
    this.attackers[pos] = null
    NBattleMsgs.send('NBattle_SetPosition', { force: Attacker, pos, unit: null, maxSize, datas: null })
  }

  removeArmy(force: NBattleForces, pos: number): void {
    this.slotsOf(force)[pos] = null
    NBattleMsgs.send('NBattle_SetPosition', { force, pos, unit: null, maxSize: 0, datas: null }, AT_ONCE)
  }

  /** Returns the units of an attacker slot to their pile, while the formation can be edited. */
  takeBack(pos: number): void {
    const units = this.attackers[pos]
    if (!units || !this.canEdit || DATA.CurBattleData?.isFirstBattle) return
    const armys = units.map(({ BattleItemCoreData: { armyid, id } }) => new BattleArmyData(armyid, id))
    new FMessage('NBattle_UnitsTakenBack', armys).send()
    this.removeAttackArmy(pos, this.getMaxCoutByPos(pos))
  }

  takeAllBack(): void {
    for (let pos = 0; pos < this.myMaxArmysNum; pos++) this.takeBack(pos)
  }

  private slotsOf(force: NBattleForces): Slots {
    return force === Attacker ? this.attackers : this.defenders
  }

  /** -1, after a tip, when no slot is free. */
  private chooseSlot(force: NBattleForces, wanted: number): number {
    if (wanted >= 0) return wanted
    for (let pos = 0; pos < this.myMaxArmysNum; pos++) if (!this.slotsOf(force)[pos]) return pos
    tip('reinforce_tip002')
    return -1
  }

  private place(
    force: NBattleForces,
    pos: number,
    armys: readonly Recruit[],
    total: number,
    maxSize: number,
  ) {
    const row = TABLE.getTableDataById('army', armys[0]!.armyID)
    if (!row) return 0
    const maxNum = armys.length
    const maxPower = total > 0 ? total : row.power * maxNum
    const power = Math.floor(maxPower / maxNum)
    const armyCfg = { ...row, power, maxPower, maxNum }
    const datas = armys.map(
      ({ armyID: armyid, serverID: id }) =>
        new BattleItem({ armyid, id, power, cp: power, load: row.load, force, armyCfg, pos }),
    )
    this.slotsOf(force)[pos] = datas
    const unit = armys.map(({ armyID: armyId, serverID: id }) => ({ id, armyId, power, cp: power }))
    NBattleMsgs.send('NBattle_SetPosition', {
      force,
      pos,
      unit,
      maxSize: maxSize < 0 ? maxNum : maxSize,
      datas,
    })
    return maxNum
  }

  // ── messages ──

  onFMessage_NBattle_ClearBattleArmys({ data }: FMessage<'NBattle_ClearBattleArmys'>): boolean {
    if (data.a) this.clearUnitByForce(Attacker)
    if (data.d) this.clearUnitByForce(Defender)
    return true
  }

  /** Must not call `complete`: the next message would reach the views before this one. */
  onFMessage_NBattle_SetPosition({ data }: FMessage<'NBattle_SetPosition'>): boolean {
    this.slotsOf(data.force)[data.pos] = data.datas
    return true
  }
}

provide('battleFormation', () => new NBattleModel())
