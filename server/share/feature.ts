/*
 * Joins the sharing activities, links, rewards and videos into one feature. At login it fills the
 * reply with the share points, today's helpers and the player's claim flags. The invitation hooks
 * work as a pair: countInvitation notes who invited a newcomer, and countSettling credits that
 * inviter once the newcomer's level is high enough.
 */
import { SHARE_POINTS } from '#/content/sharePoints'
import { APP_LIST_ENTRY } from '../account/promotions'
import type { Feature } from '../core/Feature'
import { accountFlagsOf, accountRewardAnswers, unionIdOf } from './activities/accountRewards'
import { DAILY_SHARES, dailyShareAnswers } from './activities/dailyShares'
import { countInvitation, countSettling, FRIEND_INVITE, invitationAnswers } from './activities/invitations'
import { KEY_BOXES, keyBoxAnswers } from './activities/keyBoxes'
import { boxesOf, linkAnswers, welcomeOf } from './links'
import { rewardAnswers } from './rewards'
import { videoAnswers, videoCounts } from './videos'

/**
 * Built once and put into every login reply, so it must hold nothing that differs between players.
 */
const share = [
  ...SHARE_POINTS.map(({ id, type, box }) => ({ id, type, shareBoxId: box, ison: 1 })),
  APP_LIST_ENTRY,
]

export default {
  login(player, reply) {
    reply.share = share
    // The texts and pictures of shares come with the share configuration.
    reply.share_group = []
    reply.shareBoxs = boxesOf(player)
    reply.coinBox = { rewardCount: 0, shareCount: 0, videoCount: 0, goldCount: 0 }
    // Sent as 0 or 1 rather than as a boolean.
    reply.isGetMunitions = Number(welcomeOf(player).isTaken)
    Object.assign(reply, videoCounts(player))
    reply.unionid = unionIdOf(player)
    Object.assign(reply, accountFlagsOf(player))
  },
  welcome: countInvitation,
  levelReached: countSettling,
  activities: [KEY_BOXES, FRIEND_INVITE, DAILY_SHARES],
  answers: [
    keyBoxAnswers,
    invitationAnswers,
    dailyShareAnswers,
    accountRewardAnswers,
    linkAnswers,
    rewardAnswers,
    videoAnswers,
    // Only a platform can issue such an id.
    { GetShareActId: () => ({}) },
  ],
} satisfies Feature
