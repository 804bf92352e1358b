// Replays a report of the old format, which has `battleType`, `unitArray` and `battleStep`.

import type { OldReport, OldSide } from '#/protocol/battle'
import type { Mail } from '#/protocol/mail'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { BattleArmyData, BattleData, BattleItemData, BattleScene, BattleType } from '@/data/battle'
import { MailType } from '@/data/mail'
import { sameId } from '@/data/store'
import { withService } from '@/framework/service'
import { tip, UI } from '@/ui'
import { kindOf } from '../kinds'
import { faceOf } from '../report/faces'

const [AGAINST_MONSTER, AGAINST_PLAYER] = [1, 2]
/** The error codes that the player is shown. */
const [NO_REPORT, NO_MONSTER, NO_GROUP] = [1, 2, 3]

/**
 * Picks the way to replay. The order matters: a monster battle with a pveId is replayed here even
 * if newFight is 1, and any other report with newFight 1 goes to the battleReplay service before
 * the check for a battle between players.
 */
export function replayLegacy(mail: Mail | null): void {
  const reportContent = mail?.reportContent
  if (!mail || !reportContent) return fail(NO_REPORT)
  const { battle, battleStep, pveId, vicUid } = reportContent as object as Partial<OldReport>
  if (battle?.battleType === AGAINST_MONSTER && pveId != null)
    replayMonster(mail, { battle, battleStep, pveId })
  else if (reportContent.newFight === 1) withService('battleReplay', replay => replay({ reportContent }))
  else if (battle?.battleType === AGAINST_PLAYER) replayPlayers({ battle, battleStep, vicUid })
}

function replayMonster(mail: Mail, { pveId = 0, battle, battleStep: step }: OldReport) {
  const [level, monster] = [
    TABLE.getTableDataById('pve_monster', pveId),
    TABLE.getTableDataById('monster', pveId),
  ]
  if (!level || !monster) return fail(NO_MONSTER)
  const group = TABLE.getTableDataById('monster_group', monster.group_id)
  if (!group) return fail(NO_GROUP)
  const { UID, PlayerInfoData } = DATA.UserData
  const { playerInfo } = PlayerInfoData
  // For a boss mail the third entry of itemStr becomes the power of every defending unit: with [5,
  // 6, 700] each gets 700. If it is undefined, armiesOf falls back to 0.
  const power = kindOf(mail) === MailType.type_boss ? mail.itemStr?.[2] : 0
  const [own, wild] = [armiesOf(battle.attacker), armiesOf(battle.defender, power)]
  // The monster side has no player, so it takes uid 0 and the name and icon of its group. The
  // result comes from the last step and is undefined when there are no steps.
  play(
    new BattleItemData(
      UID,
      playerInfo.getDisplayName(),
      BattleScene.Land,
      null,
      playerInfo.getDisplayAvatarUrl(),
      own,
    ),
    new BattleItemData(0, group.name, level.enemy_type, group.icon, null, wild),
    { step, result: step?.at(-1)?.battleResult?.result, mailtype: kindOf(mail) },
  )
}

function replayPlayers({ battle, battleStep: step, vicUid }: OldReport) {
  const sideOf = (side: OldSide) => {
    const face = side.playerInfo ? faceOf({ uid: side.playerUid, playerInfo: side.playerInfo }) : null
    return new BattleItemData(side.playerUid, face?.name, BattleScene.Land, null, face?.icon, armiesOf(side))
  }
  // Seen from the current player: 1 if vicUid is his own id, else 0, also when he took no part.
  const result = Number(sameId(vicUid, DATA.UserData.UID))
  play(sideOf(battle.attacker), sideOf(battle.defender), { step, result })
}

/**
 * A side without unitArray gives an empty list.
 */
const armiesOf = ({ unitArray = [] }: OldSide, power = 0): BattleArmyData[] =>
  unitArray.map(({ armyId, id }) => new BattleArmyData(armyId, id, power))

function play(attacker: BattleItemData, defender: BattleItemData, extras: BattleData['otherData']) {
  // The panel is opened without arguments, so the battle has to be in this shared field first. It
  // replaces the one held there before.
  DATA.CurBattleData = new BattleData(BattleType.REPLAY, attacker, defender, extras)
  UI.OpenUI('BattleMainPanel')
}

const fail = (code: number) => tip('mail_replay_error', code)
