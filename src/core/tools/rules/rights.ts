import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { findService, service, serviceInUse } from '@/framework/service'

export const BATCH_MERGE_LEVEL = 8

export const PlayformPayEnable = (): boolean => findService('platform')?.canPay() ?? false

/** Whether the player may merge a whole row at once. */
export function checkCanBatchMerge(): boolean {
  const user = service('userData')
  const on = user.FunctionOn(GameDefine.FunctionKey.BatchMerge) && user.ABFunctionOn('BatchMerge')
  return on && user.Level >= BATCH_MERGE_LEVEL
}

/** Whether the chances of a draw are published. Numbers and texts differ here. */
export const checkProbabilityShow = (type: number, para: number | string): boolean =>
  Object.values(TABLE.getTableGroup('probability') ?? {}).some(row => row.type === type && row.para === para)

export function showProbability(type: number, para: number | string): void {
  if (checkProbabilityShow(type, para)) serviceInUse('ui')?.OpenUI('ProbabilityPanel', { type, params: para })
}
