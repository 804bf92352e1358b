/*
 * Drives the panel manager on a test canvas: panels are described, prefabs are registered under
 * their paths, and the tests open and close them while `canvas.wait` lets time pass. The test
 * components write what happens to them into one shared log. `told` reads and empties that log, so
 * an expectation sees only what came since the last reading, and a bare `told()` discards what a
 * test has no interest in.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Canvas } from '#/tests/canvas'
import { DialogContentComponent } from '@/display/component'
import {
  BACK_KEY,
  Button,
  Finger,
  keys,
  Label,
  Node,
  on,
  prefab,
  press,
  ref,
  screen,
  stage,
  tap,
  Widget,
} from '@/engine'
import { replaceService } from '@/framework/service'
import { BaseUI } from '../base'
import { DialogFrameComponent } from '../frame/DialogFrameComponent'
import { UIManagerLoaders } from '../loading'
import {
  type Described,
  panel as described,
  describePanels,
  OpenAnime,
  UIDataFrameType,
  UIType,
} from '../panels'

const TYPE_RELATIVELY = UIType.TYPE_RELATIVELY
type Values = [first?: unknown, second?: unknown, third?: unknown]
/**
 * `Missing` has no prefab below, so its panel never arrives. `First`, `Second` and `Broken` share
 * the type whose panels take turns.
 */
const panels = describePanels({
  Plain: described<Values>('test/Plain'),
  Missing: described<Values>('test/Missing'),
  Still: described<Values>({ prefab: 'test/Still', openAnime: OpenAnime.None, initType: 1 }),
  Below: described<Values>({ prefab: 'test/Below', uiType: UIType.TYPE_BELOW_UI }),
  First: described<Values>({ prefab: 'test/First', uiType: TYPE_RELATIVELY }),
  Second: described<Values>({ prefab: 'test/Second', uiType: TYPE_RELATIVELY }),
  Broken: described<Values>({ prefab: 'test/Broken', uiType: TYPE_RELATIVELY }),
  Framed: described<Values>({
    prefab: 'test/Framed',
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'Sale', height: 300 },
  }),
  Kept: described<Values>({
    prefab: 'test/Kept',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'Kept' },
  }),
})

/**
 * Makes the names above known to the typed calls, so that `ui.OpenUI('Plain', 1)` compiles.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

const log: string[] = []
const told = () => log.splice(0)
const tell = (what: string, values: unknown) => log.push(`${what} ${JSON.stringify(values)}`)

class TestPanel extends BaseUI {
  override onShow(para: any[]) {
    super.onShow(para)
    tell(this.UIName, para)
    // Thrown after the line is logged, so the log proves that the panel had its turn although it
    // failed.
    if (this.UIName === 'Broken') throw new Error('broken')
    // Closes the panel while it is still being shown, before `OpenUI` has returned.
    if (para[0] === 'nothing to show') this.close()
  }
  /**
   * Comes only after an opening animation: `Plain` logs it, `Still` with `OpenAnime.None` doesn't.
   */
  override onScaleShowFinished(para: any[]) {
    tell('grown', para)
  }
  override reuse() {
    log.push('reuse')
  }
  override unuse() {
    log.push('unuse')
  }
  sell() {
    log.push('sold')
    this.close()
  }
}

/**
 * Logs the frame's title along with the values, so one line such as `in "Sale" [7]` proves that
 * both have arrived.
 */
class Content extends DialogContentComponent {
  override onShow(para: readonly any[]) {
    tell(`in "${this.ownerDialogFrame.dfcTitle.text}"`, para)
  }
}

/**
 * One prefab serves six panels, which the log tells apart by `UIName`. Both buttons call `sell`,
 * and at 200 apart and 100 wide they don't overlap.
 */
const panel = prefab(() => (
  <Node name="panel">
    <Widget top={0} bottom={0} left={0} right={0} />
    <TestPanel />
    {['sell', 'gift'].map((name, place) => (
      <Node name={name} x={place * 200} width={100} height={100}>
        <Button clickEvents={[on(TestPanel, 'sell')]} />
      </Node>
    ))}
  </Node>
))

/**
 * The box starts at 500 × 500, so a height of 300 can only come from a panel's description.
 */
const frame = prefab(() => {
  const [title, content, box] = [ref(Label), ref(Node), ref(Node)]
  return (
    <Node name="frame">
      <DialogFrameComponent dfcTitle={title} dfcContent={content} dfcFrame={box} />
      <Node ref={box} width={500} height={500} />
      <Node>
        <Label ref={title} />
      </Node>
      <Node ref={content} />
    </Node>
  )
})

