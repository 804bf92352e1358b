import type { PackedPicture, PictureCatalogue, PictureSize, Slice } from './pictures'
import type { AssetClass, Shelf } from './Shelf'
import { SpriteAtlas } from './SpriteAtlas'
import { SpriteFrame } from './SpriteFrame'
import { after, type Soon } from './soon'
import { Texture } from './Texture'

/** Pictures by path. A folder of pictures is an atlas; its frames are named by their paths within the folder. */
export class PictureShelf implements Shelf {
  private readonly frames = new Map<string, SpriteFrame>()
  private readonly textures = new Map<string, Texture>()
  private readonly atlases = new Map<string, SpriteAtlas>()

  constructor(private readonly catalogue: PictureCatalogue) {}

  paths() {
    return this.catalogue.paths?.() ?? []
  }

  holds(path: string, kind: AssetClass | null) {
    if (kind === SpriteAtlas) return this.atlas(path) !== null
    if (kind === Texture) return this.frame(path) !== null || this.atlas(path) !== null
    return (!kind || kind === SpriteFrame) && this.frame(path) !== null
  }

  get(path: string, kind: AssetClass | null): Soon<object> {
    const frame = kind === SpriteAtlas ? null : this.frame(path)
    const found = frame ?? this.atlas(path)!
    const texture = found.texture!
    // A missing sheet may not keep the island away: its pictures show when it comes.
    if (!frame && kind !== Texture) {
      texture.want()
      return found
    }
    const asset = kind === Texture ? texture : found
    return texture.loaded ? asset : after(texture.load(), () => asset)
  }

  /** Waits until the picture, if it is one, has been drawn. */
  drawn(path: string): Soon<void> {
    return this.catalogue.draw?.(path)
  }

  /** Starts to fetch those of the pictures that exist. */
  prefetch(paths: readonly string[]): void {
    this.catalogue.prepare?.(paths)
    for (const path of paths) this.frame(path)?.texture?.want()
  }

  /** Nothing where there is no such picture. Its texture may still be on its way. */
  frame(path: string): SpriteFrame | null {
    const known = this.frames.get(path)
    if (known) return known
    const picture = this.catalogue.find(path)
    if (!picture) return null
    const frame = 'sheet' in picture ? this.packed(path, picture) : alone(path, picture)
    this.frames.set(path, frame)
    return frame
  }

  private packed(path: string, picture: PackedPicture): SpriteFrame {
    const { x, y, w, h, ox, oy, width, height, scale } = picture
    const rect = { x: x / scale, y: y / scale, width: w / scale, height: h / scale }
    const frame = new SpriteFrame(nameOf(path), this.sheet(picture.sheet, scale), rect)
    frame.originalSize = { width, height }
    frame.offset = { x: ox + rect.width / 2 - width / 2, y: height / 2 - (oy + rect.height / 2) }
    const edges: Slice = [ox, oy, width - ox - rect.width, height - oy - rect.height]
    const fromRect = (sides?: Slice) =>
      sides ? (sides.map((length, side) => length - edges[side]!) as unknown as Slice) : null
    frame.slice = fromRect(picture.slice)
    frame.reach = fromRect(picture.reach)
    return frame
  }

  /** Pictures drawn at different scales see their shared file as textures of different measures, of one image. */
  private sheet(index: number, scale: number): Texture {
    const key = `${index} ${scale}`
    const known = this.textures.get(key)
    if (known) return known
    const { file, width, height } = this.catalogue.sheets![index]!
    const texture = new Texture(`${this.catalogue.folder}${file}`, width / scale, height / scale, scale)
    this.textures.set(key, texture)
    return texture
  }

  private atlas(folder: string): SpriteAtlas | null {
    const known = this.atlases.get(folder)
    if (known) return known
    const start = `${folder}/`
    const paths = [...this.paths()].filter(path => path.startsWith(start))
    if (paths.length === 0) return null
    const atlas = new SpriteAtlas(folder, this.frame(paths[0]!)!.texture)
    for (const path of paths) atlas.addSpriteFrame(path.slice(start.length), this.frame(path)!)
    this.atlases.set(folder, atlas)
    return atlas
  }
}

/** A picture of which only the size is known. */
function alone(path: string, { width, height, slice, reach }: PictureSize): SpriteFrame {
  const frame = new SpriteFrame(nameOf(path), new Texture('', width, height))
  frame.slice = slice ?? null
  frame.reach = reach ?? null
  return frame
}

const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1)
