/*
 * Carries the wording for the throne war and the reign that follows it: battles and points, the
 * ranking and its prizes, past kings, the kingdom's name and notice, boons, titles and gifts. The
 * record holds data alone; the text index merges it with the other features, and each client
 * receives the column of its language. Several texts state rules of the game, such as attacks
 * waiting for the war, points for a garrison being counted on leaving, or a player holding one
 * title at most. They describe these rules without enforcing them, so a changed rule needs new
 * words here in all five languages.
 */
import { texts } from './texts'

/**
 * `kingdom_023` and `kingdom_027` take the player as `{0}` and the title as `{1}`. The numbers,
 * not the order in the sentence, decide what goes where: English puts `{1}` first in
 * `kingdom_027`. In Russian the word before each placeholder carries the case, so names and titles
 * fit in unchanged. `kingdom_075` continues `kingdom_046` ("So does time in a garrison"), and
 * makes sense only when shown after it. `102289` and `kingdom_010` have the same words under
 * separate ids, so rewording one leaves the other as it was.
 */
export default texts({
  // The war
  kingdom_001: ['王座之战', '王座之戰', 'Throne war', '王座戦', 'Война за трон'],
  kingdom_002: ['王座守军', '王座守軍', 'Throne guard', '王座の守備隊', 'Стража трона'],
  kingdom_007: ['距离开战', '距離開戰', 'War begins in', '開戦まで', 'До войны'],
  kingdom_008: ['距离停战', '距離停戰', 'War ends in', '終戦まで', 'До конца войны'],
  kingdom_012: ['规则', '規則', 'Rules', 'ルール', 'Правила'],
  kingdom_013: ['前往王座', '前往王座', 'To the throne', '王座へ', 'К трону'],
  kingdom_083: ['炮击王座里的敌军', '砲擊王座裡的敵軍', 'Fires at enemies in the throne', '王座の敵を砲撃します', 'Бьёт по врагам на троне'],
  kingdom_084: ['开火！', '開火！', 'Firing!', '発射！', 'Огонь!'],
  kingdom_at_peace: ['和平时期，开战后才能攻击', '和平時期，開戰後才能攻擊', 'There is peace. Attacks must wait for the war.', '今は平和です。開戦までお待ちください。', 'Сейчас мир. Дождитесь войны.'],
  kingdom_at_war: ['请等战争结束', '請等戰爭結束', 'That must wait until the war is over', '終戦までお待ちください', 'Дождитесь конца войны'],

  // The ranking
  '102289': ['排行', '排行', 'Ranking', 'ランキング', 'Рейтинг'],
  kingdom_010: ['排行', '排行', 'Ranking', 'ランキング', 'Рейтинг'],
  kingdom_044: ['战功', '戰功', 'War points', '戦功', 'Очки войны'],
  kingdom_045: ['奖励', '獎勵', 'Prizes', '報酬', 'Награды'],
  kingdom_046: ['在王座和炮塔的每场战斗都有战功。', '在王座和砲塔的每場戰鬥都有戰功。', 'Every battle for the throne or a tower brings points.', '王座や塔での戦闘ごとに戦功が入ります。', 'Каждый бой за трон или башню приносит очки.'],
  kingdom_075: ['驻守也有战功，离开时结算。', '駐守也有戰功，離開時結算。', 'So does time in a garrison, counted when you leave.', '駐留時間も、離れるときに加算されます。', 'Время в гарнизоне засчитывается при уходе.'],
  kingdom_076: ['奖励在战后通过邮件发放。', '獎勵在戰後透過郵件發放。', 'Prizes come by mail after the war.', '報酬は終戦後にメールで届きます。', 'Награды придут почтой после войны.'],
  kingdom_mail_prize: ['你在王座之战中获得第 {0} 名。这是你的奖励！', '你在王座之戰中獲得第 {0} 名。這是你的獎勵！', 'You took place {0} in the throne war. Here is your prize!', '王座戦で {0} 位になりました。報酬をどうぞ！', 'Ваше место в войне за трон: {0}. Вот ваша награда!'],

  // The kings
  kingdom_011: ['历代国王', '歷代國王', 'Past kings', '歴代の王', 'Короли'],
  kingdom_048: ['{0} 加冕', '{0} 加冕', 'Crowned {0}', '{0} 戴冠', 'Коронован {0}'],
  kingdom_078: ['现任国王', '現任國王', 'Reigning king', '現在の王', 'Нынешний король'],
  kingdom_title_001: ['国王', '國王', 'King', '王', 'Король'],
  kingdom_no_kings: ['此前还没有过国王', '此前還沒有過國王', 'Nobody has reigned before', '以前の王はいません', 'Прежде никто не правил'],

  // The kingdom
  '100317': ['只能使用汉字、字母和数字', '只能使用漢字、字母和數字', 'Use only Latin letters, digits or Chinese characters', '漢字と英数字だけが使えます', 'Только латинские буквы, цифры или иероглифы'],
  wonder_046: ['和现在的名字一样', '和現在的名字一樣', 'That is its name already', '今と同じ名前です', 'Это и есть нынешнее название'],
  kingdom_016: ['王国', '王國', 'Kingdom', '王国', 'Держава'],
  kingdom_028: ['国王公告', '國王公告', 'The king’s notice', '王のお触れ', 'Слово короля'],
  kingdom_029: ['全王国增益', '全王國增益', 'Boons for everybody', '王国全体の強化', 'Бонусы для всех'],
  kingdom_031: ['额外增益', '額外增益', 'Extra boons', '追加の強化', 'Особые бонусы'],
  kingdom_032: ['抽取', '抽取', 'Draw', '引く', 'Жребий'],
  kingdom_033: ['今日次数：{0}', '今日次數：{0}', 'Draws today: {0}', '本日の回数：{0}', 'Попыток сегодня: {0}'],
  kingdom_057: ['增益已对所有人生效', '增益已對所有人生效', 'The boon now counts for everybody', '強化が全員にかかりました', 'Бонус действует для всех'],
  kingdom_065: ['请输入名字', '請輸入名字', 'Enter a name', '名前を入力してください', 'Введите название'],
  kingdom_066: ['公告不能为空', '公告不能為空', 'The notice is empty', 'お触れが空です', 'Напишите хоть слово'],
  kingdom_067: ['王国有了新名字', '王國有了新名字', 'The kingdom has a new name', '王国の名前を変えました', 'У державы новое название'],
  kingdom_068: ['公告已发布', '公告已發布', 'Your notice is proclaimed', 'お触れを出しました', 'Ваше слово объявлено'],
  kingdom_072: ['增益一览', '增益一覽', 'All boons', '強化一覧', 'Все бонусы'],
  kingdom_073: ['今天没有抽取次数', '今天沒有抽取次數', 'There are no draws today', '本日は引けません', 'Сегодня попыток нет'],
  kingdom_074: ['开启', '開啟', 'Start', '発動', 'Включить'],
  kingdom_buff_runs: ['这个增益已经在生效', '這個增益已經在生效', 'That boon is running already', 'その強化は発動中です', 'Этот бонус уже действует'],
  kingdom_unnamed: ['无名王国', '無名王國', 'The kingdom', '名もなき王国', 'Держава'],
  kingdom_no_notice: ['国王还没有发布公告。', '國王還沒有發布公告。', 'The king has said nothing yet.', 'お触れはまだありません。', 'Король пока молчит.'],
  kingdom_write: ['编辑', '編輯', 'Write', '書く', 'Написать'],
  kingdom_discard: ['取消', '取消', 'Cancel', 'やめる', 'Отмена'],
  kingdom_proclaim: ['发布', '發布', 'Proclaim', '公布', 'Объявить'],

  // Officials
  '102413': ['玩家信息', '玩家資訊', 'Profile', 'プロフィール', 'Профиль'],
  kingdom_017: ['官员', '官員', 'Officials', '役職', 'Двор'],
  kingdom_020: ['头衔', '頭銜', 'Title', '称号', 'Титул'],
  kingdom_022: ['罢免', '罷免', 'Dismiss', '解任', 'Снять'],
  kingdom_023: ['任命 {0} 为{1}吗？', '任命 {0} 為{1}嗎？', 'Give {0} the title “{1}”?', '{0} を{1}に任命しますか？', 'Дать игроку {0} титул «{1}»?'],
  kingdom_027: ['罢免 {0} 的{1}头衔吗？', '罷免 {0} 的{1}頭銜嗎？', 'Take the title “{1}” from {0}?', '{0} を{1}から解任しますか？', 'Лишить игрока {0} титула «{1}»?'],
  kingdom_082: ['可以授予其他头衔、赠送礼物和开启增益。', '可以授予其他頭銜、贈送禮物和開啟增益。', 'May give the other titles, hand out gifts and start boons.', 'ほかの称号の任命、贈り物、強化の発動ができます。', 'Может давать другие титулы, дарить подарки и включать бонусы.'],
  kingdom_title_016: ['关于头衔', '關於頭銜', 'About titles', '称号について', 'О титулах'],
  kingdom_title_017: ['国王和首相在和平时期点击玩家的城市即可授予头衔。每人只能有一个头衔，换了国王即失效。', '國王和首相在和平時期點擊玩家的城市即可授予頭銜。每人只能有一個頭銜，換了國王即失效。', 'In peace, the king and the chancellor give a title by tapping a player’s city. A player has one title at most, and loses it under a new king.', '平和の間、王と宰相はプレイヤーの都市をタップして称号を与えられます。称号は一人ひとつで、王が替わると失われます。', 'В мирное время король и канцлер дают титул, нажав на город игрока. Титул может быть только один, и при новом короле он пропадает.'],
  kingdom_honours: ['荣誉', '榮譽', 'Honours', '名誉', 'Почёт'],
  kingdom_burdens: ['惩罚', '懲罰', 'Burdens', '不名誉', 'Опала'],
  kingdom_vacant: ['空缺', '空缺', 'Vacant', '空席', 'Свободно'],

  // Gifts
  kingdom_034: ['国王的礼物', '國王的禮物', 'Royal gifts', '王の贈り物', 'Дары короля'],
  kingdom_041: ['赠送', '贈送', 'Give', '贈る', 'Подарить'],
  kingdom_042: ['礼物已送出', '禮物已送出', 'The gift is on its way', '贈り物を送りました', 'Подарок отправлен'],
  kingdom_043: ['获赠者', '獲贈者', 'Receivers', '受取人', 'Получатели'],
  kingdom_gift_gone: ['这份礼物已经没有了', '這份禮物已經沒有了', 'No such gift is left', 'この贈り物はもうありません', 'Таких подарков не осталось'],
  kingdom_gift_given: ['这位玩家已经收到过这份礼物', '這位玩家已經收到過這份禮物', 'This player has had that gift already', 'このプレイヤーは受け取り済みです', 'Этот игрок уже получил такой подарок'],
  kingdom_no_receivers: ['还没有人收到这份礼物', '還沒有人收到這份禮物', 'Nobody has received this gift yet', 'まだ誰も受け取っていません', 'Этот подарок ещё никто не получил'],
})
