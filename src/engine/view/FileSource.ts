import { Texture as GpuTexture, ImageSource, type WebGLRenderer } from 'pixi.js'
import { type ImageFile, imageFiles } from '../assets/ImageFile'

/**
 * A file's copy on the graphics card. It outlives the release of the image, so hidden views can keep their pictures:
 * when one of them is drawn again, the image is fetched anew.
 */
export class FileSource extends ImageSource {
  constructor(readonly file: ImageFile) {
    super({ resource: file.source as ImageBitmap })
  }

  arrived(): void {
    this.resource = this.file.source as ImageBitmap
    onReturn()
  }

  released(): void {
    this.unload()
    this.resource = null as never
  }
}

let onReturn = () => {}

/** Notes which files each frame draws from. `redraw` is called when a released image is back. */
export function watchFiles({ texture: textures }: WebGLRenderer, redraw: () => void): void {
  onReturn = redraw
  const bind = textures.bind.bind(textures)
  textures.bind = (texture, place) => {
    const source = texture?.source
    if (!(source instanceof FileSource)) return bind(texture, place)
    source.file.want()
    bind(source.resource ? texture : GpuTexture.EMPTY, place)
  }
}

/** In bytes. */
export interface PictureMemory {
  /** All that lies on the graphics card, texts included. */
  textures: number
  /** The decoded images of files, and how many those are. */
  decoded: number
  files: number
}

export function pictureMemory({ texture }: WebGLRenderer): PictureMemory {
  // The renderer leaves gaps in its list.
  const sizes = texture.managedTextures.map(source =>
    source ? source.pixelWidth * source.pixelHeight * 4 : 0,
  )
  return {
    textures: sizes.reduce((sum, size) => sum + size, 0),
    decoded: imageFiles.bytes,
    files: imageFiles.count,
  }
}
