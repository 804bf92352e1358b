import { texts } from './texts'

/** Sharing, rewarded videos and the welcome reward. */
export default texts({
  share_text_island: [
    '快来看看我的小岛！',
    '快來看看我的小島！',
    'Come and see my island!',
    'わたしの島を見に来て！',
    'Загляни на мой остров!',
  ],
  share_text_friend: [
    '来和我一起玩吧！',
    '來和我一起玩吧！',
    'Come and play with me!',
    'いっしょに遊ぼう！',
    'Давай играть вместе!',
  ],
  share_text_help: [
    '帮我一把，点一下就好！',
    '幫我一把，點一下就好！',
    'Lend me a hand: one tap is enough!',
    'タップひとつで手伝って！',
    'Помоги мне: хватит одного нажатия!',
  ],
  share_text_hero: [
    '看看我的新英雄！',
    '看看我的新英雄！',
    'Meet my new hero!',
    '新しい英雄を見て！',
    'Знакомься: мой новый герой!',
  ],
  share_text_rally: [
    '集结开始了，快来加入！',
    '集結開始了，快來加入！',
    'The rally is gathering. Join us!',
    '集結開始！参加しよう！',
    'Идёт сбор войск. Присоединяйся!',
  ],
})
