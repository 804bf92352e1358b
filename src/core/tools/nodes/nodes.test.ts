/*
 * Drives the node helpers of GameTools through a FakeHost, whose clock moves only when a test
 * calls `advance`, so delays and animations can be checked at chosen moments. A single host serves
 * the whole run, while services, scene and screen size are set anew before each test. Services
 * that a test needs are put in with `replaceService`, and several tests first call a helper
 * without its service to show that nothing happens then. Small tables and prefabs stand in for the
 * game's data.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { SETTING } from '@/core/const/settings'
import { FWSAssertCaches } from '@/display/assets'
import { FRAME_TASKS } from '@/display/frames'
import {
  Component,
  director,
  FakeHost,
  installAssets,
  installHost,
  Node,
  prefab,
  Scene,
  screen,
  stage,
  Widget,
} from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices, replaceService } from '@/framework/service'
import { GameTools } from '..'

const host = new FakeHost()
let scene: Scene

/**
 * Adds to the current scene, so it works only after `beforeEach` has made one.
 */
const named = (name: string, x = 0, y = 0) => {
  const node = new Node(name)
  node.setPosition(x, y)
  scene.addChild(node)
  return node
}

// Purging the services keeps a replacement made in one test out of the next. With the scene at the
// origin, the place of a node in it is also its place on the screen, on which the popup numbers
// rely.
beforeEach(() => {
  purgeServices()
  installHost(host)
  screen.resize({ width: 640, height: 1136 })
  stage.run((scene = new Scene()))
  director.run()
  scene.setPosition(0, 0)
})

test('nodes go at once, later, or only out of the tree', () => {
  const [now, kept, late] = [named('now'), named('kept'), named('late')]
  GameTools.deleteNode(now)
  GameTools.deleteNode(kept, false)
  GameTools.DestoryNode(late, 1)
  // At 0.9 s the delay of 1 s is not over, so `late` is still valid; the next 0.2 s carry the
  // clock past it.
  host.advance(0.9)
  const valid = () => [now, kept, late].map(GameTools.verifyNode)
  expect([valid(), kept.parent]).toEqual([[false, true, true], null])
  host.advance(0.2)
  expect(valid()).toEqual([false, true, false])

  const box = named('box')
  // A node taken out without being destroyed can get a new parent, which is the point of passing
  // false.
  box.addChild(kept)
  GameTools.deleteAllChildren(box, false)
  expect([box.childCount, valid()[1]]).toEqual([0, true])
  // Nodes already destroyed and null must both pass without an error.
  for (const gone of [now, null]) {
    GameTools.deleteNode(gone)
    GameTools.DestoryNode(gone)
  }
})

test('an effect ends as it was told to', () => {
  // The class name matters: DestoryNode looks the component up by the string "EffectPlay". This
  // one's PlayEnd only hides the node, so the node stays valid.
  class EffectPlay extends Component {
    PlayEnd() {
      this.node.active = false
    }
  }
  const effect = named('effect')
  effect.addComponent(EffectPlay)
  GameTools.DestoryNode(effect, 0.1)
  host.advance(0.2)
  expect([effect.isValid, effect.active]).toEqual([true, false])
})

test('a tapped item ends where and as large as it was', () => {
  const item = named('item', 5, 7)
  GameTools.PlayClickAni(item)
  // The hop waits 0.13 s and then rises 35 in 0.13 s, so at 0.25 s the item is near the top, about
  // 32 above its start at 7. The whole animation takes 0.49 s, so it has ended at the second
  // check.
  host.advance(0.25)
  expect(item.y).toBeGreaterThan(20)
  host.advance(0.5)
  expect([item.y, item.scaleX, item.scaleY]).toEqual([expect.closeTo(7), 1, 1])
})

