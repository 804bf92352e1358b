// Makes pictures and textures when they are asked for. Three steps are kept in the store, each by its inputs:
//   a group's layout, by the code of its families · a picture's pixels, by its SVG · a texture, by its pixels and places
// After a change to a family its SVGs are written again, which is cheap; only those that differ are rendered.
import { setTimeout as pause } from 'node:timers/promises'
import sharp from 'sharp'
import type { PictureManifest } from '@/engine/assets/pictures'
import { allPictures, picture, scaleOf, sourceOf } from '../catalogue'
import { type Family, groupOf, type Recipe } from '../families/family'
import { contactSheets } from './contact'
import { type Layout, layOut } from './layOut'
import { type Drawn, render } from './render'
import { hashOf, Store } from './Store'
import { type Sheet, writeSheet } from './sheets'
import { answer, type Priority, Workers } from './Workers'

/** Pictures a task. An even number, because a thing and its shadow come from one drawing. */
const BATCH = 4
/** Milliseconds without a page's request before the background goes on: a page that loads needs the cores itself. */
const CALM = 10_000
/** Milliseconds that the background waits for the first page. */
const BEFORE_PAGE = 60_000
/** The groups that every start shows. */
const AT_START = /^(title|kit|home-[\w-]+)$/

/** Hashes of code, each with all that it imports. */
export interface Stamps {
  family(family: Family): string
  render: string
  layOut: string
  sheets: string
}

type Task = { store: string } & ({ draw: string[]; stamp: string } | { sheet: Sheet })
answer(async (task: Task) => {
  const store = new Store(task.store)
  if ('sheet' in task) return writeSheet(task.sheet, store)
  const drawOne = (path: string) => {
    const source = sourceOf(path)
    const original = { svg: picture(path)!.svg(), scale: scaleOf(source), keepsBorder: !!source.family.apart }
    return render(original, store, task.stamp).catch(error => {
      throw new Error(`${path}: ${error.message}`)
    })
  }
  return Promise.all(task.draw.map(drawOne))
})

interface Group extends Priority {
  name: string
  paths: string[]
  /** The name of its layout in the store. */
  record: string
  layout?: Layout
  drawing?: Promise<Layout>
}

export class Studio {
  private readonly workers = new Workers()
  private readonly store: Store
  private readonly groups: Group[]
  private readonly groupsByPath = new Map<string, Group>()
  /** The textures of all known layouts, by file. */
  private readonly sheets = new Map<string, Sheet & Priority & { writing?: Promise<void> }>()
  private isRetired = false
  /** When the background may go on. */
  private calmAt = Date.now() + BEFORE_PAGE

  constructor(
    folder: string,
    private readonly stamps: Stamps,
  ) {
    this.store = new Store(folder)
    const members = new Map<string, string[]>()
    for (const path of allPictures()) {
      const name = groupOf(sourceOf(path).family, path)
      members.set(name, [...(members.get(name) ?? []), path])
    }
    const tools = [this.renderStamp, stamps.layOut, stamps.sheets]
    this.groups = [...members].map(([name, paths]) => {
      const code = new Set(paths.map(path => stamps.family(sourceOf(path).family)))
      const group = { name, paths, record: `${hashOf(...tools, ...code, ...paths)}.json`, isUrgent: false }
      for (const path of paths) this.groupsByPath.set(path, group)
      return group
    })
  }

  /** The pictures that are drawn by now, and the paths of the others. Draws nothing. */
  manifest(): PictureManifest {
    const undrawn = this.groups.filter(group => !this.stored(group)).flatMap(group => group.paths)
    const manifest = manifestOf(this.groups.flatMap(group => group.layout ?? []))
    return undrawn.length > 0 ? { ...manifest, undrawn } : manifest
  }

  /** Draws pictures side by side, each with its group, and returns the manifest of those groups. */
  async draw(paths: string[]): Promise<PictureManifest> {
    const groups = paths.flatMap(path => this.groupsByPath.get(path) ?? [])
    const layouts = await Promise.all(groups.map(group => this.layout(group, true)))
    return manifestOf(layouts)
  }

  /** Where a texture that a manifest has named lies on disk. Writes it first if need be. */
  async texture(file: string, isUrgent = true): Promise<string | undefined> {
    if (this.store.has(file)) return this.store.path(file)
    const sheet = this.sheets.get(file)
    if (!sheet) return undefined
    this.hurry(sheet, isUrgent)
    sheet.writing ??= this.run<void>({ store: this.store.folder, sheet }, sheet).finally(() => {
      sheet.writing = undefined
    })
    await sheet.writing
    return this.store.path(file)
  }

