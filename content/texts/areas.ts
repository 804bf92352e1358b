import { type Text, texts } from './texts'

/**
 * The same enemies in the fight and in the next level's. The two texts get different numbers of the level, which stars and
 * "Levels left" show already.
 */
const GUARDS: Text = ['锈铁军', '鏽鐵軍', 'Rusty army', 'サビ軍団', 'Ржавая армия']

/** Land that is still locked, and who lives there. */
export default texts({
  area_free: ['免费', '免費', 'Free', '無料', 'Даром'],
  area_unlock: ['解锁', '解鎖', 'Unlock', '解放', 'Открыть'],
  '100043': [
    '没有能出战的部队',
    '沒有能出戰的部隊',
    'No unit is fit to fight',
    '戦えるユニットがいません',
    'Никто не готов к бою',
  ],
  '100045': GUARDS,
  '100049': GUARDS,
  area_landing: ['抢滩登陆', '搶灘登陸', 'Storm the beach', '上陸作戦', 'Высадка на берег'],
  '102006': ['夺回收集器', '奪回收集器', 'Win it back!', '取りかえそう！', 'Отбей его!'],
  '102008': ['自动收集器', '自動收集器', 'Coin collector', 'コイン集め機', 'Сборщик монет'],
  '102007': ['出战', '出戰', 'Fight', '戦う', 'В бой'],
  '102011': [
    '锈铁军占着自动收集器。打跑他们，再上好发条，金币就会自己飞来！',
    '鏽鐵軍佔著自動收集器。打跑他們，再上好發條，金幣就會自己飛來！',
    'The rusty army sits on your coin collector. Chase them off and wind it up, and the coins fly in by themselves!',
    'サビ軍団がコイン集め機に居すわっています。追い出してねじを巻けば、コインが自分で飛んできます！',
    'Ржавая армия уселась на сборщик монет. Прогони её и заведи сборщик — монеты полетят к тебе сами!',
  ],
})
