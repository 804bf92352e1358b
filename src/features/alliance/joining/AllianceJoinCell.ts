/*
 * Shows one listed alliance with its limits and the one button that fits how it admits players.
 * Joining and applying first test the player against those limits, then share `applyTo`. Applying
 * also sends a message, on which the join popup marks the entry as applied for and redraws its
 * list.
 */
import { AllianceMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type AllianceData, AllianceJoinType, badgePath, taggedName } from '@/data/alliance'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { levelLimitText, memberCount, powerCaption, provinceLimitText } from '../words'
import { applyTo } from './applyTo'
import { admitsProvince } from './order'

/**
 * Handed to `applyTo`: the chat room is joined only if the player has really got into the
 * alliance.
 */
const enterChat = (hasJoined: boolean) => hasJoined && service('alliance').joinChatRoom()

/** One alliance in the join list. */
export class AllianceJoinCell extends ComponentBase {
  nameLabel!: Label
  icon!: Sprite
  powerLabel!: Label
  numLabel!: Label
  levelLimitLabel!: Label
  areaLimitLabel!: Label
  joinBtn!: Node
  applyBtn!: Node
  hasApplyBtn!: Node

  private alliance!: AllianceData
  private readonly asker = new Asker(this)

  init(alliance: AllianceData, isApply: boolean): void {
    this.alliance = alliance
    GameTools.setSpriteFrame(badgePath(alliance.SymbolTotem), this.icon)
    this.nameLabel.text = taggedName(alliance)
    this.powerLabel.text = powerCaption(alliance.Power)
    this.numLabel.text = `${LOCAL.getText('100365')} ${memberCount(alliance)}`
    this.levelLimitLabel.text = levelLimitText(alliance.LevelLimit)
    this.areaLimitLabel.text = provinceLimitText(alliance.ProvinceLimit)
    // An alliance already applied for is treated as closed, so that neither button is offered
    // again. The three tests below exclude each other, so at most one node is visible.
    const offer = isApply ? AllianceJoinType.Closed : alliance.JoinType
    this.joinBtn.active = offer === AllianceJoinType.AtOnce
    this.applyBtn.active = offer === AllianceJoinType.ByApplication
    this.hasApplyBtn.active = offer === AllianceJoinType.Closed
  }

  onJoinBtnClick(): void {
    if (this.admitsPlayer('100368', '100369')) applyTo(this.alliance, this.asker, enterChat)
  }

  onApplyBtnClick(): void {
    // The hold-back test must come before the message below, or a tap that is held back would
    // still mark the entry as applied for.
    if (this.asker.holdsBackAll() || !this.admitsPlayer('100366', '100367')) return
    // Taken before the message, because the redraw it causes may call `init` on this cell again.
    // The request then still goes to the alliance that was tapped.
    const { alliance } = this
    AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgJoinViewApply, { aid: alliance.Aid })
    applyTo(alliance, this.asker, enterChat)
  }

  onInfoBtnClick(): void {
    service('alliance').tryOpenOtherAllianceInfoView(this.alliance.Aid)
  }

  /** Shows the tip of the limit that the player doesn't meet. */
  private admitsPlayer(levelTip: string, provinceTip: string): boolean {
    // A missing level limit counts as 0. The limit itself is enough: with a limit of 10, level 9
    // gets the tip and level 10 passes. Level is tested first, so a player who fails both sees
    // only that tip.
    if ((this.alliance.LevelLimit ?? 0) > DATA.UserData.Level) tip(levelTip)
    else if (!admitsProvince(this.alliance.ProvinceLimit)) tip(provinceTip)
    else return true
    return false
  }
}
