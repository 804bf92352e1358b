/*
 * Plays both tutorials to their end, then disturbs them with restarts, questions, the back key and
 * an end reached elsewhere. begin starts a new player's game with a Pupil, followUntil lets him
 * play to the moment that matters, and the test then steps in and compares the screen with the
 * state of the island. A condition that never comes true ends in the Pupil's error, which tells
 * where he got stuck.
 */
import { describe, expect, test } from 'vitest'
import { play } from '#/tests/play'
import { GuideState } from '@/core/const/tutorial'
import { RequestId } from '@/net/ids'
import { Pupil } from './Pupil'

const { Hello, ProductArmy, Enemy, PVE, Help, Repair, End } = GuideState
/**
 * The steps in the order in which a player meets them. The classic tutorial has Help and Repair
 * between the battle and the end.
 */
const STEPS = {
  story: [Hello, ProductArmy, Enemy, PVE, End],
  classic: [Hello, ProductArmy, Enemy, PVE, Help, Repair, End],
}

async function begin(tutorial: 'story' | 'classic', system?: 'android') {
  const game = await play({ player: 'new', tutorial, system })
  return { game, pupil: new Pupil(game) }
}

describe.each(['story', 'classic'] as const)('the %s tutorial', tutorial => {
  test('hands and dialogs lead a new player through it', async () => {
    const { game, pupil } = await begin(tutorial)
    const steps = new Set<GuideState>()
    // Set.add returns the set, which is truthy, so each check first notes the current step and
    // then answers with isThrough. The set drops repeats and keeps the order of first arrival, as
    // the comparison below needs.
    await pupil.followUntil(() => steps.add(pupil.tutorial.GuideStep) && pupil.isThrough)
    expect([...steps]).toEqual(STEPS[tutorial])
    expect(game.island.areas).toContain(805)
    await game.wait(1.5)
    game.tap('BtnBuild')
    await game.wait(1.5)
    expect(game.screenTexts().join()).toContain('to build it')
    expect(game.errors).toEqual([])
  })

  test('a restart at every scene, step and merge loses nothing', async () => {
    const { game, pupil } = await begin(tutorial)
    const { island } = game
    // Sums up the progress in one text, so that any change in it marks a new place to restart at.
    // A merge shows in the number of units, a repair in that of ruins. The scene counts only
    // during Hello and is false afterwards.
    const place = () => {
      const ruins = [...island.buildings.values()].filter(({ broken }) => broken).length
      const scene = pupil.tutorial.GuideStep === Hello && pupil.tutorial.getNewGuideSubStep()
      return [pupil.tutorial.GuideStep, scene, island.units.size, island.wars.size, ruins].join()
    }
    while (!pupil.isThrough) {
      const before = place()
      // The second condition is needed for the last stretch: with no further change to wait for,
      // the Pupil would run out of patience and throw.
      await pupil.followUntil(() => place() !== before || pupil.isThrough)
      // The same Pupil can go on after the reload because he asks the game for its tutorial anew
      // each time.
      await game.reload()
    }
    await game.wait(4)
    // The soldiers who join him stand on the won land, though the page ended in the battle for it.
    expect([island.areas.includes(805), island.units.size, game.errors]).toEqual([true, 3, []])
  })
})

// The first column only completes the test's name; the other two choose the tutorial and the sight
// at which the question appears.
test.each([
  ['over the newspaper', 'classic', 'NpcPlayerGuidePanel'],
  ['under the finger that forces a tap', 'story', 'TaskGuide/tip'],
] as const)('a question can be answered %s', async (_, tutorial, sight) => {
  const { game, pupil } = await begin(tutorial)
  await pupil.followUntil(() => game.sees(sight))
  game.push('PUSH_KICK_OUT', { data: 'plays_elsewhere' })
  await game.wait(1)
  let hasLeft = false
  // Listens before the tap, because the quit is expected at once, with no wait in between.
  game.device.on('quit', () => (hasLeft = true))
  game.tap('ConfirmPanel/button_yes')
  expect(hasLeft).toBe(true)
})

