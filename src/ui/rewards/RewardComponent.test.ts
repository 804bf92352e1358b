/*
 * Opens the reward panel on a game canvas and checks what the player sees and what the buttons set
 * off. Each test starts with a new canvas, which the helpers share: `open` brings up the panel,
 * `press` taps a label by its text, and `textsIn` reads the visible texts. A panel must be open
 * before `press` can find anything. Sharing, the alliance and the network are replaced where a
 * test needs their outcome.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import type { Canvas } from '#/tests/canvas'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { Label, type Node, TextRenderer, tap } from '@/engine'
import { replaceService } from '@/framework/service'
import { NET } from '@/net'
import { RewardComponent, type RewardView } from './RewardComponent'

const CASTLE_SKIN = LOOK_ITEM.skin(1710500)
const items = (...ids: number[]) => ids.map(itemId => ({ itemId, itemCount: 1 }))
let canvas: Canvas

beforeEach(() => {
  canvas = gameCanvas()
})

/**
 * The wait gives the panel time to load and open before its component is looked up in the pop-up
 * layer.
 */
async function open(view?: RewardView): Promise<RewardComponent> {
  canvas.ui.OpenUI('CommonRewardPanel', view)
  await canvas.wait(1)
  return canvas.ui.popLayer.getComponentInChildren(RewardComponent)!
}

/**
 * Leaves out empty texts and those under a hidden node, so the lists below hold only what is on
 * show.
 */
const textsIn = (node: Node) =>
  node
    .getComponentsInChildren(TextRenderer)
    .filter(({ node, text }) => node.activeInHierarchy && text)
    .map(({ text }) => text)

async function press(text: string) {
  // Takes the last match among the pop-ups. If no label has the text, the tap throws and `press`
  // rejects.
  const label = canvas.ui.popLayer.getComponentsInChildren(Label).findLast(one => one.text === text)
  tap(label!.node)
  await canvas.wait(0.5)
}

// An amount of 0 gets no cell. Two and three cells take 138 each, giving 276 and 414; five would
// need 690, but the row stays at 500.
test.each([
  [{ coin: 0 }, 0, 0],
  [{ coin: 1, soil: 1 }, 2, 276],
  [{ coin: 1, honor: 1, oil: 1 }, 3, 414],
  [{ coin: 1, honor: 1, oil: 1, wood: 1, gold: 1 }, 5, 500],
])('the row of %j', async (resource, count, width) => {
  const { containerNode } = await open({ serverReward: { resource } })
  expect([containerNode.childCount, containerNode.width]).toEqual([count, width])
})

test.each<[string, RewardView | undefined, string[]]>([
  ['nothing', undefined, ['For you!', 'Claim']],
  ['a purchase', { isPay: true, btnName: '' }, ['Thank you!', 'Claim']],
  ['a named way on', { btnName: 'Look', canclose: true }, ['For you!', 'Look', 'X']],
  [
    'a bought box beside a resource',
    { isPay: true, serverReward: { resource: { coin: 5 }, items: items(ITEM.scienceBox) } },
    ['For you!', '5', '1', 'To the bag', 'Open now', 'X'],
  ],
  [
    'a box and a unit',
    { serverReward: { items: items(ITEM.scienceBox), armys: items(10005) } },
    ['For you!', '1', 'Lv.5', '1', 'Claim'],
  ],
  ['the look of a castle', { serverReward: { items: items(CASTLE_SKIN) } }, ['For you!', '1', 'Claim', 'X']],
  ['a sign-in', { isSevenDayReward: true, day: 1 }, ['For you!', 'Share for double', 'X']],
  [
    'a sign-in with a video',
    { isSevenDayReward: true, shareType: GameDefine.ILumShareType.shartype_watchAd },
    ['For you!', 'Double', 'X'],
  ],
])('what shows for %s', async (_, view, texts) => {
  const panel = await open(view)
  // The close button is checked by its node, and "X" stands for it at the end of the list.
  expect([...textsIn(panel.node), ...(panel.closeBtnNode.active ? ['X'] : [])]).toEqual(texts)
})

test('a box is opened at once, and shows what was in it', async () => {
  const panel = await open({ serverReward: { items: items(ITEM.enhancementBox) } })
  await press('Open now')
  const [cell] = panel.containerNode.children
  // The part's id is read from the cell now shown, so the test holds whichever part the box
  // yields.
  const part = (cell!.getComponent('PropItem') as any).ItemID
  expect(textsIn(panel.node)).toContain('Claim')
  expect(DATA.UserData.getItemAmount(part)).toBeGreaterThan(0)
})

test('only taking the reward calls back and leads to the alliance', async () => {
  const callBack = vi.fn()
  const onAllianceBtnClick = vi.fn()
  replaceService('alliance', { onAllianceBtnClick })
  vi.spyOn(DATA.UserData.Alliance, 'isInAlliance').mockReturnValue(true)
  const view = { callBack, needOpenAllianceUI: true, canclose: true }
  const panel = await open(view)
  tap(panel.closeBtnNode)
  await canvas.wait(1)
  // Closing by the X must set off neither the callback nor the way to the alliance.
  expect([callBack, onAllianceBtnClick].map(one => one.mock.calls.length)).toEqual([0, 0])
  await open(view)
  await press('Claim')
  // The second press may find no button any more, and its rejection is swallowed; what counts is
  // that a repeated press leaves both calls at one.
  await press('Claim').catch(() => {})
  expect([callBack, onAllianceBtnClick].map(one => one.mock.calls.length)).toEqual([1, 1])
})

test('a second gift for a share; a share that fails can be tried again', async () => {
  // The first share fails, which must leave the panel open with its button for the second press.
  replaceService('share', { LumShareSDKDoAction: (_point, _action, _custom, done) => done.fail(2) })
  const tips: string[] = []
  vi.spyOn(canvas.ui, 'ShowTips').mockImplementation(text => tips.push(text))
  const panel = await open({ isSevenDayReward: true, day: 3 })
  await press('Share for double')
  // Spied on only after the failed share, so the first recorded call belongs to the successful
  // one. The answer comes at once, within `send`.
  const send = vi
    .spyOn(NET, 'send')
    .mockImplementation((_id, _params, answer: any) => answer({ data: { resource: { coin: 5 } } }))
  replaceService('share', { LumShareSDKDoAction: (_point, _action, _custom, done) => done.success() })
  await press('Share for double')
  expect(tips).toEqual(['That didn’t send. Try again', 'It’s yours!'])
  expect(send.mock.calls[0]![1]).toEqual({ day: 3, share: 1 })
  // Once the second gift has arrived, the panel is gone without a further tap.
  expect(panel.isLive()).toBe(false)
})
