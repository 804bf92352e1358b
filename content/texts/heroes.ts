/*
 * Builds the texts about heroes and their skills, partly written out and partly derived. Names and
 * learnable skills are declared once, and `named` then puts them into phrases to make the texts
 * for hero shards, skill pages and skill books of ten levels. Derived ids are cut from the end of
 * the source ids, so the form of those ids matters as much as the words. The export spreads all of
 * this into one flat record, which the text index merges with the other features.
 */
import { type Text, texts } from './texts'

/**
 * The last three characters of each id become the end of a shard's id: `hero_name104` leads to
 * `item_name710104`. Shards use the shortened name, which is whatever follows the last space, so
 * "Marshal Spring" gives "Shard: Spring". A name without a space, such as "Dottie" or the Chinese
 * and Japanese ones, stays whole, because `lastIndexOf` returns -1 and the cut then starts at 0. A
 * new name of several words therefore keeps only its last one on the shard.
 */
const names = texts({
  hero_name101: ['朵朵', '朵朵', 'Dottie', 'ドティ', 'Дотти'],
  hero_name102: ['小蕨', '小蕨', 'Fern', 'ファーン', 'Ферн'],
  hero_name103: ['泡泡', '泡泡', 'Bubbles', 'バブル', 'Пузырёк'],
  hero_name104: ['发条元帅', '發條元帥', 'Marshal Spring', 'ゼンマイ元帥', 'Маршал Пружина'],
  hero_name105: ['皮姆教授', '皮姆教授', 'Professor Pim', 'ピム教授', 'Профессор Пим'],
  hero_name106: ['老锚上将', '老錨上將', 'Admiral Anchor', 'イカリ提督', 'Адмирал Якорь'],
  hero_name107: ['罗宾', '羅賓', 'Robin', 'ロビン', 'Робин'],
  hero_name108: ['胡子少校', '鬍子少校', 'Major Bristle', 'ヒゲ少佐', 'Майор Щетина'],
  hero_name109: ['小柑', '小柑', 'Clementine', 'クレメン', 'Клементина'],
  hero_name110: ['贴贴医生', '貼貼醫生', 'Doctor Patch', 'パッチ先生', 'Доктор Пластырь'],
})

/** "Marshal Spring" is "Spring" where there is little room. */
const withoutRank = Object.fromEntries(
  Object.entries(names).map(([id, name]) => [
    id,
    name.map(words => words.slice(words.lastIndexOf(' ') + 1)) as unknown as Text,
  ]),
)

/**
 * These skills have books and pages, whose ids take only the last character of the id here. That
 * works for one digit: a `skill_name11` would land on the ids of `skill_name1` and replace its
 * texts. The heroes' own skills, from `skill_name101` on, are written directly into the export for
 * the same reason, and so get no books or pages.
 */
const skills = texts({
  skill_name1: ['冲锋号', '衝鋒號', 'Charge', '突撃ラッパ', 'Натиск'],
  skill_name2: ['齐射', '齊射', 'Broadside', '一斉射撃', 'Бортовой залп'],
  skill_name3: ['预备队', '預備隊', 'Reserves', '予備隊', 'Резерв'],
  skill_name4: ['大口袋', '大口袋', 'Deep pockets', '大きなポケット', 'Глубокие карманы'],
  skill_name5: ['数钱高手', '數錢高手', 'Coin counter', 'コイン名人', 'Счетовод'],
  skill_name6: ['小铲子', '小鏟子', 'Little spade', '小さなシャベル', 'Лопатка'],
})

/** Texts that put a name into a phrase, such as "{0} shard". */
const named = (all: Readonly<Record<string, Text>>, idOf: (id: string) => string, phrase: Text) =>
  Object.fromEntries(
    Object.entries(all).map(([id, name]) => [
      idOf(id),
      phrase.map((words, language) => words.replace('{0}', name[language]!)) as unknown as Text,
    ]),
  )

/**
 * One record for each level from 1 to 10, each holding all six skills, which makes 60 texts. The
 * index `i` starts at 0, so both the id and the words use `i + 1`. The level at the end of the id
 * keeps the records apart when they are merged below.
 */
const books = Array.from({ length: 10 }, (_, i) => {
  // Only `${i + 1}` is filled in here. `{0}` has no dollar sign, so it stays in the string as the
  // placeholder that `named` replaces with the skill's name.
  const level = `{0} Lv.${i + 1}`
  // Four languages share the short "Lv." form and Russian has its own. The order must be that of
  // `LANGUAGES`, because `named` pairs each phrase with the name at the same position.
  const phrase: Text = [level, level, level, level, `{0}, ур. ${i + 1}`]
  // For `skill_name1` at level 3 the id becomes `skill_book1_3`, with "Charge Lv.3" in English and
  // "Натиск, ур. 3" in Russian. No placeholder is left afterwards, so callers show these texts as
  // they are.
  return named(skills, id => `skill_book${id.slice(-1)}_${i + 1}`, phrase)
})

