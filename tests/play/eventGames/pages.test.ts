/*
 * Presses buttons on activity pages and checks that the named panel opens, then follows a boss
 * search from its page to the popup in the world. One game runs through the whole test, so what
 * one step changes is still there in the next. The search count shows it: 20 before the first
 * search, 19 after it and 18 after the second.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import type { PanelName } from '@/ui/panels'
import { isHubOpen, openActivity } from '../activities/hub'
import { hold } from '../bag/holding'

const [REFUGEES, RALLY_BOSS] = [59, 77]
const WAYS: [activityId: number, button: string, panel: PanelName][] = [
  [58, 'below/rules', 'IntroductingPanel'],
  [58, 'below/go', 'AirDropExchangePanel'],
  [REFUGEES, 'daily/go', 'QuestComponent'],
  [REFUGEES, 'letters/go', 'BagPanel'],
  [44, 'foot/go', 'HeroRecruitPopup'],
  [51, 'foot/go', 'GiftShopPanel'],
  [RALLY_BOSS, 'banner/info', 'ActivityWarhammerDetail'],
  [RALLY_BOSS, 'below/join', 'AllianceAssemlbyPanel'],
]

test('the pages lead to their features, and a boss search to the boss’s popup', async () => {
  const game = await play({ player: 'rich' })
  await hold(game, ITEM.helpLetter, 1)
  for (const [activityId, button, panel] of WAYS) {
    await openActivity(game, activityId)
    await game.press(button)
    expect(game.isOpen(panel), panel).toBe(true)
    // The rows share one client, so the panel is closed and given half a second before the next
    // row opens its page.
    game.client.service('ui').CloseUI(panel, false)
    await game.wait(0.5)
  }
  await openActivity(game, REFUGEES)
  await game.press('camps/go')
  expect(game.screenTexts()).toContain('You haven’t found a camp yet')

  await openActivity(game, RALLY_BOSS)
  expect(game.screenTexts()).toContain('Searches left today: 20')
  await game.press('below/search')
  await game.wait(6)
  expect(isHubOpen(game)).toBe(false)
  expect(game.isOpen('WorldAssemblyEnemy')).toBe(true)
  // After a reload the 19 comes from what the server has kept, not from a number that the client
  // lowered by itself.
  await game.reload()
  expect(game.client.DATA.UserData.Rally_boss_search).toBe(19)

  // Whoever has left before the answer stays where he is, and reads that the search is spent.
  await openActivity(game, RALLY_BOSS)
  game.server.faults.delay('WORLD_SEARCH_RALLYBOSS', 2)
  await game.press('below/search')
  game.client.service('ui').CloseAllUI()
  await game.wait(2)
  expect([game.sees('Found one! Searches left: 18'), game.isOpen('WorldAssemblyEnemy')]).toEqual([
    true,
    false,
  ])
  expect(game.errors).toEqual([])
})
