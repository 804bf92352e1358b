/*
 * Draws one coin request and passes taps on to the shared helper or the player's info panel.
 * `UpdateItem` has to run first: it stores the request that both tap handlers use, and without one
 * they do nothing.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { AllianceHelpData } from '@/data/alliance'
import { Color, type Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { HELPER } from './Helper'

const TOO_DEAR = Color.fromHex('d92f2f')

/** One request for coins. The player's own has no button. */
export class AllianceHelpItem extends ComponentBase {
  PlayerIcon!: Avatar
  LabName!: Label
  LabLevel!: Label
  NodeMan!: Node
  NodeWomen!: Node
  LabCoin!: Label
  /** Holds the honour that helping earns, in `LabReward`. */
  BtnHelp!: Node
  LabReward!: Label

  private Data: AllianceHelpData | null = null

  UpdateItem(help: AllianceHelpData, isOwn: boolean): void {
    this.Data = help
    const { Level, PlayerInfoData, Resource } = DATA.UserData
    // For the player's own row, the profile and the level come from his user data, not from the
    // request.
    const profile = isOwn ? PlayerInfoData.playerInfo : help.PlayerInfo
    const isMan = profile.gender === GameDefine.TPlayerGender.Male
    this.PlayerIcon.show(profile.getDisplayAvatarUrl(), profile.headFrame)
    this.LabName.text = profile.getDisplayName().trim() || (isOwn ? LOCAL.getText('110086') : '')
    this.LabLevel.text = LOCAL.getText('alliance_help_level', isOwn ? Level : profile.level)
    // Any gender other than male shows the woman's sign, so one of the two is always visible.
    this.NodeMan.active = isMan
    this.NodeWomen.active = !isMan
    this.LabCoin.text = GameTools.GetLargeNumberShow(help.Num)
    // With 500 coins asked, 499 in hand colours the amount and 500 leaves it white, matching the
    // helper's own check.
    this.LabCoin.node.color = !isOwn && help.Num > Resource.Coin ? TOO_DEAR : Color.WHITE
    this.BtnHelp.active = !isOwn
    this.LabReward.text = GameTools.GetLargeNumberShow(help.Honor)
  }

  onHelpClick(): void {
    // The button goes along because the helper takes its position as the start of the honour's
    // flight.
    if (this.Data) HELPER.help(this.Data, this.BtnHelp)
  }

  onPlayerInfoShow(): void {
    if (this.Data) UI.OpenUI('PlayerInfoPanel', String(this.Data.Uid))
  }
}
