import { expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import task from '#/content/tables/quests/task'
import { play } from '#/tests/play'
import { GuideState } from '@/core/const/tutorial'
import { Pupil } from './Pupil'

const MERGE_UNITS = 18

test('the map’s hand holds its target, except a ruin, and hides by itself', async () => {
  const game = await play()
  const { EVENT, engine, screen } = game.client
  const hands = screen.find('world/TipsGuide')!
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
  expect([await handAfter(0.2), await handAfter(0.4), await handAfter(5)]).toEqual([undefined, 20, undefined])
  pointAt('gone', 40).destroy()
  expect(await handAfter(1)).toBeUndefined()
})

test('the adviser peeks in on an idle beginner, and goes when her advice is read', async () => {
  const game = await play({ player: 'new' })
  await game.wait(15)
  game.tap('npcTipNode/advice')
  await game.wait(1)
  game.tap('NpcNoticeTalkPanel/back')
  await game.wait(1)
  expect(game.client.screen.find('npcTipNode/advice')).toBeUndefined()
})

test('one hand at a time: the adviser’s gives way to a task’s, which stays until the task is done', async () => {
  const game = await play({ player: 'new' })
  const { EVENT, screen, service } = game.client
  const hands = () =>
    ['TipsGuide/Hand', 'GuideHandNode', 'npcTipNode/Hand'].filter(hand => screen.find(hand) !== undefined)
  await game.wait(2)
  EVENT.emit('ShowNpcTipNode')
  await game.wait(1)
  expect(hands()).toEqual(['npcTipNode/Hand'])
  const quest = task.rows.find(row => row.guide_group === MERGE_UNITS)!.id
  service('taskGuide').StartTaskGuide(quest)
  for (let turn = 0; turn < 4; turn++) {
    await game.wait(4)
    expect(hands()).toEqual(['TipsGuide/Hand'])
  }
  // The quest asks for more than one merge.
  const pupil = new Pupil(game)
  await pupil.followUntil(() => game.client.DATA.UserData.Armys.some(({ Level }) => Level === 3))
  expect(pupil.moves).toEqual(['drag', 'drag', 'drag'])
})

test('a tap beside the adviser’s words ends them and does what it was meant for', async () => {
  const game = await play({ player: 'new' })
  const { EVENT, screen } = game.client
  const advise = async () => {
    EVENT.emit('ShowNpcTipNode')
    await game.wait(1)
    game.tap('npcTipNode/advice')
    await game.wait(1)
    expect(screen.find('NpcNoticeTalkPanel')).toBeDefined()
  }
  await game.wait(2)
  await advise()
  game.tap('BtnBuild')
  await game.wait(1)
  expect([screen.find('NpcNoticeTalkPanel'), screen.find('BuildingListPanel') !== undefined]).toEqual([
    undefined,
    true,
  ])
  await advise()
  game.tap('npcTipNode/advice')
  await game.wait(1)
  expect([screen.find('NpcNoticeTalkPanel'), screen.find('npcTipNode/advice')]).toEqual([
    undefined,
    undefined,
  ])
})

test('no hint comes while a line waits for a tap', async () => {
  const game = await play({ player: 'new', tutorial: 'story' })
  const pupil = new Pupil(game)
  const isPraised = () =>
    pupil.tutorial.GuideStep === GuideState.ProductArmy &&
    game.client.screen.find('GuideNpcNode/tapMark') !== undefined
  await pupil.followUntil(isPraised)
  await game.wait(12)
  expect(game.client.screen.find('TipsGuide/Hand')).toBeUndefined()
  await pupil.followUntil(() => pupil.tutorial.GuideStep > GuideState.ProductArmy)
})

test('the first hero lands once the level’s popups are closed, and input is free afterwards', async () => {
  const game = await play({ player: 'new' })
  const ui = game.client.service('ui')
  for (const level of [1, 2, 3]) {
    ui.CloseAllUI()
    game.onServer.gainExperience(game.player, experienceAt(level) - (level > 1 ? experienceAt(level - 1) : 0))
    await game.wait(2)
  }
  ui.CloseAllUI()
  await game.wait(1.5)
  expect([game.client.DATA.UserData.Level, ui.maskNode.active]).toEqual([4, true])
  await game.wait(5)
  expect(game.text('HeroGetNewPopup')).toContain('Dottie')
  game.tap('HeroGetNewPopup/button')
  await game.wait(1)
  expect([ui.maskNode.active, game.client.service('tutorial').isInGuide]).toEqual([false, false])
  expect(game.screenTexts().join()).toContain('hammer')
  expect(game.errors).toEqual([])
})