// The popup is 300 by 50 on a screen of 640 by 1136. It stands beside the target when x is more
// than 140 from the middle and y less than 543: for x = -290 it goes to -290 + 80 + 150 = -60.
// Otherwise it stands 80 + 25 = 105 above or below. In the last row x = 300 exceeds 170 and
// becomes 170 - 40 = 130, so the arrow moves 170 to the right to keep pointing at the target.
test.each([
  // target, arrow offset; popup, arrow
  ['to the right', { x: -290, y: 0 }, 10, [-60, 0], [-150, 10, 270]],
  ['to the left', { x: 290, y: 0 }, 10, [60, 0], [150, 0, 90]],
  ['above in the middle, where there is no room beside it', { x: 0, y: 0 }, 10, [0, 105], [0, -15, 0]],
  ['below, near the top', { x: 0, y: 560 }, 10, [0, 455], [0, 25, 180]],
  ['pushed into the screen', { x: 300, y: -560 }, 0, [130, -455], [170, -25, 0]],
])('a popup stands %s', (_, target, arrowY, popupAt, arrowAt) => {
  const popup = named('popup')
  const arrow = new Node('arrow')
  popup.addChild(arrow)
  popup.setSize(300, 50)
  const { x, y } = GameTools.getPopUpUIPos(popup, target, arrowY)
  expect([
    [x, y],
    [arrow.x, arrow.y, arrow.angle],
  ]).toEqual([popupAt, arrowAt])
  // Without a parent there is no space to give a position in, so the result is the origin and the
  // arrow is hidden.
  popup.removeFromParent()
  expect([GameTools.getPopUpUIPos(popup, target), arrow.active]).toEqual([{ x: 0, y: 0 }, false])
})

test('screens of other shapes', () => {
  const ratio = (shape: number) => {
    screen.resize({ width: 1000, height: 1000 * shape })
    return GameTools.getPadRatio()
  }
  // 4 / 3 would give just under 0.75 and is held at that floor; 1.6 / 1.778 is about 0.8999; from
  // 1.77 on nothing shrinks. The order counts: the last shape, 2.2, stays set and makes the screen
  // tall for the panel below.
  expect([4 / 3, 1.6, 1.775, 2.2].map(ratio)).toEqual([0.75, expect.closeTo(0.8999, 4), 1, 1])
  const panel = named('panel').addComponent(Widget)
  GameTools.AutoFixPanelForIphoneX(panel.node)
  // A widget whose edges are not both pinned to 0 does not fill the screen and is left alone.
  expect(panel.top).toBe(null)
  Object.assign(panel, { top: 0, bottom: 0 })
  GameTools.AutoFixPanelForIphoneX(panel.node)
  expect([panel.top, panel.bottom]).toEqual([expect.closeTo(58.03, 2), 0])
  expect(GameTools.homeLineRoom()).toBe(panel.top)
  // At 1.4 the screen is no longer tall, so a top that equals the notch goes back to 0.
  screen.resize({ width: 1000, height: 1400 })
  GameTools.AutoFixPanelForIphoneX(panel.node)
  expect([panel.top, GameTools.homeLineRoom()]).toEqual([0, 0])
})

test('a reward becomes cells, now or over some frames', () => {
  const shown: string[] = []
  const note =
    (kind: string) =>
    (...values: unknown[]) =>
      shown.push([kind, ...values].join(' '))
  class PropItem extends Component {
    UpdateBuildingItem = note('building')
    UpdateArmyItem = note('army')
    UpdateItem = note('item')
    UpdateRes = note('resource')
    SetClick = () => {}
  }
  const cell = prefab(() => {
    const node = new Node()
    node.addComponent(PropItem)
    return node
  })
  // The key has to be the very path that addCell asks the cache for.
  FWSAssertCaches.PrefabCaches.set('ko_prefab/item/PropItem', cell)
  // Two units with one count do not match, so the army part is dropped whole. The count "x" is
  // none, which ends the items after 7 although 9 has a count, and 0 coins bring no cell.
  const row = { building: '1', building_num: '2', army_id: '3|4', army_num: '5', gold: 6, coin: 0 }
  smallTable('reward', { id: 1, ...row, item: '7|8|9', num: '1|x|1', energy: 5 })

  const row1 = named('row')
  GameTools.AddRewardToNode(row1, 1)
  // `splice(0)` also empties the list, so the next check sees new entries only. Counts are hidden
  // by default and arrive as 0, except for resources, which keep theirs.
  expect(shown.splice(0)).toEqual(['building 1 0', 'item 7 0', 'resource 4 6', 'resource 11 5'])
  GameTools.AddRewardToNode(row1, '1', 3, false, true, false)
  expect(shown).toEqual([])
  FRAME_TASKS.working()
  // The limit of 3 cuts off the energy. The children are the 4 cells from before and these 3, as
  // cells are added without clearing the row.
  expect([shown, row1.childCount]).toEqual([['building 1 2', 'item 7 1', 'resource 4 6'], 7])
  GameTools.AddRewardToNode(row1, 99)
  GameTools.AddRewardToNode(row1, 1, 0, true, true, false)
  // The queued cells find their row destroyed when their turn comes, and must not be made.
  row1.destroy()
  host.advance(0.1)
  FRAME_TASKS.working()
  expect(shown).toHaveLength(3)
})

