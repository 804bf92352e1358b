/*
 * Wording for refugee camps: finding them with a help letter, rallying against them and the limits
 * on summoning. The entries are plain data, merged with the other features by id.
 */
import { texts } from './texts'

/**
 * Ids are compared exactly, so the capital in `Refugee_005` and the small letter in
 * `refugee_no_camps` both matter. `summon_too_many` takes the limit as `{0}`.
 */
export default texts({
  Refugee_005: ['营地位置', '營地位置', 'Your camps', 'キャンプの場所', 'Твои лагеря'],
  Refugee_006: ['难民营', '難民營', 'Refugee camp', '難民キャンプ', 'Лагерь беженцев'],
  Refugee_008: [
    '只有发现者才能发起集结',
    '只有發現者才能發起集結',
    'Only its finder can start the rally',
    '発見者だけが集結できます',
    'Сбор начинает тот, кто нашёл лагерь',
  ],
  refugee_no_camps: [
    '使用求救信来寻找营地',
    '使用求救信來尋找營地',
    'Open a help letter to find a camp',
    '救援の手紙でキャンプを探そう',
    'Открой письмо о помощи, чтобы найти лагерь',
  ],
  summon_no_city: [
    '请先进入世界地图',
    '請先進入世界地圖',
    'Settle on the world map first',
    '先に世界地図へ出よう',
    'Сначала выйди на карту мира',
  ],
  summon_too_many: [
    '同时最多只能有{0}个',
    '同時最多只能有{0}個',
    'At most {0} can wait on the map',
    'マップに置けるのは{0}つまでです',
    'На карте может ждать не больше {0}',
  ],
})
