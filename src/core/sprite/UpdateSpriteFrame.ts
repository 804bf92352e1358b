import {
  assets,
  download,
  host,
  instantiate,
  localDate,
  type Node,
  Prefab,
  type Sprite,
  SpriteFrame,
} from '@/engine'
import { X } from '@/framework/errors'
import { HttpUtils } from '@/framework/http'
import { service } from '@/framework/service'
import { verifyComponent, verifyNode } from '../tools/valid'
import { fixIconUrl, GetIconURL } from './headPictures'
import { loadPicture, wantPicture } from './pictures'

type Maybe<T> = T | null | undefined

const FILE_NAME = /^[\w.-]+$/

/** Shows a picture that ships with the game, and then calls back. One that this client lacks leaves the sprite empty. */
export function UpdateSpriteFrame(path: Maybe<string>, sprite: Maybe<Sprite>, callback?: () => void): void {
  if (!path) return
  if (!sprite) return X.log(`UpdateSpriteFrame sprite is nul ${path}`)
  const wanted = wantPicture(sprite)
  loadPicture(path, frame => {
    if (!wanted()) return
    try {
      sprite.spriteFrame = frame
      if (frame) callback?.()
    } catch (error) {
      X.log(`UpdateSpriteFrame ${path}`, ' catch:', error)
    }
  })
}

/**
 * Shows a player's avatar, named by its address or, if it is one of the game's, by its file's name. Other players choose these:
 * anything else shows the default.
 */
export function UpdateSpriteFrameByWXUrl(
  address: Maybe<string>,
  sprite: Maybe<Sprite>,
  defaultPath = '',
): void {
  const known = address && service('global').UserIconDic.get(address)
  if (known) {
    if (sprite) show(sprite, known)
    return
  }
  const url = addressOf(address ?? '')
  if (sprite) wantPicture(sprite)
  if (!url) return UpdateSpriteFrame(defaultPath, sprite)
  X.log('UpdateSpriteFrameByWXUrl:', url)
  UpdateSpriteFrameByUrl(url, sprite, defaultPath)
}

/** Shows a remote picture, or the default when it doesn't come. */
export function UpdateSpriteFrameByUrl(
  address: Maybe<string>,
  sprite: Maybe<Sprite>,
  defaultPath = '',
): void {
  if (!verifyComponent(sprite) || !address) {
    UpdateSpriteFrame(defaultPath, sprite)
    return X.log('updateSprite sprite is nul::', address)
  }
  const wanted = wantPicture(sprite)
  download(ofToday(address), (error, texture) => {
    if (error) X.info(`UpdateSpriteFrameByUrl fail: ${address}`, error)
    if (!wanted()) return
    if (!texture) return UpdateSpriteFrame(defaultPath, sprite)
    const frame = new SpriteFrame(address, texture)
    service('global').UserIconDic.set(address, frame)
    sprite.spriteFrame = frame
  })
}

/** Adds a prefab's copy to a node. */
export function UpdatePrefabNode(path: Maybe<string>, parent: Maybe<Node>): void {
  if (!path) return
  if (!parent) return X.log('UpdatePrefabNode perfab is nul::', path)
  assets.load(path, Prefab, (error, prefab) => {
    if (!prefab) return X.error(`failed to load ${path}: ${error?.message}`)
    if (verifyNode(parent)) parent.addChild(instantiate(prefab))
  })
}

function show(sprite: Sprite, frame: SpriteFrame) {
  wantPicture(sprite)
  sprite.spriteFrame = frame
}

/** Empty when it names no picture. */
function addressOf(avatar: string): string {
  if (/^https?:/.test(avatar)) return HttpUtils.isUrl(avatar) ? fixIconUrl(avatar) : ''
  return FILE_NAME.test(avatar) ? GetIconURL(avatar) : ''
}

/** Adds the day to the address, so that a changed avatar is refetched daily. */
function ofToday(address: string): string {
  const today = localDate(host().now())
  return `${address}${address.includes('?') ? '&' : '?'}t=${today.getUTCDate()}.jpg`
}
