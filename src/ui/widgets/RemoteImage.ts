import { loadPicture } from '@/core/sprite'
import { FWSAssertCaches, GetDynResUrl, RemoteAssetType, RemoteTextureLoader } from '@/display/assets'
import {
  assets,
  fadeIn,
  runAction,
  SizeMode,
  Sprite,
  SpriteFrame,
  screen,
  type Texture,
  worldBox,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { HttpUtils } from '@/framework/http'
import { Str } from '@/framework/tool'
import { LoadManager } from '../loading'

/**
 * Shows a picture that the server names on its node's sprite: by its name or address, or out of an atlas. The resource
 * host has those that don't ship with this version of the game, such as the banner of a new event.
 */
export class RemoteImage extends ComponentBase {
  static showOn(sprite: Sprite, name: string): void {
    const image = sprite.getComponent(RemoteImage) ?? sprite.node.addComponent(RemoteImage)
    image.url = name
  }

  /** Defers loading until the node is on screen. It then loads once and ignores later address changes. */
  loadOnDemand = false
  loadedFadeIn = false
  /** Turn off for pixel art. The setting affects every user of the texture. */
  AntiAlias = true

  private _url = ''
  private _textureUrl = ''
  private _baseUrl = ''
  /** The address being shown or loaded; results for any other address are stale. */
  private wanted = ''
  private hasBegun = false
  private ifSuit = false

  get url(): string {
    return this._url
  }

  /** A picture's name on the resource host or its full address; with `textureUrl` a frame's name. */
  set url(url: string) {
    this._url = url
    this.changed()
  }

  get textureUrl(): string {
    return this._textureUrl
  }

  /** The name of an atlas. */
  set textureUrl(textureUrl: string) {
    this._textureUrl = textureUrl
    this.changed()
  }

  get baseUrl(): string {
    return this._baseUrl
  }

  /** Where the atlas lies, if not on the resource host. */
  set baseUrl(baseUrl: string) {
    this._baseUrl = baseUrl
    this.changed()
  }

  /** Fits pictures that load from now on into the place that the node takes. */
  setSuitNodeSize(ifSuit: boolean): void {
    this.ifSuit = ifSuit
  }

  override cpnEnable(): void {
    this.changed()
  }

  override cpnUpdate(): void {
    if (!this.loadOnDemand || this.hasBegun || this.wanted || !this.isOnScreen()) return
    this.hasBegun = true
    this.loadImage()
  }

  override cpnDestroy(): void {
    this.clearImage()
  }

  loadImage(): void {
    const { address: wanted, sprite, _url, _textureUrl } = this
    if (!sprite || !wanted || wanted === this.wanted) return
    this.wanted = wanted
    if (_textureUrl) this.loadFrame(Str.getFilename(_textureUrl), Str.getFilename(_url))
    else this.loadPicture()
  }

  /** The texture stays with the loader: others may show it. */
  clearImage(): void {
    if (!this.sprite?.spriteFrame) return
    this.sprite.spriteFrame = null
    this.wanted = ''
  }

  private get address(): string {
    return this._textureUrl ? [this._textureUrl, this._url, this._baseUrl].join() : this._url
  }

  /** A picture that comes when its address has changed stays out, and is loaded anew when it is wanted again. */
  private isDue(wanted: string): boolean {
    if (this.wanted !== wanted) return false
    if (this.address !== wanted) this.wanted = ''
    return this.address === wanted
  }

  private get sprite(): Sprite | null {
    return this.node?.isValid ? this.node.getComponent(Sprite) : null
  }

  private changed() {
    if (this.node && !this.loadOnDemand) this.loadImage()
  }

  private isOnScreen(): boolean {
    const { x, y, width, height } = worldBox(this.node)
    return x + width >= 0 && y + height >= 0 && x <= screen.visible.width && y <= screen.visible.height
  }

  private loadFrame(atlas: string, name: string) {
    const { wanted } = this
    this.sprite!.spriteFrame = null
    const known = FWSAssertCaches.getSpriteFrame(name, atlas)
    if (known) return this.show(known)
    const loader = new RemoteTextureLoader({ baseUrl: this._baseUrl, jsonFile: atlas })
    loader.onCompleted = {
      handler: () => {
        const frame = loader.getSpriteFrame(name)
        if (this.isDue(wanted) && frame) this.show(frame)
      },
    }
    loader.begin()
  }

  private loadPicture() {
    const { wanted } = this
    const isAddress = HttpUtils.isUrl(wanted)
    const known = isAddress ? undefined : FWSAssertCaches.getSpriteFrame(wanted)
    if (known) return this.show(known)
    if (!isAddress && assets.has(wanted, SpriteFrame))
      return loadPicture(wanted, frame => this.isDue(wanted) && this.show(frame))
    const address = isAddress ? wanted : GetDynResUrl(wanted, RemoteAssetType.Image)
    LoadManager.load(address, (_, texture) => {
      if (!this.isDue(wanted)) return
      if (texture) this.show(new SpriteFrame(wanted, texture as Texture), this.ifSuit)
      else this.wanted = ''
    })
  }

  private show(frame: SpriteFrame | null, isFitted = false) {
    const { sprite, node } = this
    if (!sprite) return
    if (!this.AntiAlias && frame?.texture) frame.texture.pixelated = true
    const [width, height] = [node.width * node.scaleX, node.height * node.scaleY]
    if (isFitted) sprite.sizeMode = SizeMode.Raw
    sprite.spriteFrame = frame
    if (isFitted) node.setScale(width / node.width, height / node.height)
    if (!this.loadedFadeIn) return
    node.opacity = 0
    runAction(node, fadeIn(0.2))
  }
}
