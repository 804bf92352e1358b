/*
 * Checks how the news bar and the hero banner share the screen: the order of their queues, how
 * long a text stays, what interrupts what, and how names are written. Both bars stand on one
 * stage, and the helpers below feed them and read what they show. Time passes through `wait`, so
 * the expected moments add up from one call to the next.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { NewsBar } from '#/assets/kit/notices'
import HeroBanner from '#/assets/ko_prefab/hero/HeroBanner'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { prefab, stage } from '@/engine'
import { HeroNotice } from '@/features/heroes/notices/HeroNotice'
import { EVENT } from '@/framework/events'
import { SystemNotice } from '@/ui/notices'

const { HeroNoticeData, SystemNoticeData, SystemNoticeType } = GameDefine
/** A quality of five stars. */
const LEGEND = 106

let wait: (seconds: number) => Promise<void>
let news: SystemNotice
let heroes: HeroNotice

// Restoring the mocks removes the spies on `EVENT.emit`, so that each test counts its own events.
beforeEach(() => {
  vi.restoreAllMocks()
  const canvas = gameCanvas()
  wait = seconds => canvas.wait(seconds)
  const bars = [prefab(() => NewsBar({})), HeroBanner].map(bar => bar.instantiate())
  for (const bar of bars) stage.scene!.addChild(bar)
  news = bars[0]!.getComponent(SystemNotice)!
  heroes = bars[1]!.getComponent(HeroNotice)!
})

const tell = (text: string, times = 1, from = '', type?: GameDefine.SystemNoticeType) =>
  news.NoticeByNoticeData(new SystemNoticeData(text, times, type, from))
const announce = (name: string, uid = '') =>
  heroes.NoticeByNoticeData(new HeroNoticeData('public117', LEGEND, uid, name))
const me = () => String(DATA.UserData.UID)
/**
 * Gives false while the bar is hidden, so one comparison covers both visibility and text.
 */
const line = () => news.BaseNode.active && news.LabText.text
const banner = () => heroes.BaseNode.active && heroes.LabText.text

test('news come one after another, each as often as it wants', async () => {
  tell('A', 2)
  tell('B')
  expect([line(), news.LabText.node.x]).toEqual(['A', 350])
  // One showing takes about 5.5 seconds, so two of A end at about 11.
  await wait(10)
  expect(line()).toBe('A')
  await wait(1)
  expect(line()).toBe('B')
  await wait(5.5)
  expect(line()).toBe(false)
})

// Where no seconds are given, the width divided by 100 decides; the other rows show the bounds of
// 5 and 60 seconds.
test.each([
  [1, 5],
  [20, 5],
  [90, undefined],
  [400, 60],
])('a text of %i wide letters takes its time', async (letters, seconds) => {
  tell('火'.repeat(letters))
  const { width } = news.LabText.node
  const pass = seconds ?? width / 100
  // Checks 0.2 seconds before and after the expected end: for 5 seconds, the text is there at 5.3
  // and gone at 5.7.
  await wait(0.5 + pass - 0.2)
  expect(line()).not.toBe(false)
  await wait(0.4)
  expect(line()).toBe(false)
})

test('too long a text is not shown', () => {
  tell('A'.repeat(401))
  announce('A')
  heroes.NoticeByNoticeData(new HeroNoticeData('A'.repeat(401), LEGEND))
  // Only the short announcement is left; 400 letters were still shown in the test above.
  expect([news.NoticeList, heroes.NoticeList].map(({ length }) => length)).toEqual([0, 1])
})

test('the player’s own news interrupt others, which then begin anew', async () => {
  tell('A')
  await wait(4)
  tell('mine', 1, me())
  expect(line()).toBe('mine')
  await wait(6)
  expect(line()).toBe('A')
  // A has begun anew about 0.5 seconds ago, so it is still there at about 5.3. Had it merely gone
  // on, its last 1.5 seconds would be over.
  await wait(4.8)
  expect(line()).toBe('A')
})

test('a gift of roses is played each time that its news begin', async () => {
  // The spy still calls the real `emit`, so listeners work as usual.
  const emit = vi.spyOn(EVENT, 'emit')
  const plays = () => emit.mock.calls.filter(([event]) => event === 'PlayValentineAnim').length
  tell('roses', 1, '', SystemNoticeType.ACTIVITY_VALENTIVE)
  expect(plays()).toBe(1)
  announce('Ann')
  await wait(8)
  expect(plays()).toBe(2)
})

test('news wait until all heroes have been announced', async () => {
  const emit = vi.spyOn(EVENT, 'emit')
  tell('A')
  await wait(2)
  announce('Ann')
  announce('Ben')
  tell('mine', 1, me())
  // The news vanish at once, while the banner takes a moment to appear.
  expect([line(), banner()]).toEqual([false, false])
  await wait(1)
  expect(banner()).toContain('Ann')
  await wait(6.2)
  expect(banner()).toContain('Ben')
  await wait(6.2)
  expect([line(), banner()]).toEqual(['mine', false])
  // The event comes once after the last hero, not after each.
  expect(emit.mock.calls.filter(([event]) => event === 'heroNoticeOver')).toHaveLength(1)
})

test('players’ names bring neither colours nor places to fill', async () => {
  announce('<u>{1}</u>')
  await wait(1)
  const written = heroes.LabText.runs.map(({ text }) => text).join('')
  // The name stays literal, while the quality is still filled in.
  expect(written).toContain('<u>{1}</u>')
  expect(written).toContain('SSR')
})
