/*
 * Samples for alliances: the player's own, a rival's, single members and rows of news. Many depend
 * on the server's answers: withRival fetches an alliance to show, and asMember builds on it to
 * make the player a member before the panel opens. The samples share DATA and leave their changes
 * there, so one that needs a certain rank, title or membership sets it itself.
 */
import { Dialog } from '#/assets/kit'
import newsRow from '#/assets/ko_prefab/alliance/AllianceDynamicItem'
import memberRow from '#/assets/ko_prefab/alliance/AllianceMemberCell'
import type { ListedAlliance } from '#/protocol/alliance'
import { MemberDynamicType } from '@/core/const/alliance'
import { DATA } from '@/data'
import { AllianceData, AllianceDynamicData, LEADER_RANK } from '@/data/alliance'
import { instantiate, prefab } from '@/engine'
import { AllianceMemberCell } from '@/features/alliance/members/AllianceMemberCell'
import { MemberView } from '@/features/alliance/members/memberActions'
import { AllianceDynamicItem } from '@/features/alliance/news/AllianceDynamicItem'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { Holder } from '../Holder'

/**
 * Player info travels as a JSON string, so the samples pass these on as they are.
 */
const profile = (nickname: string, avatarurl: string, gender = 2) =>
  JSON.stringify({ nickname, avatarurl, gender, level: 14 })
const [DOT, IRON] = [profile('Aunt Dot', 'granny'), profile('Old Iron', 'smith', 1)]
/**
 * A function, so each panel or row gets an object of its own and can't change another's.
 */
const member = () => ({ uid: 1, rank: 2, playerInfo: DOT, level: 14, power: 48_200 })

/** Opens a panel about the first alliance that the server recommends. */
const withRival = (open: (info: ListedAlliance) => void) => () =>
  NET.send(RequestId.ALLIANCE_GET_RECOMMEND_LIST, {}, ({ data }) =>
    open(data!.list!.find(({ basic }) => basic.joinType === 0)!),
  )

/** A player without an alliance joins one first; "Find an alliance" takes him out again. */
const asMember = (open: () => void) =>
  withRival(({ aid }) => {
    // The list of alliances is requested even if the player is a member already; then its result
    // goes unused and the panel opens without applying.
    const { UserData } = DATA
    UserData.IsJoinedAllianceBefore = true
    if (UserData.Alliance.isInAlliance()) return open()
    // The panel waits for this answer, because the alliance's info, with the id that some samples
    // read from it, is stored only here.
    NET.send(RequestId.ALLIANCE_APPLY, { allianceId: aid }, ({ data }) => {
      UserData.UpdateAllianceInfo(data?.allianceInfo)
      open()
    })
  })

/** Holds rows that no panel of the game lists. */
function showRows(row: typeof newsRow, count: number) {
  // The rows are made before the sheet and placed in it as children, so the caller gets the very
  // nodes that are on show and can fill them afterwards.
  const rows = Array.from({ length: count }, () => instantiate(row))
  const sheet = prefab(() => (
    <Dialog title="102175" width={604} fit={true} gap={6}>
      <Holder />
      {rows}
    </Dialog>
  ))
  // Added to the layer by hand, as the sheet isn't a panel that UI could open by name.
  UI.popLayer.addChild(sheet.instantiate())
  return rows
}