const framed = prefab(() => (
  <Node name="framed">
    <Content />
  </Node>
))

const named = (...names: string[]) => Object.fromEntries(names.map(name => [`test/${name}`, panel]))
const prefabs = {
  ...named('Plain', 'Still', 'Below', 'First', 'Second', 'Broken'),
  'ko_prefab/ui/comm/UIFrameDialog': frame,
  'test/Framed': framed,
  'test/Kept': framed,
}
/**
 * Descriptions leave out the leading folder: `test/Plain` is registered as `ko_prefab/test/Plain`.
 * The frame's path already has it and stays as it is.
 */
const all = Object.fromEntries(
  Object.entries(prefabs).map(([path, made]) => [path.replace('test/', 'ko_prefab/test/'), made]),
)

let canvas: Canvas
let ui: Canvas['ui']

beforeEach(() => {
  canvas = new Canvas(all, ['ui_optimize'])
  ui = canvas.ui
  told()
})

test('a panel opens once, grows, and is gone once it has shrunk', async () => {
  ui.OpenUI('Plain', 2, 'a')
  // Dropped, because the first request is still loading; the log below shows only `[2,"a"]`.
  ui.OpenUI('Plain', 1)
  expect([ui.waiteNode.active, ui.getUIByName('Plain')]).toEqual([true, null])
  await canvas.wait(0.1)
  const node = ui.getUIByUIData('Plain')!
  expect([node.parent, ui.waiteNode.active, told()]).toEqual([ui.popLayer, false, ['Plain [2,"a"]']])
  await canvas.wait(0.3)
  expect([node.scale, node.opacity, told()]).toEqual([1, 255, ['grown [2,"a"]']])

  expect(ui.CloseUI('Plain')).toBe(true)
  // Closing takes effect at once for the caller, but the node lives on until it has shrunk.
  await canvas.wait(0.1)
  expect([node.isValid, told()]).toEqual([true, []])
  await canvas.wait(0.2)
  expect([node.isValid, ui.GetPopViewNum(), ui.CloseUI('Plain')]).toEqual([false, 0, false])
})

test('who waits in vain for a panel is told that there is no connection', async () => {
  const tips = vi.spyOn(ui, 'ShowTips')
  ui.OpenUI('Missing')
  // The spinner stays for 15 seconds by default: it is still there after 14 and gone after 16. The
  // text follows only because the panel is still listed as loading.
  await canvas.wait(14)
  expect([ui.waiteNode.active, tips.mock.calls]).toEqual([true, []])
  await canvas.wait(2)
  expect([ui.waiteNode.active, tips.mock.calls]).toEqual([false, [['101001']]])
})

test('an open panel stays as it is, unless asked for anew; under another one, or on its way out, it makes room for a new one', async () => {
  ui.OpenUI('Plain', 1)
  await canvas.wait(0.4)
  const first = ui.getUIByName('Plain')!
  ui.OpenUI('Plain', 2)
  expect([first.isValid, told()]).toEqual([true, ['Plain [1]', 'grown [1]']])
  ui.openAnew('Plain', 2)
  await canvas.wait(0.4)
  expect([first.isValid, told()]).toEqual([false, ['Plain [2]', 'grown [2]']])
  const other = ui.getUIByName('Plain')!

  // Covers `Plain`, so that the next request for it replaces the covered node instead of being
  // ignored.
  ui.OpenUI('Still', 3)
  await canvas.wait(0.1)
  ui.OpenUI('Plain', 4)
  await canvas.wait(0.4)
  const second = ui.getUIByName('Plain')!
  expect([other.isValid, ui.topPanel!._para, told()]).toEqual([
    false,
    [4],
    ['Still [3]', 'Plain [4]', 'grown [4]'],
  ])

  // The panel is still shrinking when it is asked for again. The two that count afterwards are
  // `Still` and the new `Plain`.
  ui.CloseUI('Plain')
  ui.OpenUI('Plain', 5)
  await canvas.wait(0.4)
  expect([second.isValid, ui.GetPopViewNum(), told()]).toEqual([false, 2, ['Plain [5]', 'grown [5]']])
})

test('what comes by itself waits for what the player sees, one after the other', async () => {
  // Both are registered before `Plain` is opened, yet `Plain` comes first, because panels that
  // come by themselves are only scheduled and not opened within the call.
  for (const name of ['Framed', 'Still'] as const) ui.openWhenClear(() => ui.OpenUI(name, name))
  ui.OpenUI('Plain')
  // Each round closes the panel on top, which clears the way for the next one.
  const open = async () => {
    await canvas.wait(0.4)
    const { UIName } = ui.topPanel!
    ui.CloseUI(UIName as 'Plain')
    return [UIName, ui.GetPopViewNum()]
  }
  expect([await open(), await open(), await open()]).toEqual([
    ['Plain', 1],
    ['Framed', 1],
    ['Still', 0],
  ])
})

