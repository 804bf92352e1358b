/*
 * Holds the wording for fetching an air drop and exchanging its tokens, including the letter sent
 * on delivery. Nothing is computed here; callers look the texts up by id and fill the
 * placeholders.
 */
import { texts } from './texts'

/**
 * `deploy_030` ends in a space in English and Russian because a time follows it, while the
 * full-width colon of the other languages needs none. `deploy_letter` takes the delivered thing as
 * `{0}` and the number of tokens as `{1}`.
 */
export default texts({
  deploy_015: ['运回', '運回', 'Fetch', '運ぶ', 'Забрать'],
  deploy_029: ['兑换', '兌換', 'Exchange', '交換', 'Обмен'],
  deploy_030: ['剩余时间：', '剩餘時間：', 'Ends in: ', '残り時間：', 'Осталось: '],
  deploy_no_trades: [
    '现在没有可兑换的东西',
    '現在沒有可兌換的東西',
    'Nothing to exchange right now',
    'いま交換できるものはありません',
    'Сейчас менять нечего',
  ],
  deploy_no_steering: [
    '这支队伍不能召回或加速',
    '這支隊伍不能召回或加速',
    'This march can’t be recalled or sped up',
    'この隊は呼び戻しも加速もできません',
    'Этот поход нельзя отозвать или ускорить',
  ],
  deploy_delivered: ['空投已运到', '空投已運到', 'The crate is home', '物資が届きました', 'Груз доставлен'],
  deploy_letter: [
    '{0}已运到，{1}张兑换券已放入背包。联盟的那份在联盟聊天里。',
    '{0}已運到，{1}張兌換券已放入背包。聯盟的那份在聯盟聊天裡。',
    '{0}: {1} tokens are in your bag. Your alliance’s share waits in its chat.',
    '{0}：交換券{1}枚をかばんに入れました。同盟の分は同盟チャットにあります。',
    '{0}: жетонов в сумке прибавилось на {1}. Доля союза ждёт в его чате.',
  ],
})
