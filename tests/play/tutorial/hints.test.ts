/*
 * Checks when the pointing hands and the adviser show up, whom they point at and when they leave.
 * The first test feeds the map's hand with nodes of its own through events; the others bring a new
 * player's game to the right moment, several of them with a Pupil who plays until a condition
 * holds. Hands appear and hide by game time, so the waits within a test build on each other, and
 * each check depends on the ones before it.
 */
import { expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import { play } from '#/tests/play'
import { GuideState } from '@/core/const/tutorial'
import { Pupil } from './Pupil'

test('the map’s hand holds its target, except a ruin, and hides by itself', async () => {
  const game = await play()
  const { EVENT, engine, screen } = game.client
  const hands = screen.find('world/TipsGuide')!
  // The hand takes over the x of its target, so a different x for each node tells later which one
  // it points at. The nodes hang in TipsGuide beside the hand to share its coordinates.
  const pointAt = (name: string, x: number) => {
    const node = new engine.Node(name)
    node.x = x
    hands.addChild(node)
    EVENT.emit('ShowGuideTips', node)
    return node
  }
  const handAfter = async (seconds: number) => {
    await game.wait(seconds)
    return screen.find('world/TipsGuide/Hand')?.x
  }
  pointAt('BrokenNode', 10)
  pointAt('first', 20)
  pointAt('second', 30)
  // The calls run one after the other, so the looks are at 0.2, 0.6 and 5.6 seconds. The hand is
  // first absent, then at 20, not at the ruin's 10 or the later 30, and finally gone by itself.
  expect([await handAfter(0.2), await handAfter(0.4), await handAfter(5)]).toEqual([undefined, 20, undefined])
  // The target is destroyed before the hand has come, which must then stay away.
  pointAt('gone', 40).destroy()
  expect(await handAfter(1)).toBeUndefined()
  const ui = game.client.service('ui')
  ui.OpenUI('BagPanel')
  await game.wait(1)
  // A hint given under an open panel is kept, not dropped: the hand appears only after the panel
  // is closed.
  pointAt('beneath', 50)
  expect(await handAfter(2)).toBeUndefined()
  ui.CloseAllUI()
  expect(await handAfter(1)).toBe(50)

  // The hand at 50 has to leave first, or the check of the drag below would find it instead.
  expect(await handAfter(5)).toBeUndefined()
  const ends = [60, 70].map(x => {
    const node = new engine.Node('end')
    node.x = x
    hands.addChild(node)
    return node
  })
  ui.OpenUI('BagPanel')
  await game.wait(1)
  EVENT.emit('ShowGuideMoveTips', { sNode: ends[0]!, eNode: ends[1]! })
  await game.wait(0.15)
  // The ruin's hint arrives while the drag is still waiting for the panel to close, and must not
  // take its place.
  pointAt('BrokenNode', 80)
  expect(await handAfter(1)).toBeUndefined()
  ui.CloseAllUI()
  expect(await handAfter(2), 'a ruin that has waited, too, ends no drag').toBeDefined()
})

test('the adviser peeks in on an idle beginner, once no step is forced, and goes when her advice is read', async () => {
  const game = await play({ player: 'new' })
  const finger = game.client.service('taskGuide')
  // Starts a forced step by hand. Even 15 idle seconds must not bring the adviser until ResetGuide
  // has ended it.
  finger.StartSpecialGuide(3801, 1700)
  await game.wait(15)
  expect([finger.isForceGuide(), game.client.screen.find('npcTipNode/advice')]).toEqual([true, undefined])
  finger.ResetGuide()
  await game.wait(2)
  game.tap('npcTipNode/advice')
  await game.wait(1)
  game.tap('NpcNoticeTalkPanel/back')
  await game.wait(1)
  expect(game.client.screen.find('npcTipNode/advice')).toBeUndefined()
})

test('the adviser’s hand stays until the first tap, beside the one at the quest; none points beneath a speaker', async () => {
  const game = await play({ player: 'new', tutorial: 'story' })
  const pupil = new Pupil(game)
  // Names the hands in a fixed order, so that joining them gives one comparable text for each
  // combination.
  const hands = () =>
    ['world/TipsGuide/Hand', 'GuideHandNode', 'npcTipNode/advice/Hand'].filter(hand =>
      game.client.screen.find(hand),
    )
  await pupil.followUntil(() => game.sees('NpcNoticePanel'))
  await game.wait(15)
  expect(hands()).toEqual([])
  await pupil.followUntil()
  game.client.service('taskGuide').ResetGuide()
  // Hands come and go, so the screen is sampled once a second for half a minute. A single second
  // with both hands is enough.
  const seen = new Set<string>()
  for (let second = 0; second < 30; second++) {
    await game.wait(1)
    seen.add(hands().join())
  }
  expect([...seen]).toContain('GuideHandNode,npcTipNode/advice/Hand')
  await game.press('npcTipNode/advice')
  expect(hands()).toEqual([])
})

test('the hand stays at the first fight when the phone is turned, and is there again after a night', async () => {
  const game = await play({ player: 'new', tutorial: 'story' })
  const { reach, screen, engine } = game.client
  const HAND = 'UICanvas/TipsGuide/Hand'
  await new Pupil(game).followUntil(() => game.sees('BattlePanel/fight') && game.sees(HAND))
  // The hand's distance from the button, rounded. Their places on the screen change with its size,
  // but this must not.
  const offset = () => {
    const [hand, button] = [HAND, 'BattlePanel/fight'].map(name => reach.spotOf(screen.find(name)!).point)
    return [hand!.x - button!.x, hand!.y - button!.y].map(Math.round)
  }
  const before = offset()
  engine.screen.resize({ width: 768, height: 1024 })
  await game.wait(0.1)
  expect(offset()).toEqual(before)
  await game.stayInBackground(8)
  await game.wait(12)
  expect(offset()).toEqual(before)
})

test('who comes back to his repairs sees the hand again', async () => {
  const game = await play({ player: 'new', tutorial: 'classic' })
  const pupil = new Pupil(game)
  const isPointing = () => game.sees('world/TipsGuide/Hand')
  await pupil.followUntil(() => pupil.tutorial.GuideStep === GuideState.Repair && isPointing())
  // The unit is hours, so this is an absence of six minutes.
  await game.stayInBackground(0.1)
  await game.wait(0.2)
  expect(isPointing()).toBe(false)
  await game.wait(3)
  expect(isPointing()).toBe(true)
})

test('the first hero lands once the level’s popups are closed, and input is free afterwards', async () => {
  const game = await play({ player: 'new' })
  const ui = game.client.service('ui')
  for (const level of [1, 2, 3]) {
    ui.CloseAllUI()
    // experienceAt gives the total up to a level, so each round grants only the difference to the
    // one before. Three rounds lift the player from level 1 to 4.
    game.onServer.gainExperience(game.player, experienceAt(level) - (level > 1 ? experienceAt(level - 1) : 0))
    await game.wait(2)
  }
  game.tap('levelUpPopup/close')
  await game.wait(1.5)
  // The mask is still up after the popup is closed and keeps input away until the hero has landed.
  expect([game.client.DATA.UserData.Level, ui.maskNode.active]).toEqual([4, true])
  await game.wait(5)
  expect(game.text('HeroGetNewPopup')).toContain('Dottie')
  game.tap('HeroGetNewPopup/button')
  await game.wait(1)
  expect([ui.maskNode.active, game.client.service('tutorial').isInGuide]).toEqual([false, false])
  expect(game.screenTexts().join()).toContain('hammer')
  expect(game.errors).toEqual([])
})
