/*
 * Fills one row of the invited players with name, avatar and level, all taken from a single
 * record. The profile arrives as JSON text; if parsing yields nothing, an empty object stands in
 * and the name stays blank.
 */
import type { InvitedPlayer } from '#/protocol/shareActivities'
import { LOCAL } from '@/core/local'
import { PlayerInfoTool } from '@/core/sprite'
import { StringUtil } from '@/core/text'
import { GameTools } from '@/core/tools'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'

/** In the widths of `cutStr`: a name wider than the first is cut to the second. */
const [WHOLE_NAME, CUT_NAME] = [14, 12]

export class FriendInviteDetailItem extends ComponentBase {
  userName!: Label
  level!: Label
  playerIcon!: Avatar

  UpdateItem({ playerInfo, level }: InvitedPlayer): void {
    const profile = GameTools.JSON_PARSE(playerInfo) ?? {}
    const name = String(profile.nickname ?? '')
    const fits = StringUtil.cutStr(name, WHOLE_NAME) === name
    this.userName.text = fits ? name : `${StringUtil.cutStr(name, CUT_NAME)}...`
    this.playerIcon.show(PlayerInfoTool.getAvatarUrlFromTPlayerInfo(profile))
    // A level of 0 or below is shown as 1.
    this.level.text = LOCAL.getText('invited_level', String(level > 0 ? level : 1))
  }
}
