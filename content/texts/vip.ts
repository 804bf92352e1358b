import { texts } from './texts'

/** The VIP screen and the VIP shop. */
export default texts({
  vip001: ['VIP', 'VIP', 'VIP', 'VIP', 'VIP'],
  vip004: ['VIP {0} 特权', 'VIP {0} 特權', 'VIP {0} privileges', 'VIP{0}の特典', 'Привилегии VIP {0}'],
  vip006: ['充值', '儲值', 'Buy gold', 'チャージ', 'Купить золото'],
  vip013: [
    '已达到最高等级',
    '已達到最高等級',
    'You have reached the top',
    '最高レベルです',
    'Это высший уровень',
  ],
  vip015: ['当前 VIP', '目前 VIP', 'You are VIP', '現在のVIP', 'Твой VIP'],
  vip016: ['再充值黄金', '再儲值黃金', 'Buy', 'あと', 'Купи ещё'],
  vip017: ['即可升至 VIP', '即可升至 VIP', 'more gold to reach VIP', 'ゴールドの購入でVIP', 'золота до VIP'],
  vip018: ['专属礼包', '專屬禮包', 'Exclusive pack', '限定パック', 'Особый набор'],
  vip019: ['原价', '原價', 'Was', '通常', 'Было'],
  vip020: ['现价', '現價', 'Now', '今なら', 'Сейчас'],
  vip023: [
    '这已经是第一级了',
    '這已經是第一級了',
    'This is the first level',
    '最初のレベルです',
    'Это первый уровень',
  ],
  vip024: [
    '这已经是最高级了',
    '這已經是最高級了',
    'This is the highest level',
    '最後のレベルです',
    'Это последний уровень',
  ],
  public132: ['已购买', '已購買', 'Bought', '購入済み', 'Куплено'],
  vip_gift_title: ['VIP{0}专属礼包', 'VIP{0}專屬禮包', 'VIP {0} pack', 'VIP{0}限定パック', 'Набор VIP {0}'],
  vip_gift_holds: ['可领取礼包', '可領取禮包', 'The pack holds', 'パックの中身', 'В наборе'],
  vip_gift_bought: [
    '已购买过该礼包',
    '已購買過該禮包',
    'You have bought this pack already',
    'このパックは購入済みです',
    'Этот набор уже куплен',
  ],
  vip_gift_locked: [
    '当前vip暂未开启',
    '目前vip暫未開啟',
    'You haven’t reached this VIP level yet',
    'このVIPレベルにはまだ届いていません',
    'Этот уровень VIP ещё не достигнут',
  ],
  vipshop002: ['VIP {0}', 'VIP {0}', 'VIP {0}', 'VIP {0}', 'VIP {0}'],
  vipshop003: ['省{1}%', '省{1}%', '-{1}%', '-{1}%', '-{1}%'],
})
