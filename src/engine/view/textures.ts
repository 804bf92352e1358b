import { Texture as GpuTexture, ImageSource, type TextureSource } from 'pixi.js'
import type { Texture } from '../assets/Texture'
import { Change, markChanged } from '../node/changes'
import { FileSource } from './FileSource'
import type { NodeView } from './mirror/NodeView'

/** Textures of the same canvas share one copy on the graphics card. */
const sources = new WeakMap<object, ImageSource>()
/** Views that are painted again when their picture has come. */
const waiting = new WeakMap<Texture, Set<NodeView>>()

/** The renderer's texture, or null while its file is under way; the view is painted again when it has come. */
export function gpuTexture(texture: Texture, view: NodeView): GpuTexture | null {
  if (!texture.source) {
    if (texture.url) waitFor(texture, view)
    return null
  }
  texture.file?.touch()
  const known = texture.mirror as GpuTexture | undefined
  const source = known?.source ?? sourceOf(texture)
  applyStyle(texture, source)
  return known ?? (texture.mirror = new GpuTexture({ source }))
}

function applyStyle(texture: Texture, source: TextureSource) {
  const scaleMode = texture.pixelated ? 'nearest' : 'linear'
  const addressMode = texture.repeat ? 'repeat' : 'clamp-to-edge'
  if (source.scaleMode === scaleMode && source.addressMode === addressMode) return
  source.scaleMode = scaleMode
  source.addressMode = addressMode
  source.style.update()
}

function sourceOf({ file, source: canvas }: Texture): ImageSource {
  if (file) return (file.mirror ??= new FileSource(file)) as FileSource
  const resource = canvas as object
  let source = sources.get(resource)
  if (!source) {
    source = new ImageSource({ resource: resource as ImageBitmap })
    sources.set(resource, source)
  }
  return source
}

function waitFor(texture: Texture, view: NodeView) {
  const views = waiting.get(texture)
  if (views) {
    views.add(view)
    return
  }
  const first = new Set([view])
  waiting.set(texture, first)
  texture.want(() => {
    waiting.delete(texture)
    for (const { node } of first) markChanged(node, Change.Content)
  })
}
