// Who stands in a report: a player, a monster or a scout.
import type { ReportPlayer, ReportStr } from '#/protocol/battle'
import { MvcMsgs } from '@/core/const'
import { DEFAULT_HEAD, PlayerInfoTool, UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { readProfile } from '@/data/battle'
import type { Sprite } from '@/engine'

const NO_HEAD = 'UI/ko_common/player_default'

export interface Face {
  name: string
  /** A player's avatar address, or a monster's picture. */
  icon: string
  /** Absent for a monster. */
  uid?: string
}

export function faceOf({ uid, playerInfo }: ReportPlayer): Face {
  const profile = readProfile(playerInfo)
  return {
    name: profile ? PlayerInfoTool.getNameFromTPlayerInfo(profile) : String(uid),
    icon: PlayerInfoTool.getAvatarUrlFromTPlayerInfo(profile),
    uid: String(uid),
  }
}

/** The player who scouted the reader. */
export function scoutOf({ scoutUid = '', scoutName = '', scoutPlayerInfo }: Partial<ReportStr>): Face {
  const face = faceOf({ uid: scoutUid, playerInfo: scoutPlayerInfo })
  return readProfile(scoutPlayerInfo) ? face : { ...face, name: scoutName ?? '' }
}

/** Empties the sprite first, so that the head before is gone while an avatar downloads. */
export function showHead(face: Face | null, sprite: Sprite): void {
  if (face && face.uid === undefined) return UpdateSpriteFrame(face.icon, sprite)
  sprite.spriteFrame = null
  UpdateSpriteFrameByWXUrl(face?.icon, sprite, face ? DEFAULT_HEAD : NO_HEAD)
}

/** Tells the report panel whom a link in chat will name. */
export function reportOpponent({ name, icon, uid }: Partial<Face>): void {
  const { Names } = MvcMsgs
  if (name !== undefined) MvcMsgs.send(Names.MVC_BATTLE_MAIL_SHARE_VS_NAME, name)
  if (icon !== undefined) MvcMsgs.send(Names.MVC_BATTLE_MAIL_SHARE_ICON, icon)
  if (uid !== undefined) MvcMsgs.send(Names.MVC_BATTLE_MAIL_SHARE_VSUID, uid)
}
