import { type Text, texts } from './texts'

/** Sciences that raise one bonus share its words; those of a kind that come twice are numbered. */
const science = (name: Text, ...groups: number[]): [string, Text][] =>
  groups.map((group, i) => [
    `alliance_science_name${group}`,
    (i === 0 ? name : name.map(words => `${words} II`)) as unknown as Text,
  ])

export default texts({
  ...Object.fromEntries([
    ...science(['共同富裕', '共同富裕', 'Full purses', '豊かな財布', 'Полные кошельки'], 10100),
    ...science(['金币采集', '金幣採集', 'Coin gathering', 'コイン採集', 'Сбор монет'], 10200),
    ...science(['科研互助', '科研互助', 'Shared notes', '研究仲間', 'Общие конспекты'], 10300),
    ...science(['石油采集', '石油採集', 'Oil gathering', '石油採集', 'Сбор нефти'], 10500),
    ...science(['快速训练', '快速訓練', 'Quick training', '早い訓練', 'Быстрое обучение'], 10600, 20800),
    ...science(['稀土采集', '稀土採集', 'Rare earth gathering', 'レアアース採集', 'Сбор редкозёма'], 10700),
    ...science(['大背包', '大背包', 'Big rucksacks', '大きなリュック', 'Большие рюкзаки'], 10800, 21000),
    ...science(['陆军操练', '陸軍操練', 'Land drill', '陸軍の訓練', 'Строевая подготовка'], 20100, 20500),
    ...science(['海军操练', '海軍操練', 'Sea drill', '海軍の訓練', 'Морские учения'], 20200, 20600),
    ...science(['空军操练', '空軍操練', 'Air drill', '空軍の訓練', 'Лётные учения'], 20300, 20700),
    ...science(['急行军', '急行軍', 'Forced march', '強行軍', 'Марш-бросок'], 20400, 20900),
  ]),
  alliance_science_desc109001: [
    '成员的金币产量提升。',
    '成員的金幣產量提升。',
    'Members earn more coins.',
    'メンバーのコイン収入が増える。',
    'Участники получают больше монет.',
  ],
  alliance_science_desc143001: [
    '成员采集金币更快。',
    '成員採集金幣更快。',
    'Members gather coins faster.',
    'コインの採集が早くなる。',
    'Участники быстрее собирают монеты.',
  ],
  alliance_science_desc135001: [
    '成员的研究更便宜。',
    '成員的研究更便宜。',
    'Research costs members less.',
    '研究費が安くなる。',
    'Исследования участников дешевле.',
  ],
  alliance_science_desc143005: [
    '成员采集石油更快。',
    '成員採集石油更快。',
    'Members gather oil faster.',
    '石油の採集が早くなる。',
    'Участники быстрее собирают нефть.',
  ],
  alliance_science_desc108001: [
    '成员训练部队更快。',
    '成員訓練部隊更快。',
    'Members train units faster.',
    '訓練が早くなる。',
    'Участники быстрее обучают отряды.',
  ],
  alliance_science_desc143007: [
    '成员采集稀土更快。',
    '成員採集稀土更快。',
    'Members gather rare earth faster.',
    'レアアースの採集が早くなる。',
    'Участники быстрее собирают редкозём.',
  ],
  alliance_science_desc159001: [
    '成员的队伍能背更多。',
    '成員的隊伍能背更多。',
    'Members’ marches carry more.',
    '隊の積載量が増える。',
    'Отряды участников несут больше.',
  ],
  alliance_science_desc111101: [
    '成员的陆军更强。',
    '成員的陸軍更強。',
    'Members’ land armies are stronger.',
    '陸軍が強くなる。',
    'Сухопутные войска участников сильнее.',
  ],
  alliance_science_desc111201: [
    '成员的海军更强。',
    '成員的海軍更強。',
    'Members’ navies are stronger.',
    '海軍が強くなる。',
    'Флот участников сильнее.',
  ],
  alliance_science_desc111301: [
    '成员的空军更强。',
    '成員的空軍更強。',
    'Members’ air forces are stronger.',
    '空軍が強くなる。',
    'Авиация участников сильнее.',
  ],
  alliance_science_desc103001: [
    '成员的队伍走得更快。',
    '成員的隊伍走得更快。',
    'Members march faster.',
    '行軍が早くなる。',
    'Отряды участников идут быстрее.',
  ],

  alliance_building_name1: ['小堡垒', '小堡壘', 'Small fortress', '小さな砦', 'Малая крепость'],
  alliance_building_name2: ['堡垒', '堡壘', 'Fortress', '砦', 'Крепость'],
  alliance_building_name3: ['大堡垒', '大堡壘', 'Great fortress', '大きな砦', 'Большая крепость'],

  alliance_task1: [
    '集齐 3 名成员',
    '集齊 3 名成員',
    'Gather 3 members',
    'メンバーを3人集める',
    'Соберите 3 участников',
  ],
  alliance_task2: ['捐献 20 次', '捐獻 20 次', 'Donate 20 times', '20回寄付する', 'Пожертвуйте 20 раз'],
  alliance_task3: [
    '互相帮助 5 次',
    '互相幫助 5 次',
    'Help each other 5 times',
    '5回助け合う',
    'Помогите друг другу 5 раз',
  ],
  alliance_task4: [
    '赢得一场集结战',
    '贏得一場集結戰',
    'Win a rally',
    '集結戦で勝つ',
    'Победите в общем сборе',
  ],
  alliance_task5: [
    '建成一座堡垒',
    '建成一座堡壘',
    'Finish a fortress',
    '砦を完成させる',
    'Достройте крепость',
  ],

  alliance_right1: ['调整阶级', '調整階級', 'Change ranks', '階級の変更', 'Менять звания'],
  alliance_right3: ['移除成员', '移除成員', 'Remove members', 'メンバーの除名', 'Исключать участников'],
  alliance_right5: ['处理申请', '處理申請', 'Answer applications', '申請への返事', 'Отвечать на заявки'],
  alliance_right6: ['编辑简介', '編輯簡介', 'Edit the introduction', '紹介文の編集', 'Править описание'],
  alliance_right16: ['启动科技升级', '啟動科技升級', 'Start a science', '科学の開始', 'Запускать науку'],
  alliance_right17: ['推荐科技', '推薦科技', 'Recommend a science', '科学のおすすめ', 'Советовать науку'],
  alliance_right18: ['发送全员邮件', '發送全員郵件', 'Mail everyone', '全員へのメール', 'Писать всем'],
  alliance_right22: [
    '召唤同盟首领',
    '召喚同盟首領',
    'Call the alliance boss',
    '同盟ボスの召喚',
    'Вызывать босса союза',
  ],

  assembly_createinfo: [
    '对{0}的集结开始了',
    '對{0}的集結開始了',
    'Your rally against {0} begins',
    '{0}への集結が始まりました',
    'Сбор против «{0}» начался',
  ],
})
