/*
 * Opens the panels for rallies and reinforcements, and the formation screens that go with them, on
 * made-up records. `rally` builds a rally from a small cast of players, and `onAlly` turns one
 * against a member of the own alliance. Some samples write their records and then open the panel;
 * others go through `openWith`, because the panel fetches its records itself. What is written
 * stays in `DATA.UserData`.
 */
import type { Rally, RallyMember } from '#/protocol/rallies'
import { MarchState, WorldMapEntityType as Type } from '@/core/world'
import { DATA } from '@/data'
import { AllianceAssemlbyController } from '@/data/alliance'
import { BattleType } from '@/data/battle'
import { battle } from '@/features/battle/start/setUp'
import { UI } from '@/ui'
import type { PanelName } from '@/ui/panels'

const PEOPLE = { 'Aunt Dot': 'granny', 'Old Iron': 'smith', Poppy: 'star', Sparks: 'dj', Milo: 'boy' }
/**
 * Keeps the order of PEOPLE, which the code below relies on: index 0 is the leader, Aunt Dot, and
 * index 4 is Milo.
 */
const PROFILES = Object.entries(PEOPLE).map(([nickname, avatarurl]) =>
  JSON.stringify({ nickname, avatarurl }),
)
/**
 * Seven armies, of which members get shorter and shorter tails through `slice`.
 */
const ARMIES = [10008, 10006, 20004, 30003, 40005, 50003, 60002].map(armyId => ({
  armyId,
  ids: [1, 2],
  num: 2,
}))
const targetPos = { x: 120, y: 488 }

/** The samples also show for a player without an alliance. */
const ownAid = () => (DATA.UserData.Alliance.Aid ||= 1)

/**
 * `size` should be 1 to 5, as there are five profiles: a larger one adds no members but still
 * raises the power and `rallySize`.
 */
function rally(teamId: number, size: number, more: Partial<Rally> = {}): Rally {
  const now = DATA.ServerTime
  // The first member takes the leader's uid, so the two agree when `more` changes it. With size 3
  // the powers are 144,600, 96,400 and 48,200, and the members have 7, 5 and 3 armies. The first
  // two have arrival time 0; the third arrives in 80 seconds.
  const members = PROFILES.slice(0, size).map(
    (playerInfo, i): RallyMember => ({
      uid: i === 0 ? (more.leaderUid ?? '1') : String(i + 1),
      name: '',
      playerInfo,
      power: 48_200 * (size - i),
      marchId: i,
      startTime: now - 20,
      arriveTime: i > 1 ? now + 40 * i : 0,
      armyList: ARMIES.slice(2 * i),
    }),
  )
  // `more` is spread last, so it can replace any field above, even `members`.
  return {
    teamId,
    marchId: teamId,
    leaderUid: '1',
    leaderAid: 0,
    leaderName: 'Aunt Dot',
    leaderPlayerInfo: PROFILES[0]!,
    leaderPos: { x: 60, y: 520 },
    targetPos,
    pointType: Type.RALLY_BOSS,
    itemId: 4,
    targetUid: '',
    targetAid: 0,
    targetName: '',
    targetPlayerInfo: '',
    targetskinId: 0,
    marchState: MarchState.INIT,
    waitTime: 600,
    startTime: now + 400,
    arriveTime: now + 90,
    createTime: now,
    rallySize: 4 * size,
    rallyCapacity: 25,
    members,
    ...more,
  }
}

/**
 * A function and not a constant, so that `ownAid()` writes an alliance id only when a sample runs,
 * and the times count from that moment.
 */
const onAlly = () =>
  rally(2, 2, {
    pointType: Type.City,
    targetUid: '9',
    targetAid: ownAid(),
    targetName: 'Milo',
    targetPlayerInfo: PROFILES[4],
  })

/** Shows made-up records in place of those that the panel fetches. */
function openWith(panel: PanelName, fetch: keyof typeof AllianceAssemlbyController, store: () => void) {
  // Keeps the real method, so that the replacement can put it back.
  const real = AllianceAssemlbyController[fetch]
  // Has to be in place before the panel opens. It serves one call: it restores the real method,
  // then stores the records, so a later fetch goes the usual way.
  AllianceAssemlbyController[fetch] = () => {
    AllianceAssemlbyController[fetch] = real
    store()
  }
  // The name is a union of panels, whose arguments differ; the cast picks one signature for the
  // compiler and changes nothing at run time.
  UI.OpenUI(panel as 'AllianceAssistancesPanel')
}

