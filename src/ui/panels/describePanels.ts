import { OpenAnime, UIDataInfo, UIType } from './UIDataInfo'

/**
 * All panels by name. A feature describes its own in its `feature.ts`, and anybody opens them by their names; their
 * classes and prefabs load when they are first opened:
 *
 *     import type { DetailDesPanel } from './details/DetailDesPanel'
 *
 *     const panels = describePanels({
 *       DetailDesPanel: panel<DetailDesPanel>({ prefab: 'ui/DetailDesPanel', uiType: UIType.TYPE_TIPS }),
 *     })
 *     declare module '@/ui/panels' {
 *       interface Panels extends Described<typeof panels> {}
 *     }
 *
 *     UI.OpenUI('DetailDesPanel', anchor, name, desc)
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Panels {}

export type PanelName = keyof Panels & string
/** What the manager's operations take: a name, or the description that a panel knows itself by. */
export type Panel = PanelName | UIDataInfo
export type Described<P> = { [Name in keyof P]: P[Name] extends Typed<infer Of> ? Of : [] }
/** What a panel is opened with. */
export type PanelArgs<Name extends PanelName> = ArgsOf<Panels[Name]>

type ArgsOf<Of> = Of extends { onShow(para: infer Args): void } ? Listed<Args> : Listed<Of>
/** An `onShow()`, and one that takes `any[]` as the inherited one does, has declared no arguments and gets none. */
type Listed<Args> = unknown extends Args
  ? []
  : Args extends readonly unknown[]
    ? unknown[] extends Args
      ? []
      : Args
    : never
/** The property exists for the compiler only. */
type Typed<Of> = { readonly typedBy: Of }

type Fields = Pick<
  UIDataInfo,
  'uiType' | 'openAnime' | 'initType' | 'frameOptions' | 'ignorePadAdaptor' | 'isSnapshot'
>
/** `prefab` is its path below `assets/ko_prefab/`; alone, it describes a pop-up that grows. */
type Description = string | ({ prefab: string } & Partial<Fields>)
/** A name that stands for one panel or another. */
type Choice = () => string

const panels = new Map<string, UIDataInfo | Choice>()

/**
 * Gives a description its arguments: `panel<BagPanel>(…)` takes them from the `onShow` of that class. A panel that has
 * no class yet lists them, `panel<[itemId: number]>(…)`; a bare description takes none.
 */
export const panel = <Of extends { onShow(para: never): void } | unknown[]>(
  description: Description | Choice,
) => description as (Description | Choice) & Typed<Of>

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
    isSnapshot,
  }: Partial<Fields> = fields
  const end = prefab.lastIndexOf('/')
  const [folder, name] = [prefab.slice(0, Math.max(0, end)), prefab.slice(end + 1)]
  return new UIDataInfo(name, uiType, folder, openAnime, initType, frameOptions, ignorePadAdaptor, isSnapshot)
}

export function findPanel(panel: Panel | string | null | undefined): UIDataInfo | undefined {
  const found = typeof panel === 'string' ? panels.get(panel) : panel
  return typeof found === 'function' ? findPanel(found()) : (found ?? undefined)
}

export const panelNames = (): string[] => [...panels.keys()]
