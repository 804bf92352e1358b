import { UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Sprite } from '@/engine'

const NO_FACE = 'icon/friends'

/** Draws the avatar of the last waiting friend request that has one. */
export function showLastAsker(sprite: Sprite): void {
  const requests = [...DATA.UserData.Friendings.values()]
  const face = requests.map(({ playerInfo }) => avatarIn(playerInfo)).findLast(Boolean)
  if (face) UpdateSpriteFrameByWXUrl(face, sprite, NO_FACE)
  else UpdateSpriteFrame(NO_FACE, sprite)
}

/** Other players write their profiles: whatever can't be read has no picture. */
function avatarIn(profile: unknown): string {
  const info = typeof profile === 'string' && profile ? GameTools.JSON_PARSE(profile) : null
  return info?.avatarurl || info?.headimgurl || ''
}
