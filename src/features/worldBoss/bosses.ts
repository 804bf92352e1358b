import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { numbersIn, secondsToHours } from '@/core/world/worldBoss'
import { DATA } from '@/data'
import type { Label, Sprite } from '@/engine'

/** An alliance's boss has no row in "boss". */
export const bossRow = (bossId = 0) =>
  TABLE.getTableDataById('boss', bossId) ?? TABLE.getTableDataById('monster_group', bossId)

export function showBoss(bossId: number | undefined, name: Label, desc: Label, picture: Sprite): void {
  const row = bossRow(bossId)
  if (!row) return
  name.text = LOCAL.getText(row.name)
  desc.text = `      ${LOCAL.getText(row.desc)}`
  UpdateSpriteFrame(row.icon, picture)
}

/** Empty from the second `end` on. */
export const timeLeftText = (end: number): string =>
  end > DATA.ServerTime ? GameTools.getShortTimeShow(end - DATA.ServerTime) : ''

/** In gold, for the first, second … extra attack of a day. */
export const attackPrices = (): number[] =>
  numbersIn(GameTools.getDataConfigData(SETTING.worldBossAttackPrices))

/** 0 at an opening hour, and without any. */
export function secondsToNextBoss(): number {
  const hours = numbersIn(GameTools.getDataConfigData(SETTING.worldBossHours))
  return hours.length > 0 ? Math.min(...secondsToHours(hours, DATA.ServerTime)) : 0
}