test('the experience bar waits for what spent coins bring, and only for that', () => {
  const told: string[] = []
  const emit = vi.spyOn(EVENT, 'emit').mockImplementation(event => told.push(event))
  smallTable('data_config', { id: SETTING.coinsPerExperience, value: '100' })
  const from = named('from', 30, 40)
  GameTools.AddCoinCostExp(199, from)
  // With nothing to fly the reward, the bar must not be locked either, since no flight would end
  // to unlock it.
  expect(told).toEqual([])
  replaceService('resFly', {
    FlyFromPos: ({ x, y }, reward, flight) => {
      told.push(JSON.stringify([x, y, reward]))
      // Ending the flight at once puts the unlocking right after it, so the order of the three
      // entries can be compared.
      flight!.done!()
    },
  })
  GameTools.AddCoinCostExp(99, from)
  GameTools.AddCoinCostExpByPos(199, { x: 1, y: 1 })
  expect(told).toEqual([])
  // One point costs 100 coins and the rest is lost: the 99 spent before do not add to these 199,
  // which bring 1.
  GameTools.AddCoinCostExp(199, from)
  expect(told).toEqual(['Exp_Lock', '[30,40,{"exp":1}]', 'Exp_UnLock'])
  emit.mockRestore()
})

test('an item flies to a node and is gone', () => {
  const flyLayer = named('layer', 100, 0)
  const [item, start, end] = [new Node(), named('start', 10, 0), named('end', 20, 50)]
  GameTools.ItemMoveTo(item, start, end)
  expect(item.parent).toBe(null)
  replaceService('ui', { flyLayer })
  GameTools.ItemMoveTo(item, start, end)
  // Places are converted to the layer's own space: the layer stands at 100, so the start at 10
  // becomes -90 and the end at 20 becomes -80.
  expect(item.position).toEqual({ x: -90, y: 0 })
  host.advance(0.75)
  expect([item.x, item.y].map(Math.round)).toEqual([-81, 47])
  host.advance(0.2)
  expect(item.isValid).toBe(false)
})

test('a received unit flies into the bag as a mere picture', () => {
  const told: unknown[] = []
  class ArmyItem extends Component {
    IsPlayClickAni = false
    MergeEnable = true
    UpdateItem = (army: { id: number }) => told.push(army.id)
    SetBuildingItem = (building: unknown) => told.push(building)
    /**
     * Records the flag as it is at this call, which proves that merging was switched off before
     * the item was simplified.
     */
    SimplifyItem = () => told.push(this.MergeEnable)
  }
  const figure = prefab(() => {
    const node = new Node()
    node.addComponent(ArmyItem)
    return node
  })
  smallTable('army', { id: 5 })
  const [flyLayer, bagNode] = [named('layer'), named('bag', 50, 0)]
  replaceService('ui', { flyLayer })
  GameTools.ReceiveArmyAnime(5, figure, named('start'))
  expect(flyLayer.childCount).toBe(0)
  replaceService('mainUI', { bagNode })
  // Unit 6 has no row in "army", so only unit 5 adds a figure to the layer.
  for (const id of [5, 6]) GameTools.ReceiveArmyAnime(id, figure, named('start'))
  expect([flyLayer.childCount, told]).toEqual([1, [5, null, false]])
})

test('the tip about favourites comes once, to those who need it', () => {
  installAssets({ prefabs: { 'ko_prefab/ui/prefabMiniProTip': prefab(() => new Node()) } })
  const panel = named('panel')
  const user = { FavWxReward: 1 }
  replaceService('userData', user)
  const tips = () => {
    // Asking twice before the prefab has loaded must still give one tip, and a null parent none.
    for (const parent of [panel, panel, null]) GameTools.showMiniProTip(parent)
    host.advance(0.1)
    return panel.children.map(child => child.name)
  }
  replaceService('platform', { canShowMiniProTip: () => true })
  expect(tips()).toEqual([])
  user.FavWxReward = 0
  expect(tips()).toEqual(['miniProTip'])
  expect(tips()).toEqual(['miniProTip'])
})