/**
 * Later entries replace earlier ones with the same id without a word, and the test for shared ids
 * compares only finished features, so ids within this object have to be kept apart by hand. Names
 * and skills go in unchanged beside the texts derived from them. The remaining `{0}` in the
 * descriptions of skills and books is an amount filled in by the caller. The percent sign belongs
 * to the text, except in `skill_book_desc3`, which counts units and has none.
 */
export default texts({
  ...names,
  ...skills,
  ...Object.assign({}, ...books),
  ...named(withoutRank, id => `item_name710${id.slice(-3)}`, [
    '{0}碎片',
    '{0}碎片',
    'Shard: {0}',
    '{0}のかけら',
    'Осколок: {0}',
  ]),
  ...named(skills, id => `item_name46000${id.slice(-1)}`, [
    '{0}残页',
    '{0}殘頁',
    'Page: {0}',
    '{0}のページ',
    'Страница: {0}',
  ]),

  hero_label101: ['工地队长', '工地隊長', 'Forewoman', '現場監督', 'Прораб'],
  hero_label102: ['护林员', '護林員', 'Ranger', '森のレンジャー', 'Лесничая'],
  hero_label103: ['潜水员', '潛水員', 'Diver', 'ダイバー', 'Водолаз'],
  hero_label104: [
    '上足发条的传奇',
    '上足發條的傳奇',
    'A fully wound legend',
    '巻ききった伝説',
    'Заведённая легенда',
  ],
  hero_label105: ['发明家', '發明家', 'Inventor', '発明家', 'Изобретатель'],
  hero_label106: [
    '七海老将',
    '七海老將',
    'Seven seas, one beard',
    '七つの海の古つわもの',
    'Семь морей, одна борода',
  ],
  hero_label107: ['特技飞行员', '特技飛行員', 'Stunt pilot', '曲芸飛行士', 'Мастер пилотажа'],
  hero_label108: ['永不迟到', '永不遲到', 'Never late', '遅刻ゼロ', 'Никогда не опаздывает'],
  hero_label109: ['天空女王', '天空女王', 'Queen of the clouds', '雲の女王', 'Королева облаков'],
  hero_label110: ['战地医生', '戰地醫生', 'Field doctor', '野戦ドクター', 'Полевой врач'],

  hero_desc101: [
    '没有她修不好的屋顶，也没有她唱不跑调的歌。',
    '沒有她修不好的屋頂，也沒有她唱不走音的歌。',
    'No roof she can’t mend, no tune she can hold.',
    '直せない屋根はない。歌は少し苦手。',
    'Починит любую крышу, но поёт мимо нот.',
  ],
  hero_desc102: [
    '认识岛上的每一棵树，还给它们取了名字。',
    '認識島上的每一棵樹，還替它們取了名字。',
    'Knows every tree on the island by name.',
    '島の木をぜんぶ名前で呼ぶ。',
    'Знает по имени каждое дерево на острове.',
  ],
  hero_desc103: [
    '在海底找到过三只靴子和一张藏宝图。',
    '在海底找到過三隻靴子和一張藏寶圖。',
    'Has found three boots and one treasure map so far.',
    '海の底で長ぐつ三つと宝の地図を見つけた。',
    'Нашёл на дне три сапога и карту сокровищ.',
  ],
  hero_desc104: [
    '转三圈就能打赢一仗，转四圈会跳舞。',
    '轉三圈就能打贏一仗，轉四圈會跳舞。',
    'Three turns of the key win a battle. Four make him dance.',
    'ねじ三回で勝利、四回でダンス。',
    'Три оборота ключа — победа. Четыре — танец.',
  ],
  hero_desc105: [
    '她的发明几乎都不会爆炸。',
    '她的發明幾乎都不會爆炸。',
    'Hardly any of her inventions explode.',
    '発明品はめったに爆発しない。',
    'Её изобретения почти не взрываются.',
  ],
  hero_desc106: [
    '他的胡子能预报天气。',
    '他的鬍子能預報天氣。',
    'His beard forecasts the weather.',
    'ヒゲで天気がわかる。',
    'Предсказывает погоду по бороде.',
  ],
  hero_desc107: [
    '倒着飞也不会掉帽子。',
    '倒著飛也不會掉帽子。',
    'Flies upside down and keeps the hat on.',
    'さかさに飛んでも帽子は落ちない。',
    'Летает вверх ногами и не теряет шапку.',
  ],
  hero_desc108: [
    '每天早上把胡子和部队都梳整齐。',
    '每天早上把鬍子和部隊都梳整齊。',
    'Combs his moustache and his troops every morning.',
    '毎朝ヒゲと部隊をととのえる。',
    'Каждое утро причёсывает усы и войска.',
  ],
  hero_desc109: [
    '她的飞船闻起来像橘子酱。',
    '她的飛船聞起來像橘子醬。',
    'Her airship smells of marmalade.',
    '彼女の飛行船はマーマレードの香り。',
    'Её дирижабль пахнет мармеладом.',
  ],
  hero_desc110: [
    '一块创可贴加一颗糖，什么凹痕都能治好。',
    '一塊OK繃加一顆糖，什麼凹痕都能治好。',
    'Cures any dent with a plaster and a lollipop.',
    'どんなへこみも、ばんそうこうとアメで治す。',
    'Любую вмятину лечит пластырем и леденцом.',
  ],

  // A hero's own skill strengthens the army of his class.
  skill_name101: ['加固', '加固', 'Reinforce', '補強', 'Укрепление'],
  skill_name102: ['伏击', '埋伏', 'Ambush', '待ちぶせ', 'Засада'],
  skill_name103: ['暗流', '暗流', 'Undertow', '引き潮', 'Отлив'],
  skill_name104: ['上满发条', '上滿發條', 'Fully wound', 'フル巻き', 'Полный завод'],
  skill_name105: ['新发明', '新發明', 'Eureka', 'ひらめき', 'Эврика'],
  skill_name106: ['全速前进', '全速前進', 'Full steam', '全速前進', 'Полный вперёд'],
  skill_name107: ['空中翻滚', '空中翻滾', 'Barrel roll', 'きりもみ', 'Бочка'],
  skill_name108: ['列队', '列隊', 'Fall in', '整列', 'Стройся'],
  skill_name109: ['顺风', '順風', 'Tailwind', '追い風', 'Попутный ветер'],
  skill_name110: ['打起精神', '打起精神', 'Pick-me-up', '元気の素', 'Витаминка'],
  skill_desc_own1: [
    '陆军战力 +{0}%',
    '陸軍戰力 +{0}%',
    'Land army +{0}%',
    '陸軍の力 +{0}%',
    'Сухопутные войска +{0}%',
  ],
  skill_desc_own2: ['海军战力 +{0}%', '海軍戰力 +{0}%', 'Navy +{0}%', '海軍の力 +{0}%', 'Флот +{0}%'],
  skill_desc_own3: ['空军战力 +{0}%', '空軍戰力 +{0}%', 'Air force +{0}%', '空軍の力 +{0}%', 'Авиация +{0}%'],
  hero_skill_desc1: [
    '带领陆军时，全队更强。',
    '帶領陸軍時，全隊更強。',
    'Leads the land army to greater strength.',
    '陸軍を率いると強くなる。',
    'С таким командиром сухопутные войска сильнее.',
  ],
  hero_skill_desc2: [
    '带领海军时，全队更强。',
    '帶領海軍時，全隊更強。',
    'Leads the navy to greater strength.',
    '海軍を率いると強くなる。',
    'С таким командиром флот сильнее.',
  ],
  hero_skill_desc3: [
    '带领空军时，全队更强。',
    '帶領空軍時，全隊更強。',
    'Leads the air force to greater strength.',
    '空軍を率いると強くなる。',
    'С таким командиром авиация сильнее.',
  ],

  skill_book_desc1: [
    '陆军战力 +{0}%',
    '陸軍戰力 +{0}%',
    'Land army +{0}%',
    '陸軍の力 +{0}%',
    'Сухопутные войска +{0}%',
  ],
  skill_book_desc2: ['海军战力 +{0}%', '海軍戰力 +{0}%', 'Navy +{0}%', '海軍の力 +{0}%', 'Флот +{0}%'],
  skill_book_desc3: [
    '出战部队 +{0}',
    '出戰部隊 +{0}',
    'Units in battle +{0}',
    '出陣ユニット +{0}',
    'Отряды в бою +{0}',
  ],
  skill_book_desc4: ['负重 +{0}%', '負重 +{0}%', 'Load +{0}%', '積載量 +{0}%', 'Груз +{0}%'],
  skill_book_desc5: [
    '金币采集速度 +{0}%',
    '金幣採集速度 +{0}%',
    'Coin gathering +{0}%',
    'コイン採集速度 +{0}%',
    'Сбор монет +{0}%',
  ],
  skill_book_desc6: [
    '稀土采集速度 +{0}%',
    '稀土採集速度 +{0}%',
    'Rare earth gathering +{0}%',
    'レアアース採集速度 +{0}%',
    'Сбор редкозёма +{0}%',
  ],

  hero_skin_name1010: ['派对朵朵', '派對朵朵', 'Party Dottie', 'パーティードティ', 'Праздничная Дотти'],
  hero_skin_name1040: ['黄金元帅', '黃金元帥', 'Golden Marshal', '黄金の元帥', 'Золотой маршал'],

  talent_name1: ['陆战天赋', '陸戰天賦', 'Land talent', '陸の才能', 'Сухопутный талант'],
  talent_name2: ['海战天赋', '海戰天賦', 'Sea talent', '海の才能', 'Морской талант'],
  talent_name3: ['空战天赋', '空戰天賦', 'Air talent', '空の才能', 'Воздушный талант'],
  talent_name4: ['挖掘天赋', '挖掘天賦', 'Digging talent', '採掘の才能', 'Талант рудокопа'],
  talent_name5: ['搬运天赋', '搬運天賦', 'Carrying talent', '運搬の才能', 'Талант носильщика'],
  talent_name6: ['理财天赋', '理財天賦', 'Money talent', '商売の才能', 'Талант к деньгам'],
})
