/*
 * Opens the reward panels with made-up gains. Most entries go through one helper, which wraps the
 * gains as the server's reward and adds the panel's further options beside them; the previews
 * instead pass the id of a box.
 */
import { BOX } from '#/content/tables/goods/boxes'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UI } from '@/ui'

/**
 * Counts are powers of three by position, which tells the cells apart: five ids get 1, 3, 9, 27
 * and 81.
 */
const items = (...ids: number[]) => ids.map((itemId, i) => ({ itemId, itemCount: 3 ** i }))
/**
 * Options in more are spread last, so a serverReward among them would replace the first argument.
 */
const open = (serverReward: object, more = {}) => UI.OpenUI('CommonRewardPanel', { serverReward, ...more })
const two = { resource: { coin: 12_500 }, items: items(ITEM.treasureBox) }

export default {
  Reward: () =>
    open({ resource: { coin: 1500, gold: 50 }, exp: 120, items: items(SIZES.trainingSpeedup, ITEM.recruit) }),
  'Large reward': () =>
    open({
      resource: { coin: 2_500_000, gold: 500, honor: 30, soil: 700 },
      energy: 20,
      items: items(SIZES.trainingSpeedup, ITEM.recruitSuper, 710101, 420101, ITEM.peaceShield),
      armys: [{ itemId: 10005, itemCount: 2 }],
      build: [{ itemId: 1705, itemCount: 1 }],
    }),
  'Bought reward': () => open(two, { isPay: true, btnName: LOCAL.getText('101171'), canclose: true }),
  'Box reward': () => open({ items: [{ itemId: ITEM.enhancementBox, itemCount: 1 }] }),
  'Sign-in reward': () => open(two, { isSevenDayReward: true, day: 1 }),
  'Sign-in video': () =>
    open(two, { isSevenDayReward: true, day: 1, shareType: GameDefine.ILumShareType.shartype_watchAd }),
  'Chest preview': () => UI.OpenUI('RewardPreviewPanel', { rewardId: BOX.research }),
  'Reward preview': () =>
    UI.OpenUI('RewardPreviewPanel', { rewardId: BOX.lottery, tips: LOCAL.getText('daily_task008') }),
}
