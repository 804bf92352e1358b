import { texts } from './texts'

/** The pages on which looks are chosen; their names are in `looks.ts`. */
export default texts({
  dress_type_skin: ['城堡外观', '城堡外觀', 'Castle', '城', 'Замок'],
  dress_type_plate: ['铭牌', '銘牌', 'Nameplate', '名札', 'Табличка'],
  march_skin_name001: ['队列', '隊列', 'March', '行軍', 'Колонна'],
  dress_type_headframe: ['头像框', '頭像框', 'Frame', 'フレーム', 'Рамка'],

  skin_001: ['更换外观', '更換外觀', 'Castle looks', '城の見た目', 'Облик замка'],
  skin_002: ['立即使用', '立即使用', 'Use now', '使う', 'Применить'],
  skin_003: ['正在使用中', '正在使用中', 'In use', '使用中', 'Используется'],
  skin_004: ['使用属性', '使用屬性', 'While in use', '使用中の効果', 'Пока используется'],
  skin_005: ['拥有属性', '擁有屬性', 'While owned', '所持中の効果', 'Пока есть у тебя'],
  skin_006: ['剩余时间', '剩餘時間', 'left', '残り時間', 'осталось'],
  skin_007: ['购买', '購買', 'Buy', '購入', 'Купить'],
  skin_010: [
    '您已经获得此外观永久使用权',
    '您已經獲得此外觀永久使用權',
    'This look is yours for good',
    'この見た目はずっと使えます',
    'Этот облик твой навсегда',
  ],
  skin_013: [
    '城堡周围空间不足，请先迁城',
    '城堡周圍空間不足，請先遷城',
    'No room for this castle here. Move your city first.',
    'まわりに空きがありません。先に街を移してね',
    'Здесь замку тесно. Сначала перенеси город.',
  ],
  skin_from_card: [
    '购买月卡即可获得',
    '購買月卡即可獲得',
    'Comes with a monthly card',
    '月間カードでもらえる',
    'Даётся с картой на месяц',
  ],
  skin_not_now: [
    '目前无法获得',
    '目前無法獲得',
    'Not to be had right now',
    '今は手に入りません',
    'Сейчас его не получить',
  ],
  skin_permanent: ['永久', '永久', 'Permanent', '無期限', 'Навсегда'],
  skin_not_owned: [
    '你还没有这个外观',
    '你還沒有這個外觀',
    'You don’t own this look',
    'この見た目は持っていません',
    'У тебя нет этого облика',
  ],
  skin_one_is_enough: [
    '使用一个就够了',
    '使用一個就夠了',
    'One of these is enough',
    'ひとつで十分です',
    'Хватит и одного',
  ],
  skin_in_bag: [
    '它已在你的背包里，打开背包即可使用',
    '它已在你的背包裡，打開背包即可使用',
    'It’s in your bag already. Use it there.',
    'もうかばんの中にあります。そこで使ってね',
    'Он уже в рюкзаке. Примени его там.',
  ],
  item_desc_skin_trial: [
    '可使用此城堡外观 3 天。',
    '可使用此城堡外觀 3 天。',
    'A new look for your castle, for 3 days.',
    '城の見た目を3日間変えられる。',
    'Новый облик замка на 3 дня.',
  ],

  skin_btn_001: ['前往活动', '前往活動', 'To the event', 'イベントへ', 'К событию'],
  skin_btn_002: ['黄金购买', '黃金購買', 'Buy for gold', 'ゴールドで購入', 'За золото'],
  vip021: ['购买', '購買', 'Buy', '購入', 'Купить'],
  '107428': ['前往购买', '前往購買', 'To the shop', 'ショップへ', 'В магазин'],
})
