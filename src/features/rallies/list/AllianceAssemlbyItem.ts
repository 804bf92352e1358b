/*
 * Draws one rally as a row, with its target, its members' heads and the buttons that suit the
 * player's side. UpdateItem stores the rally, and the click handlers act on that stored record. A
 * rally against another member of the alliance leads to sending him troops; any other leads to the
 * rally's detail. Sharing is left to shareRally.
 */
import type { Rally } from '#/protocol/rallies'
import { MarchType } from '@/core/world'
import { BattleType } from '@/data/battle'
import { sameId } from '@/data/store'
import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { withService } from '@/framework/service'
import { PlatformCommon } from '@/platform'
import { Avatar } from '@/ui/widgets/Avatar'
import * as tileChecks from '@/ui/worldMap/checks'
import { showRally } from '../open'
import type { RallyFace } from '../RallyFace'
import { avatarIn, isAgainstUs, isMe, memberLimit, nameIn, targetOf } from '../rules'
import { shareRally } from './shareRally'

/** One rally in the list. */
export class AllianceAssemlbyItem extends ComponentBase {
  face!: RallyFace
  fromName!: Label
  toName!: Label
  /** The attacked player or monster; a throne has none. */
  toIcon!: Avatar
  attackIconParent!: Node
  /** A member's head, with the child "leader". */
  playerIcon!: Prefab
  attackMark!: Node
  defendMark!: Node
  gotoDetail!: Node
  gotoAssistance!: Node
  shareBtn!: Node

  private ItemData!: Rally

  UpdateItem(rally: Rally): void {
    // Compares the object, not its content: a changed rally must arrive as a new object, or the
    // row keeps its old look.
    if (rally === this.ItemData) return
    this.ItemData = rally
    this.face.show(rally)
    this.fromName.text = nameIn(rally.leaderPlayerInfo)
    this.showTarget(rally)
    this.showMembers(rally)

    const attacks = !isAgainstUs(rally)
    this.attackMark.active = attacks
    this.defendMark.active = !attacks
    // Reads ItemData and not the parameter, so the assignment above has to come first.
    this.gotoAssistance.active = this.threatensAlly
    this.shareBtn.active = attacks && !!PlatformCommon.canShare()
    // With a limit of 10, 9 members show the button and 10 hide it. An empty rally shows it
    // whatever the limit is.
    this.gotoDetail.active = attacks && (rally.members.length === 0 || rally.members.length < memberLimit())
  }

  private showTarget(rally: Rally) {
    const { isCity, isMonster, name, picture = '' } = targetOf(rally)
    const { face, toName, toIcon } = this
    // A city bears its owner's name here; the rally's detail has the one that the rally was given.
    toName.text = face.enemyName.text = isCity ? nameIn(rally.targetPlayerInfo) : name
    // A target that is neither city nor monster hides the icon, so no picture from an earlier
    // rally stays visible.
    toIcon.node.active = isCity || isMonster
    if (isCity) toIcon.show(avatarIn(rally.targetPlayerInfo))
    else if (isMonster) toIcon.showPicture(picture)
  }

  /**
   * Heads are added but never removed, and spare ones are hidden. After a rally of five, one of
   * three uses the first three heads and switches off the other two.
   */
  private showMembers({ members, leaderUid }: Rally) {
    const heads = this.attackIconParent
    while (heads.childCount < members.length) heads.addChild(instantiate(this.playerIcon))
    for (const [i, head] of heads.children.entries()) {
      const member = members[i]
      head.active = member !== undefined
      if (!member) continue
      head.getComponentInChildren(Avatar)!.show(avatarIn(member.playerInfo))
      head.find('leader')!.active = sameId(member.uid, leaderUid)
    }
  }

  /**
   * True for an attack on someone else of the player's side. An attack on the player himself is
   * left out, so a click on it opens the detail.
   */
  private get threatensAlly(): boolean {
    return isAgainstUs(this.ItemData) && !isMe(this.ItemData.targetUid)
  }

  Click(): void {
    // The same test decides whether the assistance button shows, so row and button agree.
    if (this.threatensAlly) this.GoToAssistance()
    else showRally(this.ItemData)
  }

  GoToAssistance(): void {
    if (!tileChecks.checkRallySlot()) return
    const { ItemData: enemyInfo } = this
    // The march goes to the attacked ally, so position, name and picture are the target's, not the
    // leader's.
    const { targetPos, targetName: name, targetPlayerInfo } = enemyInfo
    const extras = { targetPos, enemyInfo, marchType: MarchType.ATTACK_PLAYER }
    const ally = { name, avatar: avatarIn(targetPlayerInfo) }
    withService('battle', battle => battle.start(BattleType.PVP_Alliance_Assistance, ally, extras))
  }

  onShareClick(): void {
    shareRally(this.ItemData)
  }
}
