import { type Prefab, Scene, stage } from '@/engine'

/** One file each; a scene is loaded when it is first shown. */
const files = import.meta.glob<Prefab>('./scenes/*.tsx', { import: 'default' })

const fileOf = (name: string) => files[`./scenes/${name}.tsx`]

export const sceneNames = Object.keys(files)
  .map(file => file.slice('./scenes/'.length, -'.tsx'.length))
  .filter(name => name !== 'index')

export async function showScene(name: string): Promise<void> {
  const prefab = await (fileOf(name) ?? fileOf('index')!)()
  const scene = new Scene(name)
  scene.addChild(prefab.instantiate())
  stage.run(scene)
}

/** Also puts it into the page's address. */
export async function goTo(name: string): Promise<void> {
  history.pushState(null, '', name === 'index' ? '/' : `/?gallery=${name}`)
  await showScene(name)
}

export const sceneInAddress = () => new URLSearchParams(location.search).get('gallery') ?? 'index'
