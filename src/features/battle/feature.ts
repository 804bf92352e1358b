/*
 * Registers the battle feature's services and panels under the names by which other code asks for
 * them. The battle and its replay sit behind dynamic imports, while `marchSetup` is imported
 * directly and so loads along with this module. Panel classes are imported as types only, which
 * leaves nothing of them at run time.
 */
import { FWSEnv } from '@/framework/errors'
import { provide, provideLazily } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import type { ProtectCastleAssitantPanel } from './defence/ProtectCastleAssitantPanel'
import type { NBattleBuffsPanel } from './hud/NBattleBuffsPanel'
import { marchSetup } from './marchSetup'
import type { BattleMain } from './panel/BattleMain'
import type { HeroSelectMarchPopup } from './panel/HeroSelectMarchPopup'
import type { BattleLosePanel } from './result/BattleLosePanel'
import type { BattleNewWinPanel } from './result/BattleNewWinPanel'

provide('marchSetup', () => marchSetup)
provideLazily(
  'battle',
  () => import('./start/setUp'),
  code => code.battle,
)
provideLazily(
  'battleReplay',
  () => import('./replay/PvPBattleController'),
  code => code.replay,
)

const panels = describePanels({
  MailBattleBuffsPanel: panel<NBattleBuffsPanel>('battle/BattleBuffsPanel'),
  _BattleMainPanel: panel<BattleMain>('battle/BattleMain'),
  _NBattleMainPanel: 'battle/NBattleMain',
  BattleWinPanel: panel<BattleNewWinPanel>('battle/BattleWinPanel'),
  BattleLosePanel: panel<BattleLosePanel>('battle/BattleLosePanel'),
  HeroSelectMarchPopup: panel<HeroSelectMarchPopup>('hero/HeroSelectMarchPopup'),
  ProtectCastleAssitantPanel: panel<ProtectCastleAssitantPanel>({
    prefab: '__subpack/ProtectCastleAssitantPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '107421', width: 590, height: 950 },
  }),
  // An alias for one of the two entries above, so the names it returns must stay keys of this
  // object. Being a function, it reads the flag when called, not when the module loads.
  BattleMainPanel: () => (FWSEnv.USE_NEW_BATTLE_SYSTEM ? '_NBattleMainPanel' : '_BattleMainPanel'),
})

/**
 * Merges the names described above into the shared `Panels` interface, for the type checker alone.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
