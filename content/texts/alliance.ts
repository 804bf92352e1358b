/*
 * Names the fortresses, shared goals and member rights of an alliance in five languages, and
 * announces a rally. The record passes through `texts` unchanged, so the compiler checks that each
 * entry has five strings and the tests check the wording.
 */
import { texts } from './texts'

/**
 * The counts in `alliance_task1` to `alliance_task3` (3, 20 and 5) are part of the words and not
 * placeholders, so a changed goal needs new wording in all five languages. The numbers in the
 * `alliance_right` ids have gaps; they identify a right and must not be closed up. In
 * `assembly_createinfo`, the Russian quotation marks let the target's name stand in its basic
 * form.
 */
export default texts({
  alliance_building_name1: ['小堡垒', '小堡壘', 'Small fortress', '小さな砦', 'Малая крепость'],
  alliance_building_name2: ['堡垒', '堡壘', 'Fortress', '砦', 'Крепость'],
  alliance_building_name3: ['大堡垒', '大堡壘', 'Great fortress', '大きな砦', 'Большая крепость'],

  alliance_task1: [
    '集齐 3 名成员',
    '集齊 3 名成員',
    'Gather 3 members',
    'メンバーを3人集める',
    'Собрать 3 участников',
  ],
  alliance_task2: ['捐献 20 次', '捐獻 20 次', 'Donate 20 times', '20回寄付する', 'Сделать 20 взносов'],
  alliance_task3: [
    '互相帮助 5 次',
    '互相幫助 5 次',
    'Help each other 5 times',
    '5回助け合う',
    'Помочь друг другу 5 раз',
  ],
  alliance_task4: [
    '赢得一场集结战',
    '贏得一場集結戰',
    'Win a rally',
    '集結戦で勝つ',
    'Победить в общем сборе',
  ],
  alliance_task5: [
    '建成一座堡垒',
    '建成一座堡壘',
    'Finish a fortress',
    '砦を完成させる',
    'Достроить крепость',
  ],

  alliance_right1: ['调整阶级', '調整階級', 'Change ranks', 'ランクの変更', 'Менять ранги'],
  alliance_right3: ['移除成员', '移除成員', 'Remove members', 'メンバーの除名', 'Исключать участников'],
  alliance_right5: ['处理申请', '處理申請', 'Answer applications', '申請への返事', 'Отвечать на заявки'],
  alliance_right6: ['编辑简介', '編輯簡介', 'Edit the introduction', '紹介文の編集', 'Править описание'],
  alliance_right16: ['启动科技升级', '啟動科技升級', 'Start a science', '研究の開始', 'Запускать науку'],
  alliance_right17: ['推荐科技', '推薦科技', 'Recommend a science', '研究のおすすめ', 'Советовать науку'],
  alliance_right18: ['发送全员邮件', '發送全員郵件', 'Mail everyone', '全員へのメール', 'Писать всем'],
  alliance_right22: [
    '召唤联盟首领',
    '召喚聯盟首領',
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