test('after the store has been filled anew every open panel shows what it showed, but for those that close', async () => {
  ui.OpenUI('Plain', 1)
  ui.OpenUI('Still', 2)
  ui.OpenUI('Framed', 7)
  await canvas.wait(0.4)
  told()
  // `Plain` is still shrinking when the panels are renewed and must not be drawn again; the other
  // two repeat `onShow` with the values they were opened with.
  ui.CloseUI('Plain')
  ui.renewPanels()
  await canvas.wait(0.1)
  expect(told()).toEqual(['Still [2]', 'in "Sale" [7]'])
})

test('one tap closes and acts, whatever else the fingers touch meanwhile', async () => {
  ui.OpenUI('Plain')
  ui.OpenUI('Below')
  await canvas.wait(0.4)
  const node = ui.getUIByName('Plain')!
  const [sell, gift] = [node.find('sell')!, node.find('gift')!]
  told()
  // This finger stays down on `gift` while another taps `sell`, and lifts once the panel is
  // closing. Two more taps follow during the shrinking, and still only one sale is logged.
  const second = press(gift)
  tap(sell)
  second.lift()
  tap(sell)
  await canvas.wait(0.1)
  tap(sell)
  await canvas.wait(0.3)
  expect(told()).toEqual(['sold'])
})

test('a panel that is closed on its way never shows, nor does one that finds nothing to show', async () => {
  ui.OpenUI('Plain')
  // False, as no panel is open yet, but the pending request is cancelled: otherwise the next one
  // would be dropped and `again` never logged.
  expect(ui.CloseUI('Plain')).toBe(false)
  ui.OpenUI('Plain', 'again')
  await canvas.wait(0.1)
  expect(told()).toEqual(['Plain ["again"]'])
  ui.CloseAllUI()
  // The prefab is loaded by now, so the panel opens and closes within this call and the log can be
  // read without waiting.
  ui.OpenUI('Plain', 'nothing to show')
  expect([told(), ui.GetPopViewNum(), ui.getUIByName('Plain')]).toEqual([
    ['Plain ["nothing to show"]'],
    0,
    null,
  ])
})

test('a change of scene ends the wait for panels that no longer come', () => {
  ui.OpenUI('Plain')
  // Drops the pending load, so its callback can't hide the spinner any more; `CloseAllUI` has to.
  UIManagerLoaders.clear()
  ui.CloseAllUI()
  expect([ui.waiteNode.active, ui.waitMask.active]).toEqual([false, false])
})

test.each([
  ['CloseUI', () => ui.CloseUI('First')],
  ['Close', () => ui.Close('First')],
  ['LastCloseUI', () => ui.LastCloseUI('First')],
  ['CloseAllUI', () => ui.CloseAllUI()],
])('panels that show one at a time follow each other after %s', async (_, close) => {
  ui.OpenUI('First', 1)
  ui.OpenUI('Broken', 2)
  // A turn keeps a single argument, so the 5 is lost, and the request after this one is dropped
  // because `Second` already waits.
  ui.OpenUI('Second', 4, 5)
  ui.OpenUI('Second', 6)
  await canvas.wait(0.1)
  expect(told()).toEqual(['First [1]'])
  close()
  await canvas.wait(0.5)
  // `Broken` fails and gives up its turn by itself. Even `CloseAllUI` leaves the waiting panels
  // their turns.
  expect(told().filter(line => !line.startsWith('grown'))).toEqual(['Broken [2]', 'Second [4]'])
  expect(ui.popLayer.children.map(node => node.getComponent(BaseUI)!.UIName)).toEqual(['Second'])
})

test('where the server has it on, a closed panel is kept and comes back at once', async () => {
  ui.OpenUI('Still', 1)
  await canvas.wait(0.1)
  const node = ui.getUIByName('Still')
  ui.CloseUI('Still')
  ui.OpenUI('Still', 2)
  // The same node returns without any wait. The server's switch isn't enough for this: `Plain`,
  // described without the options of `Still`, is destroyed in the first test although the switch
  // is on.
  expect([ui.getUIByName('Still'), told()]).toEqual([node, ['Still [1]', 'unuse', 'reuse', 'Still [2]']])

  // Without the switch neither `unuse` nor `reuse` is logged, and the node is destroyed shortly
  // after closing rather than within the call.
  canvas = new Canvas(all)
  canvas.ui.OpenUI('Still', 3)
  await canvas.wait(0.1)
  const other = canvas.ui.getUIByName('Still')!
  canvas.ui.CloseUI('Still')
  expect([other.isValid, told()]).toEqual([true, ['Still [3]']])
  await canvas.wait(0.1)
  expect(other.isValid).toBe(false)
})

