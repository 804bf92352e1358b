/*
 * Checks how pictures, head frames, descriptions and colours follow from table rows, using a
 * single sprite that is made anew for each test. Loading is not immediate, so `shown` first moves
 * the fake clock on and then reads the sprite. Only the few files listed in the setup exist, which
 * lets the tests tell a picture found from one that is missing.
 */
import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { Color, FakeHost, installAssets, installHost, Node, prefab, Sprite } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { GameTools } from '..'

let host: FakeHost
let sprite: Sprite
/** The picture's path and where it stands. */
const shown = () => {
  host.advance(0.1)
  const { scale, x, y } = sprite.node
  return [sprite.spriteFrame?.name, scale, x, y]
}

beforeEach(() => {
  purgeServices()
  installHost((host = new FakeHost()))
  // Gives back the text id followed by the values passed, so a test can see just which arguments a
  // text was given.
  replaceService('local', { getText: (id, ...values) => [id, ...values].join(' ') })
  const files = ['image/building/house', 'atlas/tower', 'UI/tank', 'UI/apple', 'frames/wood']
  installAssets({
    pictures: { find: path => (files.includes(path) ? { width: 8, height: 8 } : null) },
    prefabs: { 'frames/gold': prefab(() => new Node('gold')) },
  })
  sprite = new Node().addComponent(Sprite)
})

const place = { scale_para: 0.5, x_para: 3, y_para: -4 }

test('buildings and units stand as their rows say', () => {
  smallTable('building', { id: 1, prefab: 'house', atlas_path: '' }, { id: 2, prefab: 'tower' })
  // An empty atlas path falls back to the folder "image/building"; the second call names its
  // folder itself.
  GameTools.UpdateBuildingIcon({ prefab: 'house', atlas_path: '', ...place } as any, sprite)
  expect(shown()).toEqual(['house', 0.5, 3, -4])
  GameTools.UpdateBuildingIcon({ prefab: 'tower', atlas_path: 'atlas', ...place } as any, sprite)
  expect(shown()[0]).toBe('tower')

  // The test's group has the look, the unit's own row the place.
  smallTable(
    'model',
    { id: 5, icon: 'none', image_path: 'UI', ...place, scale_para: 2 },
    { id: 6, icon: 'tank', image_path: 'UI', ...place },
  )
  // User 0 has digit 0, which the bound 9 covers, so the group is 0 and its entry "6,1" names
  // model 6. That gives the picture "tank", while the scale of 2 comes from model 5.
  smallTable('test', { id: 2, percent: '9', resource: '6,1' })
  smallTable('army', { id: 9, type: 101, level: 1, model_id: 5 })
  replaceService('userData', { UID: 0 })
  GameTools.UpdateArmyIcon({ id: 9, model_id: 5 } as any, sprite)
  expect(shown()).toEqual(['tank', 2, 3, -4])
  // A model without a row and a missing building both leave the sprite as it was.
  GameTools.UpdateArmyIcon({ id: 9, model_id: 77 } as any, sprite)
  GameTools.UpdateBuildingIcon(undefined, sprite)
  expect(shown()[0]).toBe('tank')
})

test('items by their rows', () => {
  smallTable('item', { id: 3, icon: 'resources/UI/apple.png' })
  // The later calls, with an unknown id and with none, must not clear the apple.
  for (const id of [3, 4, undefined]) GameTools.UpdateItemIcon(id, sprite)
  expect(shown()[0]).toBe('apple')
})

test('a head frame replaces the last one, also one that is still on its way', () => {
  smallTable(
    'dress_headframe',
    { id: 1, res_type: 1, pic: 'frames/wood', prefab: '' },
    { id: 2, res_type: 2, pic: 'frames/wood', prefab: 'frames/gold' },
  )
  const { node } = sprite
  const worn = () => [shown()[0], node.children.map(child => child.name), node.active]
  node.active = false
  GameTools.updateVipHeadIconBg(sprite, 2)
  // Removing the frame while the prefab of frame 2 still loads makes that request stale, so no
  // child appears and the node stays inactive.
  GameTools.updateVipHeadIconBg(sprite, 0)
  expect(worn()).toEqual([undefined, [], false])
  GameTools.updateVipHeadIconBg(sprite, 1)
  expect(worn()).toEqual(['wood', [], true])
  // Removing a frame clears the picture but does not hide the node again.
  GameTools.updateVipHeadIconBg(sprite, 0)
  expect(worn()).toEqual([undefined, [], true])
  GameTools.updateVipHeadIconBg(sprite, 2)
  expect(worn()).toEqual([undefined, ['gold'], true])
  // An id without a row acts like 0 and takes the animated frame away.
  GameTools.updateVipHeadIconBg(sprite, 9)
  expect(worn()).toEqual([undefined, [], true])
})

test('grey and tint reach all sprites below a node', () => {
  const root = new Node()
  root.addChild(sprite.node)
  GameTools.setNodeGray(root, true)
  GameTools.setNodeColor(root, Color.BLACK)
  // The root keeps its white because it has no sprite itself; only nodes that carry one are
  // tinted.
  expect([sprite.gray, sprite.node.color, root.color]).toEqual([true, Color.BLACK, Color.WHITE])
})

test('an ornament tells its effect and of how many it adds up', () => {
  // Building 1 shows 250 / 100 as a percentage, and building 2 a plain 2500 in short form. An
  // empty buff leaves an empty value, hence the two spaces for building 3. Type 6 is no ornament,
  // and id 6 has no row.
  const row = { type: 4, buff_id: '7|250', buff_max_num: 4 }
  smallTable('effect_buff', { id: 7, value_type: 10_000 }, { id: 8, value_type: 1 })
  smallTable(
    'building',
    { id: 1, desc: 'both {1}', ...row },
    { id: 2, desc: 'both {1}', ...row, buff_id: '8|2500' },
    { id: 3, desc: 'both {1}', ...row, buff_id: '' },
    { id: 4, desc: 'most', ...row },
    { id: 5, desc: 'house', ...row, type: 6 },
  )
  expect([1, 2, 3, 4, 5, 6].map(GameTools.getBuildingDesc)).toEqual([
    'both {1} 2.50 4',
    'both {1} 2.50K 4',
    'both {1}  4',
    'most 4',
    'house',
    '',
  ])
})

test('looks of resources, qualities and alliances', () => {
  const look = (type: number) => [GameTools.getResourceIcon(type), GameTools.getResourceName(type)]
  // Type 10 has a picture but no name. Type 13 is not in the list at all, so it borrows the coin's
  // picture, though not its name.
  expect([4, 10, 13].map(look)).toEqual([
    ['UI/ko_common/img_res_xunzhang', '100017'],
    ['UI/ko_common/img_res_junxianbi', ''],
    ['UI/ko_common/img_res_jinbi', ''],
  ])
  const colors = [GameTools.getColorByQuality(1), GameTools.getColorByQuality(1, 255)]
  expect(colors).toEqual([Color.BLACK, Color.WHITE])
  // Quality 9 shows that everything from 5 up shares the best colour.
  expect([2, 4, 5, 9].map(quality => GameTools.getColorByQuality(quality).toHex())).toEqual([
    '#6bd800',
    '#d041ff',
    '#ff6a00',
    '#ff6a00',
  ])
  // Id 0 is outside the list, which counts from 1, and falls back to the first colour.
  expect(GameTools.getAllianceColorByColorId(0)).toBe(GameTools.getAllianceColorByColorId(1))
  expect(['icon_man01_1', 'icon_felman01_0', 'man'].map(GameTools.GetIconSex)).toEqual([1, 0, -1])
})
