import { OpenAnime, UIDataInfo, UIType } from './UIDataInfo'

/**
 * All panels by name. A feature describes its own in its `feature.ts`, and anybody opens them by their names; their
 * classes and prefabs load when they are first opened:
 *
 *     const panels = describePanels({
 *       BagPanel: { prefab: 'ui/BagPanel', initType: 1, frameOptions: { frame: Screen, title: '102090' } },
 *       FreeGoldPanel: 'ui/FreeGoldPanel',
 *     })
 *     declare module '@/ui/panels' {
 *       interface Panels extends Described<typeof panels> {}
 *     }
 *
 *     UI.OpenUI('BagPanel', itemId)
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Panels {}

export type PanelName = keyof Panels & string
/** What the manager's operations take: a name, or the description that a panel knows itself by. */
export type Panel = PanelName | UIDataInfo
export type Described<P> = { [Name in keyof P]: UIDataInfo }

type Fields = Pick<UIDataInfo, 'uiType' | 'openAnime' | 'initType' | 'frameOptions' | 'ignorePadAdaptor'>
/** `prefab` is its path below `assets/ko_prefab/`; alone, it describes a pop-up that grows. */
type Description = string | ({ prefab: string } & Partial<Fields>)
/** A name that stands for one panel or another. */
type Choice = () => string

const panels = new Map<string, UIDataInfo | Choice>()

export function describePanels<P extends Record<string, Description | Choice>>(descriptions: P): P {
  for (const [name, description] of Object.entries(descriptions)) {
    if (panels.has(name)) throw new Error(`The panel "${name}" is described twice`)
    panels.set(name, typeof description === 'function' ? description : read(description))
  }
  return descriptions
}

function read(description: Description): UIDataInfo {
  const { prefab, ...fields } = typeof description === 'string' ? { prefab: description } : description
  const {
    uiType = UIType.TYPE_POP,
    openAnime = OpenAnime.Grow,
    initType,
    frameOptions,
    ignorePadAdaptor,
  }: Partial<Fields> = fields
  const end = prefab.lastIndexOf('/')
  const [folder, name] = [prefab.slice(0, Math.max(0, end)), prefab.slice(end + 1)]
  return new UIDataInfo(name, uiType, folder, openAnime, initType, frameOptions, ignorePadAdaptor)
}

export function findPanel(panel: Panel | string | null | undefined): UIDataInfo | undefined {
  const found = typeof panel === 'string' ? panels.get(panel) : panel
  return typeof found === 'function' ? findPanel(found()) : (found ?? undefined)
}

export const panelNames = (): string[] => [...panels.keys()]