test('a frame takes title and size from the description, and hands the content what the panel was opened with', async () => {
  ui.OpenUI('Framed', 7)
  await canvas.wait(0.2)
  const open = ui.getUIByName('Framed')!.getComponent(DialogFrameComponent)!
  expect([open.dfcFrame!.size, told()]).toEqual([{ width: 500, height: 300 }, ['in "Sale" [7]']])
})

test('a panel begins below a tall phone’s notch, but lets no touch pass there', async () => {
  const phone = screen.frame
  screen.resize({ width: 500, height: 1100 })
  const map = new Node('map')
  map.setSize(5000, 5000)
  map.on('touch-start', () => log.push('map'))
  stage.scene!.addChild(map)
  const { width, height } = screen.visible
  // Ten units below the upper edge, in the strip that the panel leaves free. The map hears the
  // first touch but not the second, made with the panel open.
  const touch = () => new Finger({ x: width / 2, y: height - 10 }).lift()
  touch()
  ui.OpenUI('Still')
  await canvas.wait(0.5)
  touch()
  expect([ui.getUIByName('Still')!.height < height, told()]).toEqual([true, ['map', 'Still []']])
  screen.resize(phone)
})

test('a content is shown once for each opening of its frame, also when that was put away meanwhile', async () => {
  // The first round loads the prefabs. In later rounds the frame exists as soon as `OpenUI`
  // returns, so `then` can reach it before the content is shown.
  const open = async (value: number, then?: (frame: DialogFrameComponent) => void) => {
    ui.OpenUI('Kept', value)
    then?.(ui.getUIByName('Kept')!.getComponent(DialogFrameComponent)!)
    await canvas.wait(0.1)
    ui.CloseUI('Kept')
    return told()
  }
  expect(await open(1)).toEqual(['in "Kept" [1]'])
  expect(await open(2, frame => frame.onShow([3]))).toEqual(['in "Kept" [3]'])
  expect(await open(4, () => ui.CloseUI('Kept'))).toEqual(['in "Kept" [4]'])
})

test('a panel below all others stands in the scene; Android’s back key closes all panels, and other phones have none', async () => {
  let isAndroid = false
  replaceService('platform', { isAndroid: () => isAndroid, isPad: () => false })
  const scene = new Node('Canvas')
  stage.scene!.addChild(scene)
  // The number of panels that survive the back key: 2 in the first round, without Android, and 0
  // in the second. `Below` isn't counted among them, as it stands in the scene.
  for (const left of [2, 0]) {
    for (const name of ['Below', 'Plain', 'Still'] as const) ui.OpenUI(name)
    await canvas.wait(0.4)
    expect(scene.childCount).toBe(1)
    keys.press(BACK_KEY)
    await canvas.wait(0.4)
    expect([scene.childCount, ui.GetPopViewNum()]).toEqual([Math.min(left, 1), left])
    ui.CloseAllUI()
    isAndroid = true
  }
  ui.OpenUI('Below')
  // Removes the panel without the manager's doing, as the end of a scene would; it must still open
  // again.
  scene.destroyChildren()
  await canvas.wait(0.1)
  ui.OpenUI('Below')
  expect(scene.childCount).toBe(1)
})

test('on a screen of a tablet’s shape a panel is smaller, yet fills the screen; a resized window refits it', async () => {
  const phone = screen.frame
  replaceService('platform', { isAndroid: () => false, isPad: () => screen.frame.width > 700 })
  const seen = () => {
    const panel = ui.getUIByName('Still')!
    return `${panel.scale.toFixed(2)} × ${Math.round(panel.width)}`
  }
  const { width } = screen.visible
  ui.OpenUI('Still')
  await canvas.wait(0.1)
  expect(seen()).toBe(`1.00 × ${Math.round(width)}`)
  screen.resize({ width: 750, height: 1000 })
  // A panel scaled to 0.75 has to be wider by the inverse to fill the screen: 1000 units cover
  // 750.
  expect(seen()).toBe(`0.75 × ${Math.round(screen.visible.width / 0.75)}`)
  // Kept panels are shown again with the margins that they had.
  ui.CloseUI('Still')
  // Resized while the panel is put away, so the refit has to happen when it comes back.
  screen.resize(phone)
  ui.OpenUI('Still')
  await canvas.wait(0.1)
  expect(seen()).toBe(`1.00 × ${Math.round(width)}`)
})
