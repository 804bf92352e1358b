import { type Prefab, Scene, stage } from '@/engine'

/** One file each, by name; a scene is loaded when it is first shown. */
const files = Object.fromEntries(
  Object.entries(
    import.meta.glob<Prefab>(['./scenes/*.tsx', '/assets/kit/gallery/kit*.tsx', './*.tsx'], {
      import: 'default',
    }),
  ).map(([path, load]) => [path.slice(path.lastIndexOf('/') + 1, -'.tsx'.length), load]),
)

export const sceneNames = Object.keys(files).filter(name => name !== 'index')

export async function showScene(name: string): Promise<void> {
  const prefab = await (files[name] ?? files.index!)()
  const scene = new Scene(name)
  scene.addChild(prefab.instantiate())
  stage.run(scene)
}

/** Also puts it into the page's address. */
export async function goTo(name: string): Promise<void> {
  history.pushState(null, '', `/?gallery=${name}`)
  await showScene(name)
}

export const sceneInAddress = () => new URLSearchParams(location.search).get('gallery') ?? 'index'
