import { MarchType } from '../const/world'

const { ATTACK_PLAYER, GATHER_RESOURCE, WORLD_SITE } = MarchType

/**
 * Whether a march ends its owner's peace shield. The client asks him before, and the server drops the shield as the march
 * sets out, never later. `isContested` means that another player holds the target, or that alliances fight for it.
 */
export const endsShield = (type: MarchType, isContested: boolean): boolean =>
  type === ATTACK_PLAYER || (isContested && [GATHER_RESOURCE, WORLD_SITE].includes(type))
