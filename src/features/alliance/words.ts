// The questions and captions that several of the alliance's panels share.
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { AllianceData } from '@/data/alliance'
import { CONFIRM } from '@/ui'

/** The player's rank doesn't allow it. */
export const NO_RIGHT = '100377'
export const NOT_OPEN = '110090'

/** A dialog without a cancel button. The text may name a player. */
export function confirm(
  owner: object,
  textId: string,
  titleId: string,
  agreed?: () => void,
  name = '',
): void {
  CONFIRM.ShowView(LOCAL.getText(textId, name), LOCAL.getText(titleId), owner, agreed)
}

export const powerCaption = (power = 0): string =>
  `${LOCAL.getText('100022')} ${GameTools.GetLargeNumberShow(power)}`

export const memberCount = ({ MemberCount = 0, MemberMax = 0 }: AllianceData): string =>
  `${MemberCount}/${MemberMax}`

/** `noneId` is the text for no limit. */
export const levelLimitText = (level = 0, noneId = '100314'): string =>
  level > 0 ? level + LOCAL.getText('100318') : LOCAL.getText(noneId)

export const provinceLimitText = (province = -1, noneId = '100314'): string =>
  LOCAL.getText(TABLE.getTableDataById('province', province)?.name ?? noneId)