  /** Draws and packs the families with these names, or all, at full speed. */
  async finish(families: string[] = []): Promise<PictureManifest> {
    const isMeant = (path: string) => families.length === 0 || families.includes(sourceOf(path).family.name)
    const groups = this.groups.filter(group => group.paths.some(isMeant))
    try {
      return manifestOf(await Promise.all(groups.map(group => this.complete(group, true))))
    } finally {
      this.workers.dismiss()
    }
  }

  /** Draws what every start shows, at full speed. */
  async drawStart(report: (error: unknown) => void): Promise<void> {
    const groups = this.groups.filter(group => AT_START.test(group.name))
    await Promise.all(groups.map(group => this.complete(group, true).catch(report)))
  }

  /** Draws what the start shows, then the rest while no page is loading. */
  async drawAhead(report: (error: unknown) => void): Promise<void> {
    await this.drawStart(report)
    const rest = this.groups.values()
    const lane = async () => {
      for (const group of rest) {
        while (Date.now() < this.calmAt) await pause(1000)
        if (this.isRetired) return
        await this.complete(group, false).catch(report)
      }
    }
    await Promise.all([lane(), lane(), lane(), lane()])
  }

  /** Holds the background back. Call it for every request of a page, whether or not it asks for a picture. */
  pageAsks(): void {
    this.calmAt = Date.now() + CALM
  }

  /** Stops drawing ahead: the code has changed, and another studio takes over. */
  retire(): void {
    this.isRetired = true
  }

  /** Writes one PNG a family into the folder; returns their names. */
  async contactSheets(folder: string, families: string[]): Promise<string[]> {
    return contactSheets(await this.finish(families), this.store.folder, folder)
  }

  private get renderStamp() {
    return hashOf(this.stamps.render, sharp.versions.sharp)
  }

  private async complete(group: Group, isUrgent: boolean) {
    const layout = await this.layout(group, isUrgent)
    await Promise.all(layout.sheets.map(({ file }) => this.texture(file, isUrgent)))
    return layout
  }

  private async layout(group: Group, isUrgent: boolean): Promise<Layout> {
    const known = this.stored(group)
    if (known) return known
    this.hurry(group, isUrgent)
    group.drawing ??= this.drawGroup(group).finally(() => {
      group.drawing = undefined
    })
    return group.drawing
  }

  private stored(group: Group): Layout | undefined {
    if (group.layout) return group.layout
    group.layout = this.store.record<Layout>(group.record)
    for (const sheet of group.layout?.sheets ?? [])
      if (!this.sheets.has(sheet.file)) this.sheets.set(sheet.file, { ...sheet, isUrgent: false })
    return group.layout
  }

  private async drawGroup(group: Group): Promise<Layout> {
    // Paths that share a recipe are drawn once.
    const originals = new Map<Recipe, string>(group.paths.map(path => [sourceOf(path).recipe, path]))
    const paths = [...originals.values()]
    const batches = Array.from({ length: Math.ceil(paths.length / BATCH) }, (_, i) => {
      const draw = paths.slice(i * BATCH, (i + 1) * BATCH)
      return this.run<Drawn[]>({ store: this.store.folder, draw, stamp: this.renderStamp }, group)
    })
    const results = (await Promise.all(batches)).flat()
    const resultOf = (path: string) => results[paths.indexOf(originals.get(sourceOf(path).recipe)!)]
    const layout = layOut(new Map(group.paths.map(path => [path, resultOf(path)])), this.stamps.sheets)
    this.store.put(group.record, JSON.stringify(layout))
    return this.stored(group)!
  }

  private hurry(job: Priority, isUrgent: boolean) {
    job.isUrgent ||= isUrgent
    this.workers.dispatch()
  }

  private run<Result>(task: Task, priority: Priority) {
    return this.workers.run<Result>(task, priority)
  }
}

/** Groups with equal textures share the file. */
function manifestOf(layouts: Layout[]): PictureManifest {
  const manifest: PictureManifest = { sheets: [], pictures: {} }
  const indices = new Map<string, number>()
  for (const { sheets, pictures } of layouts) {
    for (const { file, width, height } of sheets)
      if (!indices.has(file)) indices.set(file, manifest.sheets.push({ file, width, height }) - 1)
    for (const [path, place] of Object.entries(pictures))
      manifest.pictures[path] = { ...place, sheet: indices.get(sheets[place.sheet].file)! }
  }
  return manifest
}
