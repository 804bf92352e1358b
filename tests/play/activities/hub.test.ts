/*
 * Checks the activity hub around its views: the order of the tabs, the selection, the loading of
 * views and the ways out to the map. A test shapes the situation through user data or the server's
 * answers, lets the client ask for the list again, and reads the tabs and shown views after a
 * short wait. The wait matters, because the new list and the views arrive later than the call. The
 * last test goes through the tabs of both hubs in each language.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { LANGUAGES } from '@/core/local/languages'
import { hubOf, isHubOpen, openActivity, shownViews, tabIds, tapTab } from './hub'

const [SIGN_IN, THRONE] = [2019041917, 2019042818]

test('the hub orders its tabs, keeps the selection over a new list, and loads each view for its own tab', async () => {
  const game = await play({ player: 'rich' })
  const { service, DATA } = game.client
  await openActivity(game, 21)
  expect([tabIds(game).slice(0, 2), tabIds(game).at(-1)]).toEqual([[SIGN_IN, 32], THRONE])
  expect(tabIds(game)).not.toContain(67)

  // Two posters share a prefab, which is still loading at the second tap.
  tapTab(game, 17)
  // The view of 17 is still on its way when 33 is selected, so its arrival must not bring it up:
  // 33 alone may show.
  tapTab(game, 33)
  expect(game.sees('paper/waiting')).toBe(true)
  await game.wait(0.5)
  expect([shownViews(game), game.text('bannerTitle')]).toEqual([[33], 'Builders’ week'])
  expect(game.sees('paper/waiting')).toBe(false)
  await openActivity(game, 17)
  expect(game.text('period')).toBe('Runs 2026-01-05-2026-01-12')

  // With a fight on, the throne's tab moves from the last place to the first. The selection goes
  // by activity and not by position, so 17 keeps showing.
  DATA.UserData.ThroneData.IsFight = 1
  service('activity').requestActivityData()
  await game.wait(0.5)
  expect([tabIds(game)[0], shownViews(game)]).toEqual([THRONE, [17]])

  // These two tabs stay although the server lists nothing. The selected 17 is gone, so the
  // selection falls to the first tab that is left.
  game.server.answers.set('GET_ACTIVITY_DATA', () => ({ alist: [] }))
  service('activity').requestActivityData()
  await game.wait(0.5)
  expect([tabIds(game), shownViews(game)]).toEqual([[THRONE, SIGN_IN], [THRONE]])

  game.client.service('ui').CloseAllUI()
  await game.wait(1)
  // A refusal differs from an empty list: here not even the throne and the sign-in get a tab.
  game.server.faults.refuse('GET_ACTIVITY_DATA', 'activity_over')
  await game.press('activityBtnNode')
  await game.wait(0.5)
  expect([tabIds(game), shownViews(game)]).toEqual([[], []])
})

test('views that arrive under another tab are filled, and wait for their own', async () => {
  const game = await play({ player: 'rich' })
  await openActivity(game, 21)
  // Taps every tab but the first without a pause and ends on SIGN_IN, so the views load while
  // other tabs are selected. One view may show in the end.
  for (const id of [...tabIds(game).slice(1), SIGN_IN]) tapTab(game, id)
  await game.wait(1)
  expect([shownViews(game), game.errors]).toEqual([[SIGN_IN], []])
  // The view of 32 is looked up while it is hidden, so its title must have been filled in without
  // its tab being selected again.
  const title = game.client.screen.find('paper/views')!.find('32/32/banner/bannerTitle')!
  expect(title.getComponent(game.client.engine.Label)!.text).toBe('King’s tasks')
})

test('the button shows while something runs', async () => {
  const game = await play()
  const { service, DATA } = game.client
  const run = async (...alist: object[]) => {
    game.server.answers.set('GET_ACTIVITY_DATA', () => ({ alist }))
    service('activity').requestActivityData()
    await game.wait(0.5)
    return service('mainUI').findEntry('activityBtnNode')!.active
  }
  // With these fields set, an empty list leaves the button hidden, so the second run shows that
  // the poster alone brings it out.
  Object.assign(DATA.UserData, { UnionId: 1, SubWxPubAcctReward: 1, FavWxReward: 1 })
  const poster = { id: 76, showUiType: 'ActivityShow', name: 'activity_name_14' }
  // The elements are evaluated in order, so the run with the empty list is over before the
  // poster's begins.
  expect([await run(), await run(poster)]).toEqual([false, true])
})

test('the boss’s poster opens its ranking, and leads to the boss while there is one', async () => {
  const game = await play({ player: 'rich' })
  await openActivity(game, 14)
  await game.press('foot/rank')
  await game.wait(0.5)
  expect(game.isOpen('WorldBossRankPanel')).toBe(true)
  game.client.service('ui').CloseUI('WorldBossRankPanel')
  await game.wait(0.5)

  // The usual answer is kept and put back later. An answer without a boss must give the message
  // and leave the player where he is.
  const answer = game.server.answers.get('getBossInfo')!
  game.server.answers.set('getBossInfo', () => ({}))
  await game.press('foot/go')
  expect(game.screenTexts()).toContain(game.client.service('local').getText('112193'))
  game.server.answers.set('getBossInfo', answer)
  await game.press('foot/go')
  await game.wait(4)
  expect([isHubOpen(game), game.client.service('scenes').curSceneName]).toEqual([false, 'WorldMap'])
})

test('the throne war’s tab opens its popups and leads to the throne', async () => {
  const game = await play({ player: 'rich' })
  await openActivity(game, THRONE)
  const popups = {
    rank: 'ThroneRankPopup',
    history: 'ThronePastKingsPopup',
    rules: 'ThroneHelpPopup',
  } as const
  for (const [button, popup] of Object.entries(popups)) {
    await game.press(`views/${button}`)
    await game.wait(0.5)
    // The second argument names the popup in the failure message, as the loop shares one check.
    expect(game.isOpen(popup), popup).toBe(true)
    game.client.service('ui').CloseUI(popup)
    await game.wait(0.5)
  }
  await game.press('views/goto')
  await game.wait(4)
  expect([isHubOpen(game), game.client.service('scenes').curSceneName]).toEqual([false, 'WorldMap'])
})

test('without a city the ways to the throne and to the boss begin with the choice of a place', async () => {
  const game = await play()
  for (const [id, button] of [
    [THRONE, 'views/goto'],
    [14, 'foot/go'],
  ] as const) {
    await openActivity(game, id)
    await game.press(button)
    await game.wait(0.5)
    expect([isHubOpen(game), game.isOpen('WorldUIChooseArea')]).toEqual([false, true])
    // The choice of a place is closed again, so that the next round can reach the hub from the
    // main screen.
    game.client.service('ui').CloseAllUI()
    await game.wait(0.5)
  }
})

test.each(LANGUAGES)('no text of a tab or of its view is cut off in %s', async language => {
  const game = await play({ player: 'rich' })
  game.client.service('local').reSetLanguage(language)
  await game.wait(10)
  const { service, engine } = game.client
  expect(service('local').getLanguage()).toBe(language)
  // Collects the texts instead of stopping at the first, so a failure lists all that are cut off,
  // each once.
  const cutOff = new Set<string>()
  for (const button of ['activityBtnNode', 'activity1BtnNode']) {
    await game.press(button)
    await game.wait(0.5)
    for (const id of tabIds(game)) {
      // The hub is already open here, so openActivity just changes the tab and its default button
      // doesn't matter, even in the second hub.
      await openActivity(game, id)
      for (const { runs, node } of hubOf(game)!.getComponentsInChildren(engine.Label)) {
        // A label may consist of several runs, and the sign of a cut can sit in the last: "Top up"
        // and "now…" give "Top up now…".
        const text = runs.map(run => run.text).join(' ')
        if (node.activeInHierarchy && text.endsWith('…')) cutOff.add(text)
      }
    }
    service('ui').CloseAllUI()
    await game.wait(1)
  }
  expect([...cutOff]).toEqual([])
})
