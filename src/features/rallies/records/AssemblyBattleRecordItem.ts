/*
 * Turns the record of a rally battle into two sides and a result, seen from the player's alliance.
 * AssemblyBattleRecordItem builds an attacker and a defender, then decides which goes left; each
 * BattleRecordSide only draws what it is given. Whether the alliance attacked settles the places,
 * the brackets and the meaning of the result.
 */
import type { RallyBattle } from '#/protocol/rallies'
import { NBattleResult } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { rallyTargetOf } from '@/data/alliance'
import { sameId } from '@/data/store'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'
import { avatarIn, nameIn } from '../rules'

const { AttackerWon, DefenderWon } = NBattleResult

/**
 * Attacker and defender share this shape, so either can be drawn on either side.
 */
interface Side {
  tag: string
  name: string
  /** A player's profile, or else the picture of a monster or throne. */
  profile: string
  picture?: string
}

/** One side of a battle's row. */
export class BattleRecordSide extends ComponentBase {
  playerTagName!: Label
  playerName!: Label
  playerIcon!: Avatar
  attackNode!: Node
  defendNode!: Node

  show({ tag, name, profile, picture }: Side, hasAttacked: boolean): void {
    this.playerTagName.text = tag
    this.playerName.text = name
    // A picture wins over the profile; a missing or empty one falls back to the profile's avatar.
    if (picture) this.playerIcon.showPicture(picture)
    else this.playerIcon.show(avatarIn(profile))
    this.attackNode.active = hasAttacked
    this.defendNode.active = !hasAttacked
  }
}

/** One rally battle, with the player's alliance on the left. */
export class AssemblyBattleRecordItem extends ComponentBase {
  ours!: BattleRecordSide
  theirs!: BattleRecordSide
  winNode!: Node
  loseNode!: Node
  time!: Label

  UpdateItem(battle: RallyBattle): void {
    const {
      sourcePlayerInfo,
      targetPlayerInfo,
      targetPointType: pointType,
      targetId: itemId,
      result,
    } = battle
    // If the player's alliance isn't the source, the row treats it as the defender without
    // comparing the target's alliance.
    const weAttacked = sameId(battle.sourceAid, DATA.UserData.Alliance.Aid)
    // Only an attack's row has brackets around the tags.
    const written = (tag: string) => (tag && weAttacked ? `[${tag}]` : tag)
    // The record's point type and id were renamed above to the keys wanted here, and the name is
    // taken out of the target's profile.
    const target = rallyTargetOf({ pointType, itemId, targetAid: 0, targetName: nameIn(targetPlayerInfo) }, 0)
    const attacker = {
      tag: written(battle.sourceTag),
      name: nameIn(sourcePlayerInfo),
      profile: sourcePlayerInfo,
    }
    // The spread comes first, so that tag and profile are set over it while name and picture come
    // from the target. Only a city has a tag.
    const defender = {
      ...target,
      tag: target.isCity ? written(battle.targetTag) : '',
      profile: targetPlayerInfo,
    }
    // The flag follows the side: when the alliance defended, the left gets the defender with false
    // and the right the attacker with true.
    this.ours.show(weAttacked ? attacker : defender, weAttacked)
    this.theirs.show(weAttacked ? defender : attacker, !weAttacked)
    // DefenderWon shows the win if the alliance defended and the loss if it attacked. A result
    // that is neither constant hides both nodes.
    this.winNode.active = result === (weAttacked ? AttackerWon : DefenderWon)
    this.loseNode.active = result === (weAttacked ? DefenderWon : AttackerWon)
    // Keeps the age from going negative: a battle at 103 with the server time at 100 gives 0, not
    // -3.
    const passed = Math.max(0, DATA.ServerTime - battle.time)
    this.time.text = GameTools.getShortTimeShowSingle(passed) + LOCAL.getText('100364')
  }
}
