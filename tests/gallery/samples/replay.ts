/*
 * Shows a seeded battle as a replay, and the panels of a won battle, a lost one and its buffs.
 * Each entry is a function, so nothing opens until the entry is called.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { seededBattle } from '#/tests/play/battle/reports'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { replay } from '@/features/battle/replay/PvPBattleController'
import { UI } from '@/ui'

const items = [
  { itemId: ITEM.treasureBox, itemCount: 1 },
  { itemId: 710101, itemCount: 5 },
]

/**
 * The battle is built inside the inner function, so the UID is read when the sample runs and not
 * when the module loads.
 */
const watch = (seed: number, stacks: number) => () =>
  replay({ reportContent: { battle: seededBattle(seed, { uid: DATA.UserData.UID, stacks }) } })

export default {
  Replay: watch(2, 5),
  'Replay of a rally': watch(1, 14),
  Victory: () => UI.OpenUI('BattleWinPanel', { items, resource: { coin: 12_500 }, exp: 120 }),
  Defeat: () => UI.OpenUI('BattleLosePanel'),
  'Battle buffs': () =>
    UI.OpenUI('MailBattleBuffsPanel', LOCAL.getText('112002'), [
      { id: 111101, val: 1500 },
      { id: 111201, val: 825 },
      { id: 153001, val: 2 },
      { specialType: 1, bufid: 921006, value: 1550 },
    ]),
}
