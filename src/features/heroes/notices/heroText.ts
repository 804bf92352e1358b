import type { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'

/**
 * Says that a player has won a hero. All places are filled at once: players choose their names, and one called "{1}"
 * stays that.
 */
export function heroText(
  { Text, heroId }: GameDefine.HeroNoticeData,
  player: string,
  quality: string,
): string {
  const hero = TABLE.getTableDataById('hero', heroId)
  const values = [player, quality, LOCAL.getText(hero?.name ?? '')]
  return LOCAL.getText(Text).replace(/\{(\d)\}/g, (place, i) => values[i] ?? place)
}
