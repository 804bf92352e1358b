/** Lengths from the sides of a picture, such as the borders that keep their size when it is stretched. */
export type Slice = readonly [left: number, top: number, right: number, bottom: number]

/** A picture's measures in design pixels. */
export interface PictureSize {
  width: number
  height: number
  slice?: Slice
  reach?: Slice
}

/** Where a picture was packed. */
export interface PackedPicture extends PictureSize {
  sheet: number
  /** The rectangle without transparent edges, in texture pixels. */
  x: number
  y: number
  w: number
  h: number
  /** Its upper left corner within the untrimmed picture, in design pixels. */
  ox: number
  oy: number
  /** Texture pixels to a design pixel. */
  scale: number
}

/** The file that tells what the shared textures hold. */
export interface PictureManifest {
  sheets: { file: string; width: number; height: number }[]
  pictures: Record<string, PackedPicture>
  /** Only from the developers' server: pictures that it draws when they are asked for. */
  undrawn?: string[]
}

/** All pictures there are. With sizes alone, everything works but the drawing. */
export interface PictureCatalogue {
  find(path: string): PictureSize | PackedPicture | null | undefined
  paths?(): Iterable<string>
  /** Tells that these will be asked for, so that a server which draws them can do so side by side. */
  prepare?(paths: readonly string[]): void
  /** For callers that can wait: draws a picture without holding up the page, as `find` would. */
  draw?(path: string): Promise<void> | undefined
  sheets?: PictureManifest['sheets']
  /** The address of the folder that holds the sheets. */
  folder?: string
}

export const catalogueOf = ({ sheets, pictures }: PictureManifest, folder: string): PictureCatalogue => ({
  find: path => (Object.hasOwn(pictures, path) ? pictures[path] : null),
  paths: () => Object.keys(pictures),
  sheets,
  folder,
})
