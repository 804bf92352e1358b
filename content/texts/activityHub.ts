/*
 * Supplies the five-language wording for events, from the notices on a screen to the mail about a
 * final place. The record is the default export, which the text index picks up by file and merges
 * with the other features, so an id here must not occur in another feature.
 */
import { texts } from './texts'

/**
 * `activity_rank_mail` is the one entry with a placeholder: every language must keep its single
 * `{0}` for the place reached, wherever its grammar puts it.
 */
export default texts({
  festivalActivities: ['夏日庆典', '夏日慶典', 'Festival', '夏まつり', 'Лето'],
  summer_activity015: ['敬请期待', '敬請期待', 'Coming soon', '近日公開', 'Уже скоро'],
  activity_none_running: [
    '现在没有活动',
    '現在沒有活動',
    'No events are running just now',
    '開催中のイベントはありません',
    'Сейчас событий нет',
  ],
  activity_over: [
    '活动已结束',
    '活動已結束',
    'This event is over',
    'イベントは終了しました',
    'Событие закончилось',
  ],
  activity_not_reached: [
    '目标还没完成',
    '目標還沒完成',
    'That goal isn’t reached yet',
    'まだ達成していません',
    'Цель ещё не достигнута',
  ],
  activity_taken: [
    '已经领过了',
    '已經領過了',
    'You’ve already claimed that',
    'すでに受け取り済みです',
    'Эта награда уже получена',
  ],
  activity_rank_mail: [
    '活动结束，你获得了第 {0} 名。奖励请收好！',
    '活動結束，你獲得了第 {0} 名。獎勵請收好！',
    'The event is over and you took place {0}. Here is your prize!',
    'イベント終了！{0}位の報酬をお届けします。',
    'Событие закончилось, у тебя {0}-е место. Держи награду!',
  ],
  '102495': ['活动时间', '活動時間', 'Runs', '開催期間', 'Сроки'],
  '101106': ['已领取', '已領取', 'Claimed', '受け取り済み', 'Получено'],
})
