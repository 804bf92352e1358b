import { texts } from './texts'

/** What all rankings share. */
export default texts({
  rank_empty: [
    '榜上还有空位',
    '榜上還有空位',
    'These places are still free',
    'この順位はまだ空いています',
    'Эти места пока свободны',
  ],
  rank_failed: [
    '排行榜加载失败',
    '排行榜載入失敗',
    'The ranking did not load',
    'ランキングを読み込めませんでした',
    'Не удалось загрузить рейтинг',
  ],
  rank_retry: ['重试', '重試', 'Try again', '再試行', 'Повторить'],
  '110106': ['还没有城市', '還沒有城市', 'No city yet', 'まだ街なし', 'Города пока нет'],
})
