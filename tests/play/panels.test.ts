import { beforeAll, expect, test } from 'vitest'
import { builtPanels } from '#/tests/builtPanels'
import { PANEL_ARGUMENTS } from '#/tests/panelArguments'
import { type Game, play } from '#/tests/play'
import type { PanelName } from '@/ui/panels'

/** These close themselves at once anywhere but over the login. */
const LOGIN_ONLY: PanelName[] = ['RestartGame']
/** These close themselves at once when they have nothing to show. */
const EMPTY: PanelName[] = [
  'AllianceInvitePanel',
  'ArmyBoxPanel',
  'ArmySpeedPopup',
  'AllianceAssemlbyDetailPanel',
]
/** These close themselves at once without a tile of the world map. */
const TILE_POPUPS: PanelName[] = [
  'WorldFunctionTile',
  'WorldUICity',
  'WorldAssemblyEnemy',
  'WorldUIEnemy',
  'WorldResourcePopup',
  'WorldBossDetailPanel',
  'WorldUIRefugeeCamp',
  'AirDropPanel',
]
/** The back key turns their pages, asks first, must not end them, or means nothing to them. */
const IGNORES_BACK: PanelName[] = [
  'ActivityValentineGivePanel',
  'AllianceSciencePopup',
  'CastleFacePopup',
  'CoinTreePanel',
  'GoToAppPanel',
  '_NBattleMainPanel',
  'NewGuideBlockPanel',
  'NpcNoticePanel',
  'NpcPlayerGuidePanel',
  'QuestComponent',
  'NewGuideEffectBoomPanel',
  'NewguideCity',
  'WorldBossAddAtkNumPop',
  'WorldBossAppearTipPanel',
  'WorldBossComeTipPanel',
]

let game: Game
beforeAll(async () => {
  game = (await play({ player: 'rich' })).withBackKey()
})

test.each(builtPanels)('%s opens and closes in a running game', async name => {
  const ui = game.client.service('ui')
  ui.OpenUI(name, ...(PANEL_ARGUMENTS[name] ?? []))
  await game.wait(0.3)
  const opened = ui.getUIByUIData(name) !== null
  game.client.engine.keys.press(game.client.engine.BACK_KEY)
  await game.wait(0.3)
  const ignoresBack = ui.getUIByUIData(name) !== null
  ui.CloseAllUI()
  ui.CloseUI(name)
  await game.wait(0.3)
  expect({ opened, ignoresBack, closed: !ui.getUIByUIData(name) }).toEqual({
    opened: ![...LOGIN_ONLY, ...EMPTY, ...TILE_POPUPS].includes(name),
    ignoresBack: IGNORES_BACK.includes(name),
    closed: true,
  })
})
