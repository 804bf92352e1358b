/*
 * Fills the panel once from a march's record, then counts down until the time is over or the
 * record is gone. Only the id is kept, and the record is looked up in `MARCHES` at each use, so
 * handlers see its present state. The buttons are set only on showing, which is why the handlers
 * check again what the march allows. Closing and disabling both send an empty
 * `WorldMapViewLockCamera` to release the camera.
 */
import { send } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { MarchState, MarchType } from '@/core/world'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import type { Label, Node, RichText, Sprite } from '@/engine'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { Asker } from '@/ui/controls'
import { isAllied } from '@/ui/worldMap/rules'
import { checkRecall } from '../checkRecall'
import { MARCHES } from '../Marches'
import type { MarchRecord } from '../MarchRecord'
import { WorldMarchController as rules } from '../WorldMarchController'
import { Interception } from './Interception'

const isTransport = ({ marchType }: MarchRecord) => marchType === MarchType.AIR_DROP_TRANSPORT
const homeOf = ({ begin_bx: x, begin_by: y, begin_bk: s }: MarchRecord) => ({ x, y, s })
/**
 * A returning march keeps its old target in the record, so its destination is where it began. An
 * army sent from 10, 20 to 30, 40 shows 30, 40 on the way out and 10, 20 on the way back.
 */
const destinationOf = (march: MarchRecord) =>
  march.marchState === MarchState.RETURNING
    ? homeOf(march)
    : { x: march.target_tx, y: march.target_ty, s: march.target_tk }

/** Whose march it is, where it goes, and what the player can do about it. The camera follows the army meanwhile. */
export class WorldMarchDetailInfoComponent extends BaseUI {
  iconSprite!: Sprite
  nameLabel!: Label
  targetLabel!: RichText
  remainingTime!: Label
  labAirDropCount!: Label
  btnSpeedUpNode!: Node
  btnRecall!: Node
  btnFight!: Node
  btnClose!: Node
  private marchId = ''
  /**
   * Set only for a transport. For other marches it stays null and `onFightClick` does nothing.
   */
  private interception: Interception | null = null

  private get march() {
    return MARCHES.march.get(this.marchId)
  }

  override onShow(para: [marchId: string]): void {
    super.onShow(para)
    this.marchId = para[0]
    const { march } = this
    // The panel stays unfilled then, and the next `cpnUpdate1000MS` closes it.
    if (!march) return
    this.setPanelInfo(march)
    this.setBtns(march)
  }

  override cpnUpdate1000MS(): void {
    const { march } = this
    if (march) this.updateTime(march)
    else this.close()
  }

  /** Also a panel that is removed without `close` frees the camera. */
  override cpnDisable(): void {
    super.cpnDisable()
    send('WorldMapViewLockCamera', {})
  }

  override close(): void {
    send('WorldMapViewLockCamera', {})
    super.close()
  }

  onBtnClickRecall(): void {
    const { march, marchId } = this
    // The march may have turned back since the button was drawn. `checkRecall` tells the player
    // the reason itself, and the panel closes whatever the outcome, without waiting for a reply.
    if (march && rules.isOwn(march) && checkRecall(march)) NET.send(RequestId.RECALL_MARCH, { marchId })
    this.close()
  }

  onBtnClickSpeedUp(): void {
    const { march } = this
    if (march && rules.CanSpeedUp(march.marchState)) UI.OpenUI('WorldMarchSpeedUp', march)
    else tip('100593')
    this.close()
  }

  onFightClick(): void {
    this.interception?.start()
  }

  onClickName(): void {
    // Passes the function rather than a place, so that the place is worked out from the record at
    // the time of the click.
    this.leaveFor(homeOf)
  }

  onClickTarget(): void {
    this.leaveFor(destinationOf)
  }

  private leaveFor(placeOf: typeof homeOf) {
    const { march } = this
    if (!march) return
    // Closing comes first because it releases the camera, which would otherwise still be tied to
    // the army when the map is sent to the tile.
    this.close()
    send('WorldMapSetTileView', { ...placeOf(march), mark: true })
  }

  private setPanelInfo(march: MarchRecord) {
    if (rules.isOwn(march)) this.showPlayer()
    else {
      // Stands in until the profile arrives, and remains if the reply holds none.
      this.nameLabel.text = march.name
      new Asker(this).fetch(RequestId.PLAYER_INFO, { uid: String(march.uid) }).draw(({ data }) => {
        const given = GameTools.JSON_PARSE(data?.playerInfo)
        if (!given) return
        const profile = new PlayerInfo(given)
        this.nameLabel.text = profile.getDisplayName()
        this.showAvatar(profile)
      })
    }
    // Of other players' marches, only transports reveal their target and time.
    const isOpen = rules.isOwn(march) || isTransport(march)
    const { x, y } = destinationOf(march)
    this.targetLabel.node.active = this.remainingTime.node.active = isOpen
    this.targetLabel.text = `<color=#000000><u>${LOCAL.getText('101150', x, y)}</u></color>`
    // Needed even where the time is hidden, since it also closes the panel of a march that is
    // over.
    this.updateTime(march)
    if (isTransport(march)) this.interception = new Interception(this, march)
  }

  /** A player whose platform has told neither name nor picture is known by his id. */
  private showPlayer() {
    const { PlayerInfoData, Name, StrUid } = DATA.UserData
    this.nameLabel.text = PlayerInfoData.authorized ? Name : StrUid
    if (PlayerInfoData.authorized) this.showAvatar(PlayerInfoData.playerInfo)
  }

  private showAvatar(profile: PlayerInfo) {
    UpdateSpriteFrameByWXUrl(profile.getDisplayAvatarUrl(), this.iconSprite)
  }

  /** A march that has arrived stays on the map for a moment, but has no details any more. */
  private updateTime({ endTime }: MarchRecord) {
    // With an end at 1000 and the server at 940, 60 seconds are shown; at 1000 nothing is left and
    // the panel closes.
    const left = endTime - DATA.ServerTime
    if (left > 0) this.remainingTime.text = LOCAL.getText('100288') + GameTools.getSimpleTimeShow(left)
    else this.close()
  }

  private setBtns(march: MarchRecord) {
    const isOwn = rules.isOwn(march)
    // The player's own transports and interceptions can be neither hurried nor recalled.
    const canSteer = isOwn && !isTransport(march) && march.marchType !== MarchType.AIR_DROP_INTERCEPT
    this.btnSpeedUpNode.active = canSteer
    // A returning march can still be hurried. A rally on its way out does get this button, but
    // `checkRecall` then refuses with a tip.
    this.btnRecall.active = canSteer && march.marchState !== MarchState.RETURNING
    this.btnFight.active = !isOwn && isTransport(march) && !isAllied(march.aid)
    // Takes over when neither of the two is offered, as for the player's own army on its way home.
    this.btnClose.active = !this.btnRecall.active && !this.btnFight.active
  }
}
