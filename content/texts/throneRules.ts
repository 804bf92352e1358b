import { texts } from './texts'

/** The rules of the throne war, in the order of their page. */
export default texts({
  kingdom_help_001: ['概述', '概述', 'The prize', '概要', 'Цель'],
  kingdom_help_002: ['王座位于世界的中心。各联盟为它而战，胜者的盟主将成为国王。', '王座位於世界的中心。各聯盟為它而戰，勝者的盟主將成為國王。', 'The throne stands in the middle of the world. Alliances fight for it, and the winners’ leader becomes king.', '王座は世界の中心にあります。同盟同士で奪い合い、勝った同盟の盟主が王になります。', 'Трон стоит в центре мира. За него сражаются союзы, и глава победителей становится королём.'],
  kingdom_help_003: ['战争与和平', '戰爭與和平', 'War and peace', '戦争と平和', 'Война и мир'],
  kingdom_help_004: ['战争与和平交替进行。王座下的倒计时显示下一次转换。', '戰爭與和平交替進行。王座下的倒數顯示下一次轉換。', 'War and peace take turns. The clock below the throne shows when the next one begins.', '戦争と平和は交互に訪れます。王座の下の時計が次の切り替えを示します。', 'Война и мир сменяют друг друга. Часы под троном показывают, когда наступит смена.'],
  kingdom_help_005: ['和平时期，王座和炮塔不会受到攻击。', '和平時期，王座和砲塔不會受到攻擊。', 'In peace, nobody can attack the throne or its towers.', '平和の間、王座と塔は攻撃されません。', 'В мирное время трон и башни атаковать нельзя.'],
  kingdom_help_006: ['战斗', '戰鬥', 'Battles', '戦闘', 'Сражения'],
  kingdom_help_007: ['联盟成员可以单独进攻，也可以发起集结。出征会收起和平伞。', '聯盟成員可以單獨進攻，也可以發起集結。出征會收起和平傘。', 'Members of an alliance attack alone or in a rally. Marching ends your peace shield.', '同盟メンバーは単独でも集結でも攻撃できます。出撃すると平和の傘は閉じます。', 'Члены союза атакуют поодиночке или общим сбором. Поход снимает мирный щит.'],
  kingdom_help_008: ['获胜的队伍留下驻守。没有驻军时，由守军防守。', '獲勝的隊伍留下駐守。沒有駐軍時，由守軍防守。', 'The winners stay as the garrison. Without a garrison, the guards defend it.', '勝った部隊はそのまま駐留します。駐留部隊がいないときは守備隊が守ります。', 'Победители остаются гарнизоном. Если гарнизона нет, обороняется стража.'],
  kingdom_help_009: ['每位盟友可以派一支队伍增援，所有驻军共同防守。', '每位盟友可以派一支隊伍增援，所有駐軍共同防守。', 'Each ally may add one march. The whole garrison defends together.', '味方はひとり1部隊まで援軍を送れます。駐留部隊は全員で守ります。', 'Каждый союзник может прислать один отряд. Гарнизон обороняется сообща.'],
  kingdom_help_010: ['炮塔', '砲塔', 'The towers', '塔', 'Башни'],
  kingdom_help_011: ['王座周围有四座炮塔，占领方式与王座相同。', '王座周圍有四座砲塔，佔領方式與王座相同。', 'Four towers stand around the throne. They are taken in the same way.', '王座の周りに4つの塔があり、同じ方法で占領できます。', 'Вокруг трона стоят четыре башни. Их захватывают так же.'],
  kingdom_help_012: ['炮塔会定时炮击王座里其他联盟的驻军，每次击伤十分之一。', '砲塔會定時砲擊王座裡其他聯盟的駐軍，每次擊傷十分之一。', 'A tower fires at another alliance’s garrison in the throne. Each shot wounds a tenth of it.', '塔は王座にいる他の同盟の部隊を砲撃し、1回ごとに1割を負傷させます。', 'Башня обстреливает чужой гарнизон на троне. Каждый залп ранит десятую часть войск.'],
  kingdom_help_013: ['胜利', '勝利', 'Victory', '勝利', 'Победа'],
  kingdom_help_014: ['战争结束时占领王座的联盟获胜，其盟主加冕为王，所有队伍返回。', '戰爭結束時佔領王座的聯盟獲勝，其盟主加冕為王，所有隊伍返回。', 'The alliance that occupies the throne when the war ends has won. Its leader is crowned, and all marches go home.', '終戦時に王座を占領している同盟の勝利です。盟主が戴冠し、全部隊が帰還します。', 'Побеждает союз, занимающий трон в конце войны. Его глава получает корону, а все отряды уходят домой.'],
  kingdom_help_015: ['国王的权力', '國王的權力', 'The king’s powers', '王の権限', 'Власть короля'],
  kingdom_help_016: ['任命官员：头衔带来增益或惩罚。', '任命官員：頭銜帶來增益或懲罰。', 'He names officials. A title is an honour or a burden.', '役職の任命：称号には名誉と不名誉があります。', 'Он раздаёт титулы: почётные и позорные.'],
  kingdom_help_017: ['为整个王国开启增益。', '為整個王國開啟增益。', 'He buys boons for the whole kingdom.', '王国全体に強化をかけられます。', 'Он покупает бонусы для всей державы.'],
  kingdom_help_018: ['赠送礼物，每个任期数量有限。', '贈送禮物，每個任期數量有限。', 'He hands out gifts; each reign has only so many.', '贈り物を配れます。数は任期ごとに決まっています。', 'Он дарит подарки; их число на правление ограничено.'],
  kingdom_help_019: ['为王国命名。', '為王國命名。', 'He names the kingdom.', '王国に名前を付けられます。', 'Он даёт державе название.'],
  kingdom_help_020: ['发布所有人都能看到的公告。', '發布所有人都能看到的公告。', 'He writes a notice that everybody can read.', '全員が読めるお触れを出せます。', 'Он пишет обращение, которое видят все.'],
  kingdom_help_021: ['首相可以代为任命官员、开启增益和赠送礼物。', '首相可以代為任命官員、開啟增益和贈送禮物。', 'His chancellor may also give titles, boons and gifts.', '宰相も任命・強化・贈り物を行えます。', 'Его канцлер тоже может давать титулы, бонусы и подарки.'],
})
