/*
 * Draws one icon by weight, shows it on a node made from a prefab, and handles the click on it.
 * `createAdNode` draws first and then mounts the loaded prefab, after which `resetBtnIcon` can
 * draw again. A click also draws one of the icon's web pages, then opens the other mini program,
 * or previews the page's picture where the platform has no such jump. When the jump or the preview
 * completes, a new icon is drawn.
 */
import { assets, type Node, type Point, Prefab, stage } from '@/engine'
import { click } from '../base/BiLog'
import { guarded, LOGE } from '../base/log'
import { wechat } from '../base/wechat'
import { IconPicture } from './IconPicture'
import { drawByWeight, type Icon, type WebPage } from './icons'

/**
 * The number goes into the click log as the last of an advertisement's values. `None` also keeps
 * the drawn web page out of the log and the preview.
 */
export enum AdType {
  None = 0,
  General = 1,
  Point = 3,
}

/** A host that shows icons supplies it, with the children "adIcon" and "adButton". */
const PREFAB = 'prefabs/adNode'
const USUAL_PATH = '?from=adcross'

/** One promoted icon on the screen. It outlives all scenes. */
export class adNodeClass {
  adIconBtn: Node | null = null
  currentAdInfo: Icon | undefined
  currentWebPage: WebPage | undefined
  private picture: IconPicture | undefined

  constructor(
    readonly adType = AdType.None,
    readonly adInfoList: Icon[] = [],
    readonly adTag = '',
  ) {}

  createAdNode(position: Point): void {
    // A blank on the very first draw leaves no icon, so nothing is loaded or mounted; a later call
    // draws anew.
    this.genRandomFirstAdInfo()
    if (!this.currentAdInfo) return
    if (this.adIconBtn) return this.showAdNode()
    assets.load(PREFAB, Prefab, (error, prefab) => {
      if (!prefab) return LOGE('qnwx.AdManager', String(error))
      // Two calls can both start loading before either has finished. The first to finish mounts
      // its node, and the other does nothing.
      if (!this.adIconBtn) this.mount(prefab.instantiate(), position)
    })
  }

  /** After a blank the icon stays. */
  genRandomFirstAdInfo(): void {
    const drawn = drawByWeight(this.adInfoList, icon => [icon.icon_id, icon.icon_weight])
    this.currentAdInfo = drawn ?? this.currentAdInfo
  }

  genRandomSecondAdInfo(): void {
    const drawn = drawByWeight(this.currentAdInfo?.webpages ?? [], page => [
      page.config_id,
      page.webpage_weight,
    ])
    this.currentWebPage = drawn ?? this.currentWebPage
  }

  adIconNode(): void {
    if (this.currentAdInfo) this.picture?.show(this.currentAdInfo)
  }

  resetBtnIcon(): void {
    if (!this.adIconBtn) return
    this.genRandomFirstAdInfo()
    this.adIconNode()
  }

  onForeGround(): void {
    this.adIconNode()
  }

  showAdNode(): void {
    if (this.adIconBtn) this.adIconBtn.active = true
  }

  hideAdNode(): void {
    if (this.adIconBtn) this.adIconBtn.active = false
  }

  onClickAdIconBtn(): void {
    guarded(
      'AdManager.onClickAdIconBtn',
      () => this.currentAdInfo && this.open(this.currentAdInfo),
      console.log,
    )
  }

  private mount(node: Node, position: Point) {
    const button = node.find('adButton')!
    node.position = position
    stage.scene?.addChild(node)
    stage.keep(node)
    // Marks the icon as mounted: showing, hiding and redrawing have no effect before this is set.
    this.adIconBtn = node
    this.picture = new IconPicture(node.find('adIcon')!, button)
    this.adIconNode()
    button.on('click', () => this.onClickAdIconBtn())
  }

  private open(icon: Icon) {
    this.genRandomSecondAdInfo()
    const page = this.adType === AdType.None ? undefined : this.currentWebPage
    // The defaults keep every value at its place in the log record when there is no web page.
    const { config_id = '0', webpage_url = '', webpage_id = '0' } = page ?? {}
    const values = [icon.icon_id, config_id, webpage_url, icon.toappid, icon.togame, webpage_id, this.adType]
    click('ClickAdBtn', ...values)
    if (globalThis.wx?.navigateToMiniProgram) return this.jump(icon, values)
    // With neither a jump nor a picture to preview, the click just brings another icon.
    if (!webpage_url) return this.resetBtnIcon()
    click('ClickShowQRCode', ...values)
    wechat()?.previewImage({ current: webpage_url, urls: [webpage_url], complete: () => this.resetBtnIcon() })
  }

  private jump({ icon_skip_type, toappid, second_toappid, path: ownPath }: Icon, values: unknown[]) {
    const skipType = Number(icon_skip_type)
    // The type may come as text, since `Number` turns "1" into 1. With another type nothing opens
    // and the icon stays.
    if (skipType !== 1 && skipType !== 2) return console.error('Unsupported skip type! Please Check!')
    const path = ownPath || USUAL_PATH
    // Makes the callback for one outcome. It logs the values gathered at the click, so the redraw
    // that follows can't change them.
    const tell = (outcome: 'Success' | 'Fail') => () => {
      click(`ClickDirectToMiniGame${outcome}`, ...values)
      console.log(`navigateToMiniProgram: ${outcome}`)
    }
    globalThis.wx?.navigateToMiniProgram?.({
      appId: skipType === 1 ? toappid : second_toappid,
      path,
      envVersion: 'release',
      extraData: { from: path },
      success: tell('Success'),
      fail: tell('Fail'),
      // The platform calls this after success and failure alike, so a player who declines the jump
      // also gets a new icon.
      complete: () => this.resetBtnIcon(),
    })
  }
}
