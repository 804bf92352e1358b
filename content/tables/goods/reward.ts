import { convertRewards } from '../activities/convert'
import { festivalRewards } from '../activities/festival'
import { growRoadRewards } from '../activities/grow_road_reward'
import { activityRewards } from '../activities/prizes'
import { cardRewards } from '../activities/turn_card_reward'
import { chapterRewards } from '../quests/chapter_task'
import { onlineRewards } from '../quests/online_reward'
import { chapterTaskRewards, questRewards } from '../quests/task'
import { configRewards } from '../settings/rewards'
import { offerRewards } from '../shop/exchange'
import { table } from '../Table'
import { throneRewards } from '../throne/throne_gift'
import { bossPlaceRewards } from '../world/boss_reward'
import { cratePresents } from '../world/deploy'
import { bossRewards } from '../world/pve_monster'
import { boxRewards } from './boxes'
import { REWARD_COLUMNS } from './gift'

/**
 * All bundles of gifts. Each stands with the table that gives it, and each feature has ids of its own: 1000
 * main quests, 2000 chapters, 3000 daily and online, 4000 offers, 5000 activities, 6000 monsters, 7000
 * bosses and the throne, 8000 boxes.
 */
export default table('reward', REWARD_COLUMNS, [
  ...questRewards,
  ...chapterRewards,
  ...chapterTaskRewards,
  ...configRewards,
  ...onlineRewards,
  ...offerRewards,
  ...convertRewards,
  ...activityRewards,
  ...cardRewards,
  ...festivalRewards,
  ...growRoadRewards,
  ...bossRewards,
  ...bossPlaceRewards,
  ...cratePresents,
  ...throneRewards,
  ...boxRewards,
])
