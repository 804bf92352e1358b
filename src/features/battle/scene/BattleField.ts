import { NBattleForces, NBattleTerrainType } from '@/core/const/battle'
import { DATA } from '@/data'
import { type BattleData, BattleType } from '@/data/battle'
import { moveTo, point, powerOut, repeat, runAction, sequence, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { Random } from '@/framework/tool'
import { elementOf } from '../display/armyClass'
import { NBattleModel } from '../formation/NBattleModel'
import { getCells, getPositionRows } from '../formation/NBattlePositionBiz'
import { NBattleMsgs } from '../messages/NBattleMsgs'
import { BattleReport } from '../report/BattleReport'
import type { BattleGround } from './BattleGround'
import type { SlotArea } from './SlotArea'
import { slotCountFor } from './slotCount'

const { Attacker, Defender } = NBattleForces
/** Army ids by slot. */
const FIRST_DEFENDERS = [
  [4, 90002],
  [0, 90003],
  [2, 90003],
] as const
/** The formation shows nobody on the other side, whatever the setup says. */
const UNSEEN = [
  BattleType.PVE,
  BattleType.AllianceBuilding,
  BattleType.WorldSite,
  BattleType.AIR_DROP,
  BattleType.AIR_DROP_Intercept,
]
const RANKED = [BattleType.PVP_Alliance, BattleType.PVP_MilitaryRank]
const SHAKE_STEP = 0.06
/** Where the field lies while no formation panel takes the lower part of the screen. */
const MIDDLE = point(0, -100)
/** A tablet's low screen shows the rows behind the first only when the field rises so far above that panel for each. */
const TABLET_LIFT = 30
const GLIDE_TIME = 0.4

/** The two halves of the battlefield with their slots, on the node that a shake moves. */
export class BattleField extends ComponentBase {
  upBg!: BattleGround
  downBg!: BattleGround
  upPosContainer!: SlotArea
  downPosContainer!: SlotArea

  slotsOf(force: NBattleForces): SlotArea {
    return force === Attacker ? this.downPosContainer : this.upPosContainer
  }

  /** Builds the defending side and the attacker's slots for the current setup. */
  initDefenders(): void {
    const setup = DATA.CurBattleData
    const model = NBattleModel.instance
    const type = setup?.Type ?? BattleType.PVE
    model.myMaxArmysNum = slotCountFor(type, setup?.otherData)
    const isLost = type === BattleType.PVE_OBSTACLE && !setup?.otherData?.levelId
    const defenders = isLost || UNSEEN.includes(type) ? [] : (setup?.Defender.armys ?? [])
    const terrain = setup?.isFirstBattle ? undefined : elementOf(defenders[0]?.ArmyData)
    this.downBg.show(NBattleTerrainType.Ground)
    this.upBg.show(terrain ?? NBattleTerrainType.Ground)
    if (type === BattleType.REPLAY_NewFight) return this.initNewFightReplay()

    this.downPosContainer.layOut(model.myMaxArmysNum, type !== BattleType.REPLAY)
    this.upPosContainer.layOut(RANKED.includes(type) ? model.myMaxArmysNum : defenders.length, false)
    if (type !== BattleType.REPLAY) this.downPosContainer.showCapacities()
    if (setup && defenders.length > 0) placeDefenders(setup)
    if (type !== BattleType.REPLAY || !setup?.Attacker.armys) return
    for (const army of setup.Attacker.armys) model.createAttackArmy(army)
    NBattleMsgs.send('NBattle_StartReplay')
  }

  /** Both sides of a report enter through its own steps. */
  private initNewFightReplay() {
    for (const force of [Attacker, Defender])
      this.slotsOf(force).layOut(getCells(BattleReport.current?.getPosCount(force) ?? 0), false)
  }

  /** Moves the parent, since a shake moves this node. */
  frame(isAbovePanel: boolean): void {
    const view = this.node.parent!
    const rows = getPositionRows(NBattleModel.instance.myMaxArmysNum)
    const lift = service('platform').isPad() ? TABLET_LIFT * (rows - 1) : 0
    stopAllActions(view)
    view.position = isAbovePanel ? point(0, lift) : MIDDLE
  }

  glideToMiddle(): void {
    runAction(this.node.parent!, moveTo(GLIDE_TIME, MIDDLE).easing(powerOut(2)))
  }

  shake(): void {
    const far = Random.getInt(20, 40)
    stopAllActions(this.node)
    this.node.setPosition(0, 0)
    const moves = [far, 0, -far, 0].map(to => moveTo(SHAKE_STEP, point(to, to)))
    runAction(this.node, repeat(2, sequence(...moves)))
  }
}

function placeDefenders({ isFirstBattle, Defender: side }: BattleData) {
  const model = NBattleModel.instance
  if (isFirstBattle) {
    for (const [pos, armyId] of FIRST_DEFENDERS) model.createDefendArmy(armyId, String(armyId), pos)
    return
  }
  for (const [pos, { armyID, serverID, ArmyData }] of (side.armys ?? []).entries())
    model.createDefendArmy(armyID, String(serverID).trim() || String(pos), pos, ArmyData.power)
}
