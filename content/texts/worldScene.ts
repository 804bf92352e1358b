/*
 * Supplies the wording for the world map, the choice of a province and a few developer controls,
 * as one table of text ids handed to `texts`.
 */
import { texts } from './texts'

/**
 * Position alone tells the five wordings of an id apart: simplified Chinese, traditional Chinese,
 * English, Japanese, Russian; two swapped strings would still compile. Keys made of digits are
 * enumerated first and in rising numeric order, so 100314 precedes 100475 however the entries are
 * arranged here. Keep the space that ends "Holder: " and its Russian counterpart, since a name
 * follows; the full-width colon of the other three brings its own gap.
 */
export default texts({
  // ── on the map ──
  '100475': ['我的城市', '我的城市', 'My city', '自分の街', 'Мой город'],
  '100476': ['无名船长', '無名船長', 'Stranger', '名もなき船長', 'Незнакомец'],
  // Names the place on every visit after the first, which the adviser opens.
  '100490': ['世界地图', '世界地圖', 'The world map', '世界地図', 'Карта мира'],
  // Before the holder's name, or before "None".
  '100413': ['占领者：', '佔領者：', 'Holder: ', '占領者：', 'Владелец: '],
  '112117': ['回家', '回家', 'Home', 'ホーム', 'Домой'],
  world_load_failed: [
    '世界地图加载失败，请检查网络。',
    '世界地圖載入失敗，請檢查網路。',
    'The world map could not be loaded. Please check your connection.',
    '世界地図を読み込めませんでした。通信状況を確認してください。',
    'Не удалось загрузить карту мира. Проверь соединение.',
  ],
  world_try_again: ['重试', '重試', 'Try again', '再試行', 'Повторить'],

  // ── the choice of a province ──
  '102687': ['选择地区', '選擇地區', 'Choose a province', '地域を選ぶ', 'Выбор провинции'],
  '102688': [
    '你的城市要建在哪里？同一地区的玩家就是邻居。以后还能搬家。',
    '你的城市要建在哪裡？同一地區的玩家就是鄰居。以後還能搬家。',
    'Where shall your city stand? Players of one province are neighbours. You can move later.',
    '街をどこに建てますか？同じ地域のプレイヤーがご近所です。あとで引っ越せます。',
    'Где будет стоять твой город? Игроки одной провинции — соседи. Потом можно переехать.',
  ],
  '100473': [
    '请选择一个地区。',
    '請選擇一個地區。',
    'Pick a province from the list.',
    'リストから地域を選んでください。',
    'Выбери провинцию из списка.',
  ],
  '100314': ['不限', '不限', 'No limit', '制限なし', 'Неважно'],

  // ── for developers ──
  world_zoom_out: ['缩小', '縮小', 'Zoom out', '縮小', 'Дальше'],
  world_zoom_in: ['放大', '放大', 'Zoom in', '拡大', 'Ближе'],
  world_test_mail: ['DMT', 'DMT', 'DMT', 'DMT', 'DMT'],
})