export default {
  'Own alliance': asMember(() => UI.OpenUI('AllianceMainPanel')),
  'Alliance: applications': asMember(() => UI.OpenUI('AllianceApplyPopup')),
  'Alliance: members': asMember(() => UI.OpenUI('AllianceMemberPopup', DATA.UserData.Alliance.Aid)),
  'Alliance: contribution': asMember(() =>
    UI.OpenUI('AllianceMemberRankPopup', DATA.UserData.Alliance.Aid, 1),
  ),
  'Alliance: change details': asMember(() => UI.OpenUI('AllianceChangeInfoPopup')),
  'Alliance: change rank': asMember(() => {
    // Set once the player has joined, since the answer to the application updates the alliance's
    // info and could replace a rank set earlier.
    DATA.UserData.Alliance.Rank = LEADER_RANK
    UI.OpenUI('AllianceChangeRankPopup', member())
  }),
  'Find an alliance'() {
    // The reverse of asMember: a member leaves, and the local info is cleared only if the server
    // agrees. A player without an alliance sends nothing.
    const { UserData } = DATA
    if (UserData.Alliance.isInAlliance())
      NET.send(RequestId.ALLIANCE_EXIT, {}, ({ ok }) => ok && UserData.clearAllianceInfo())
    UI.OpenUI('AllianceJoinPopup')
  },
  'Another alliance': withRival(info => UI.OpenUI('AllianceMainOtherPopup', new AllianceData(info))),
  'Another alliance: power': withRival(({ aid }) => UI.OpenUI('AllianceMemberRankPopup', aid)),
  'Recommended alliance': withRival(info => UI.OpenUI('AllianceRecommendPopup', new AllianceData(info))),
  'Alliance: manage a member'() {
    // Resets the title that the king's sample below may have left, so this panel looks the same in
    // whatever order the samples run.
    DATA.UserData.ThroneData.Title = 0
    UI.OpenUI('AllianceMemberManagePopup', member())
  },
  'Alliance: manage a member as king'() {
    Object.assign(DATA.UserData.ThroneData, { Title: 1, IsFight: 0 })
    UI.OpenUI('AllianceMemberManagePopup', member())
  },
  'Alliance: permissions': () => UI.OpenUI('AlliancePermissionPopup'),
  'Alliance: badge': () => UI.OpenUI('AllianceSelectIconPopup', 2),
  'Alliance: colour': () => UI.OpenUI('AllianceColorPanel', 3, () => {}),
  'Alliance: mail to all': () => UI.OpenUI('MailAllianceSendToAllPanel'),
  'Alliance: first gift': asMember(() => UI.OpenUI('AllianceFirstJoinRewardPopup')),
  'Alliance: invitation to move'() {
    // Stored first, because the panel gets no arguments.
    DATA.UserData.UpdateAllianceMoveInviteData({ uid: 1, playerInfo: IRON })
    UI.OpenUI('AllianceInvitePanel')
  },
  'Alliance: news rows'() {
    // Each entry is an event and then its parameters, whose number and order depend on the event;
    // the loop below splits them again.
    const news: [MemberDynamicType, ...(string | number)[]][] = [
      [MemberDynamicType.join_alliance, DOT],
      [MemberDynamicType.up_power, IRON, DOT, 3],
      [MemberDynamicType.alliance_science, 10101, 1],
      [MemberDynamicType.battle_win, DOT, IRON, 57, 529],
      [MemberDynamicType.territory_build, IRON, 1, '77'],
    ]
    for (const [i, row] of showRows(newsRow, news.length).entries()) {
      const [event, ...params] = news[i]!
      // Each row is eight times as old as the one before: 45 seconds, 6 minutes, 48 minutes, 6.4
      // hours and about 51 hours, so the rows show ages of different sizes.
      const entry = new AllianceDynamicData({ event, params, time: DATA.ServerTime - 45 * 8 ** i })
      row.getComponent(AllianceDynamicItem)!.UpdateItem(entry, i)
    }
  },
  'Alliance: plain member rows'() {
    // The index varies three things: isOnline runs from 0 to 2, only the middle row gets false as
    // its second argument, and only the last one has the HandOver view. The last visit is a little
    // over an hour ago.
    for (const [i, row] of showRows(memberRow, 3).entries()) {
      const record = { ...member(), isOnline: i, lastShowTime: DATA.ServerTime - 3700 }
      row
        .getComponent(AllianceMemberCell)!
        .init(record, i !== 1, i === 2 ? MemberView.HandOver : MemberView.Browse)
    }
  },
}
