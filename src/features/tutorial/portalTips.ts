/** The page that holds the game may name itself. */
declare global {
  var channel: string | undefined
}

/** What can be ready in the town of a player on the portal edition. */
export enum PeltoEventType {
  e_PeltoEventType_TreasureBox,
  e_PeltoEventType_GoldMachine,
  e_PeltoEventType_GoldTree,
  e_PeltoEventType_ScienceCan,
  e_PeltoEventType_ScienceEquipEnhence,
  e_PeltoEventType_ScienceDone,
  e_PeltoEventType_ScienceEquip,
  e_PeltoEventType_ResGet,
  e_PeltoEventType_PowerUp,
  e_PeltoEventType_FallBox,
  e_PeltoEventType_AlaScience,
  e_PeltoEventType_BossTime,
  e_PeltoEventType_ProtectionEnd,
  e_PeltoEventType_Army1,
  e_PeltoEventType_Army2,
  e_PeltoEventType_Army3,
}

/** By `PeltoEventType`. Each is also the name of the clip that speaks it, so they stay in the portal's language. */
export const EVENT_TIPS: readonly string[] = [
  '飾りの箱が開けられますよ！',
  'パワーが切れました。補充しましょう！',
  '今日はまだコインの木をゆらせますよ！',
  '新しい研究ができますよ！',
  '部品を強化できますよ！',
  '研究が終わりました。次を始めましょう！',
  '新しい部品を取りつけられますよ！',
  '補給品が届いています。受けとりましょう！',
  '行動力が満タンです。出かけましょう！',
  '宝箱が開けられますよ！',
  '同盟の研究に寄付できますよ！',
  'ボスが攻めてきました。戦いましょう！',
  'あと10分でシールドが切れます。気をつけて！',
  '兵舎が空いています。兵を訓練しましょう！',
  '軍港が空いています。船を造りましょう！',
  '飛行場が空いています。飛行機を造りましょう！',
]