export default {
  Rallies: () => {
    // Overrides for the second rally, which is already on its way to the throne: it started 30
    // seconds ago, while the first starts in 400.
    const marching = { pointType: Type.Throne, itemId: 1001, marchState: MarchState.MARCHING }
    const assault = [rally(1, 3), rally(3, 5, { ...marching, startTime: DATA.ServerTime - 30 })]
    DATA.UserData.UpdateAlliacneAssemlyDatas({ assault, covering: [onAlly()] })
    UI.OpenUI('AllianceAssemlbyPanel')
  },
  'My rally': () => {
    // With the player's own uid as leader, the first member becomes the player too.
    const own = rally(1, 4, { leaderUid: DATA.UserData.StrUid })
    DATA.UserData.UpdateAlliacneAssemlyDatas({ assault: [own], covering: [] })
    UI.OpenUI('AllianceAssemlbyDetailPanel', own)
  },
  'Rally battles': () =>
    openWith('AssemblyBattleRecordPanel', 'GetAssemblyBattleRecordDatas', () => {
      // Gives the player an alliance id if there is none, so that one side of each battle can be
      // the player's own.
      const Aid = ownAid()
      // The third battle swaps the sides, so there the own alliance is the target. The target's
      // profile alternates between Milo and Sparks. The ages grow ninefold, from 90 seconds
      // through 810 and 7,290 up to almost seven days.
      const battles = PROFILES.map((sourcePlayerInfo, i) => ({
        sourceAid: i === 2 ? 99 : Aid,
        sourceTag: i === 2 ? 'ANC' : 'TIN',
        sourcePlayerInfo,
        targetAid: i === 2 ? Aid : 99,
        targetTag: i === 2 ? 'TIN' : 'ANC',
        targetPlayerInfo: PROFILES[4 - (i % 2)]!,
        targetPointType: i % 3 ? Type.City : Type.RALLY_BOSS,
        targetId: 4,
        result: 1,
        time: DATA.ServerTime - 90 * 9 ** i,
      }))
      DATA.UserData.UpdateAssemblyBattleRecordDatas(battles)
    }),
  // The index serves as the uid and also shortens the army list: uid 0 has seven armies, uid 4 has
  // three.
  Reinforcements: () =>
    openWith('AllianceAssistancesPanel', 'GetAssistanceDatas', () =>
      DATA.UserData.UpdateAlliacneAssistanceDatas(
        PROFILES.map((playerInfo, uid) => ({ uid, playerInfo, armyList: ARMIES.slice(uid) })),
      ),
    ),
  'Past reinforcements': () =>
    openWith('AllianceAssistanceRecordPanel', 'GetAssistanceRecordDatas', () =>
      DATA.UserData.UpdateAlliacneAssistanceRecordDatas(
        PROFILES.map((playerInfo, i) => ({ playerInfo, amount: 12 - i, time: DATA.ServerTime - 40_000 * i })),
      ),
    ),
  'Formation for a rally': () => {
    // The position is spread into the enemy as well, so that it agrees with the `targetPos` passed
    // beside it.
    const enemyInfo = {
      entityid: 0,
      name: '[ANC]Old Iron',
      Avatarurl: 'smith',
      ...targetPos,
      resource: { coin: 125_400 },
    }
    battle.start(BattleType.PVP_Alliance_Assembly_Create, {}, { targetPos, enemyInfo })
  },
  'Formation to join a rally': () =>
    battle.start(BattleType.PVP_Alliance_Assembly_Join, {}, { targetPos, enemyInfo: rally(1, 3), teamId: 1 }),
  'Formation to reinforce': () =>
    battle.start(
      BattleType.PVP_Alliance_Assistance,
      {},
      { targetPos, enemyInfo: onAlly(), nowNum: 4, maxNum: 24 },
    ),
}