test('the finger that forces a tap is there again once a question is answered', async () => {
  const { game, pupil } = await begin('story')
  await pupil.followUntil(() => game.sees('TaskGuide/tip'))
  game.client.service('confirm').ShowView('Reconnect?')
  await game.wait(1)
  // The question lay over the finger. Answering it must remove only the question and leave the
  // forced tap in force.
  await game.press('ConfirmPanel/button_yes')
  expect([game.sees('ConfirmPanel'), game.sees('TaskGuide/tip')]).toEqual([false, true])
})

test('the first merge brings experience and the quest, and a tap on the quest shows the step that comes first', async () => {
  const game = await play({ player: 'new', tutorial: 'story' })
  const quest = 'Build houses (0/1)'
  await new Pupil(game).followUntil(() => game.screenTexts().includes(quest))
  game.tap(quest)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('Drag one soldier onto the other')
})

test('the back key turns the story’s pages, and scenes without soldiers are skipped', async () => {
  const { game, pupil } = await begin('story', 'android')
  // The units are taken from the island first, and the reload then starts the client without them.
  game.island.units.clear()
  await game.reload()
  const { keys, BACK_KEY } = game.client.engine
  // Each press may turn one page. The limit of 30 presses, or 15 seconds, keeps a stuck story from
  // looping forever; the check below then fails.
  for (let presses = 0; presses < 30 && pupil.tutorial.getNewGuideSubStep() < 9; presses++) {
    keys.emit('key-down', { key: BACK_KEY })
    await game.wait(0.5)
  }
  expect(pupil.tutorial.getNewGuideSubStep()).toBe(9)
  // He has to train all his soldiers himself, and the hand shows him where.
  await pupil.followUntil(() => game.island.units.size > 0)
  expect(game.errors).toEqual([])
})

test('a story that the player has finished on another phone leaves the island clear with his next tap', async () => {
  const { game, pupil } = await begin('story')
  await pupil.followUntil(() => game.sees('NewguideCity') && game.sees('NewGuideDoctorPanel'))
  // Saves the end of the tutorial with a bare request, past the tutorial service, while the story
  // is still on the screen. The lost line then makes the client connect again.
  game.client.NET.send(RequestId.SaveGuideStep, { text: String(End) })
  await game.wait(1)
  game.loseLine()
  await game.wait(20)
  game.tap('NewGuideDoctorPanel/veil')
  await game.wait(2)
  const { HomeMap } = game.client.service('ui')
  // An opacity of 1 is what counts as hidden here, so none of the buildings may be left with it.
  const hidden = HomeMap!.BuildingItems.filter(({ node }) => node.opacity === 1)
  expect([game.sees('NewguideCity'), HomeMap!.allowMove, hidden.length, game.sees('BtnBuild')]).toEqual([
    false,
    true,
    0,
    true,
  ])
})

test('dialogs queue, and the foot bar comes back when the last one is closed from outside', async () => {
  const { game, pupil } = await begin('story')
  await pupil.followUntil(() => pupil.tutorial.GuideStep === End)
  const { tutorial } = pupil
  await game.wait(1)
  // The tutorial has reached End, but its last dialog is still open, so this line has to wait for
  // its turn.
  tutorial.say({ id: 6, type: 2, txt: 'One more thing.' })
  expect(game.client.screen.find('BtnBuild')).toBeUndefined()
  game.client.service('ui').CloseAllUI()
  await game.wait(2)
  expect(game.screenTexts()).toContain('One more thing.')
  // Closing everything from outside must count as hearing the dialog out, or isTalking would stay
  // true and isThrough false.
  game.client.service('ui').CloseAllUI()
  await game.wait(2)
  expect(pupil.isThrough).toBe(true)
})
