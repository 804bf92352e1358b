/*
 * Opens the pages of the event games, many of them through one activity panel that is told which
 * activity to show. Other samples open a game's own popup, with made-up data where it takes any.
 * The rose broadcast opens no panel: it puts a component on the canvas and then emits an event.
 */
import { ITEM, puzzlePiece } from '#/content/tables/goods/ids'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { RoseBroadcast } from '@/features/eventGames/roses/RoseBroadcast'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { UI } from '@/ui'

const [CARDS, ROSES] = [53, 26]

/**
 * Returns a function instead of opening the panel, so `hubAt(41)` in the map below runs when the
 * map is built and the panel opens when the entry is called.
 */
const hubAt = (activityId: number) => () => UI.OpenUI('ActivityPanel', { activityId })
const profile = (nickname: string, avatarurl: string) => JSON.stringify({ nickname, avatarurl })

// Most of the pages need `player=rich`.
export default {
  'Games: lucky wheel': hubAt(41),
  'Games: turntable': () => UI.OpenUI('PrefabActivityRefugeePop', ITEM.lotteryBox),
  'Games: card flip': hubAt(CARDS),
  'Games: card tasks'() {
    // The request is not awaited, so the panel opens without waiting for the answer.
    service('activity').requestActivityData()
    UI.OpenUI('ActivityReverseCardTaskPanel', CARDS)
  },
  'Games: card prizes': () => UI.OpenUI('ActivityReverseCardRewards'),
  'Games: a paying line'() {
    // One made-up reward of 200 gold and two items. The panel takes it wrapped in a message, as
    // the message's `data`, not as a bare argument.
    const reward = { resource: { gold: 200 }, items: [{ itemId: ITEM.recruitAdvanced, itemCount: 2 }] }
    const data = { lines: '1,1,1', name: 'turn_card_reward_name001', reward }
    UI.OpenUI(
      'ActivityReverseRewardPopupPanel',
      new FMessage('MVC_ActivityReverseRewardPopupView_POPUP', { data, index: 0 }),
    )
  },
  'Games: roses': hubAt(ROSES),
  'Games: give roses': () =>
    UI.OpenUI('ActivityValentineGivePanel', String([...DATA.UserData.Friends.keys()][0])),
  'Games: rose rankings': () => UI.OpenUI('ActivityValentineRankPanel', ROSES),
  'Games: rose prizes': () => UI.OpenUI('ActivityValentineRankRewardPanel'),
  'Games: rose broadcast'() {
    const canvas = UI.topLayer.parent!
    // The component is in place before the event goes out, and is added once: later runs find it
    // on the canvas.
    if (!canvas.getComponent(RoseBroadcast)) canvas.addComponent(RoseBroadcast)
    // `as const` keeps this a tuple of two, which lets the compiler accept the spread as two
    // separate arguments.
    const players = [profile('Old Iron', 'smith'), profile('Екатерина', 'star')] as const
    EVENT.emit('PlayValentineAnim', new GameDefine.SystemNoticeData('', 1, 1, ...players))
  },
  'Games: rally boss': hubAt(77),
  'Games: rally boss rules': () => UI.OpenUI('ActivityWarhammerDetail'),
  'Games: puzzle': hubAt(49),
  'Games: swap a piece': () =>
    UI.OpenUI('ChildrenDayExchangePanel', [1, 2, 3, 4, 5, 6, 7, 8, 9].map(puzzlePiece)),
  'Games: festival workshop': () => UI.OpenUI('ActivityPanelNew', { activityId: 65 }, 1),
  'Games: air drop': hubAt(58),
  'Games: refugees': hubAt(59),
  'Games: star hero': hubAt(44),
}
