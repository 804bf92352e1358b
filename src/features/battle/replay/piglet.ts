import type { ReportSide } from '#/protocol/battle'
import { GameDefine } from '@/core/const'
import { NBattleForces, PIGLET } from '@/core/const/battle'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import type { BattleItemCoreData } from '../formation/BattleItem'
import { NBattleModel } from '../formation/NBattleModel'
import { BattleReport } from '../report/BattleReport'

type Buff = NonNullable<ReportSide['buffs']>[number]

const FIGURES = { model_up: 'zsw_xiaojinzhu_up', model_down: 'zsw_xiaojinzhu_down' }

const isReplay = () => DATA.CurBattleData?.Type === BattleType.REPLAY_NewFight

export const NBattleBufBiz = {
  /** Whether the test accepts one of the side's buffs in the current report. */
  checkBuf: (force: NBattleForces, test?: (buff: Buff) => boolean): boolean =>
    Boolean(test && BattleReport.current?.getSide(force)?.buffs?.some(test)),
}

export const NBattleArmyModelBiz = {
  PVE_PIG_MODEL: true,
  PVP_PIG_MODEL: true,

  asPiglet: (model: RowOf<'model'>): RowOf<'model'> => ({ ...model, ...FIGURES }),

  /** A copy of the row, with the piglet's figures if a replayed report names the slot's unit. */
  getModelCfg(model: RowOf<'model'>, force: NBattleForces, pos: number): RowOf<'model'> {
    const uuid = String(NBattleModel.instance.getArmyUuid(force, pos))
    const namesUnit = ({ bufid, data }: Buff) => bufid === PIGLET.buff && String(data?.[0]) === uuid
    const isPiglet = this.PVP_PIG_MODEL && isReplay() && NBattleBufBiz.checkBuf(force, namesUnit)
    return isPiglet ? this.asPiglet(model) : { ...model }
  },

  /** In his own battles, the strongest land unit of a player with the piglet's building has this shape. */
  chooseOwnPiglet(): BattleItemCoreData | undefined {
    if (!this.PVE_PIG_MODEL || !DATA.CurBattleData || isReplay()) return undefined
    if (!DATA.UserData.checkBuildingGroupExists(PIGLET.buildingGroup)) return undefined
    return NBattleModel.instance
      .unitsOf(NBattleForces.Attacker)
      .map(unit => unit.BattleItemCoreData)
      .filter(({ armyCfg }) => armyCfg.type === GameDefine.ArmyType.Land)
      .sort((a, b) => b.power - a.power)[0]
  },
}
