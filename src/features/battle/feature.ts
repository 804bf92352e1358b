import { FWSEnv } from '@/framework/errors'
import { provide, provideLazily } from '@/framework/service'
import { type Described, describePanels, OpenAnime, UIDataFrameType } from '@/ui/panels'
import { marchSetup } from './marchSetup'

provide('marchSetup', () => marchSetup)
provideLazily(
  'battle',
  () => import('./start/setUp'),
  code => code.battle,
)

const panels = describePanels({
  MailBattleBuffsPanel: 'battle/BattleBuffsPanel',
  _BattleMainPanel: 'battle/BattleMain',
  _NBattleMainPanel: 'battle/NBattleMain',
  BattleWinPanel: 'battle/BattleWinPanel',
  BattleLosePanel: 'battle/BattleLosePanel',
  ChapterNode: { prefab: 'battle/ChapterNode', openAnime: OpenAnime.None },
  ProtectCastleAssitantPanel: {
    prefab: '__subpack/ProtectCastleAssitantPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '107421', width: 590, height: 950 },
  },
  BattleMainPanel: () => (FWSEnv.USE_NEW_BATTLE_SYSTEM ? '_NBattleMainPanel' : '_BattleMainPanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
