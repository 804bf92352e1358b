/*
 * Sets up an engine without a browser and offers a bare UI canvas on which tests can open panels.
 * Loading the module installs the host, the text measurer and the director once; each new `Canvas`
 * then clears away the previous UI, its services and cached prefabs and starts a scene of its own.
 * Time moves when a test calls `step` or `wait`.
 */
import { allPictures, picture } from '#/assets/art/catalogue'
import { WIDTHS } from '#/assets/fonts/fonts'
import { FWSAssertCaches } from '@/display/assets'
import {
  director,
  FakeHost,
  installAssets,
  installHost,
  installTextMeasurer,
  Label,
  Node,
  outsideWork,
  type Prefab,
  prefab,
  ref,
  Scene,
  stage,
  TableMeasurer,
  Widget,
} from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { UIManager } from '@/ui'
import { CommonTips } from '@/ui/messages/CommonTips'

/**
 * Each name is a property of `UIManager` and, but for the last, also the name of an empty child.
 * `tipsNode` has to stay last, because `canvas` cuts it off and builds it by hand as `TipNode`.
 */
const NODES = [
  'uiLayer',
  'battleLayer',
  'popLayer',
  'flyLayer',
  'tipsLayer',
  'topLayer',
  'maskNode',
  'waiteNode',
  'waitMask',
  'noticeNode',
  'scrollTipsNode',
  'tipsNode',
] as const

const canvas = prefab(() => {
  // One ref for each name ties the manager's property to the node that is built further down.
  const nodes = Object.fromEntries(NODES.map(name => [name, ref(Node)])) as any
  const item = ref(Node)
  return (
    <Node name="UICanvas">
      <Widget top={0} bottom={0} left={0} right={0} />
      <UIManager {...nodes} />
      {NODES.slice(0, -1).map(name => (
        <Node name={name} ref={nodes[name]} active={!name.startsWith('wait') && name !== 'maskNode'}>
          <Widget top={0} bottom={0} left={0} right={0} />
        </Node>
      ))}
      <Node name="TipNode" ref={nodes.tipsNode} active={false}>
        <CommonTips item={item} />
        <Node name="Tips" ref={item} active={false}>
          <Node name="Label">
            <Label />
          </Node>
        </Node>
      </Node>
    </Node>
  )
})

const host = new FakeHost()
installHost(host)
installTextMeasurer(new TableMeasurer(WIDTHS))
director.run()

/**
 * A canvas for panels, and nothing else of the game: for tests of panels that need no server. `prefabs` stand in for
 * those of the game, by path.
 */
export class Canvas {
  readonly ui: UIManager

  constructor(prefabs?: Record<string, Prefab>, switches: string[] = []) {
    // The old manager goes before its services are purged and new ones are put in place.
    UIManager.Instance()?.node.destroy()
    purgeServices()
    FWSAssertCaches.PrefabCaches.clear()
    installAssets({ pictures: { find: picture, paths: allPictures }, ...(prefabs && { prefabs }) })
    // Comes after the purge, which would otherwise take it away. A function counts as switched on
    // if its key is in `switches`.
    replaceService('userData', { FunctionOn: key => switches.includes(key) })
    const scene = new Scene('Home')
    stage.run(scene)
    const node = canvas.instantiate()
    scene.addChild(node)
    this.ui = node.getComponent(UIManager)!
  }

  /** Plays the next frame. */
  step(): void {
    host.advance(1 / director.frameRate)
  }

  /** Modules come between steps of so many seconds. */
  async wait(seconds: number): Promise<void> {
    // A wait of 0.12 seconds takes steps of 0.05, 0.05 and 0.02. The tiny bound keeps a rounding
    // remainder from adding another step.
    for (let left = seconds; left > 1e-9; left -= 0.05) {
      host.advance(Math.min(left, 0.05))
      await outsideWork()
    }
  }
}
