import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { LocalAssertLoader } from '@/display/assets'
import { DialogContentComponent } from '@/display/component'
import { instantiate, type Label, type Node, Prefab, type Sprite } from '@/engine'
import { BaseUI, keepChoices } from '../base'
import { UIManagerLoaders } from '../loading'
import { awaitPictures } from './awaitPictures'

/** The title plate's share of the frame's width. */
const PLATE_SHARE = 0.78

/** The standard frame of a panel: shows the title, loads the content and passes it the opening arguments. */
export class DialogFrameComponent extends BaseUI {
  /** Only a whole screen has one. */
  dfcIcon: Sprite | null = null
  dfcTitle!: Label
  /** Holds the content as its only child. */
  dfcContent!: Node
  /** Takes the size that the panel's description gives; a whole screen has none. */
  dfcFrame: Node | null = null
  showParams: any[] = []
  dialogContent: DialogContentComponent | null = null
  /** The content has been asked for since the frame came or was last disabled. */
  private isFilled = false
  /** The content has come and has got the arguments. */
  private isShown = false

  override onShow(para: any[]): void {
    super.onShow(para)
    this.showParams = para
    const { icon, title, width, height } = this.dataInfo?.frameOptions ?? {}
    if (title) this.dfcTitle.text = LOCAL.getText(title)
    if (this.dfcIcon) this.dfcIcon.node.active = icon !== undefined
    if (icon) UpdateSpriteFrame(`icon/${icon}`, this.dfcIcon)
    if (this.dfcFrame && width !== undefined) this.fitWidth(this.dfcFrame, width)
    if (this.dfcFrame && height !== undefined) this.dfcFrame.height = height
    if (!this.isFilled) this.fill()
    else if (this.isShown) this.dialogContent!.onShow(para)
  }

  /** Content that is still loading will be new anyway. */
  override renew(): void {
    const content = this.dialogContent
    if (!content?.isLive()) return
    if (content.renew) content.renew()
    else keepChoices(this.node, () => content.onShow(this.showParams))
  }

  /** On a narrow frame the title's plate would reach under the close button. */
  private fitWidth(frame: Node, width: number) {
    frame.width = width
    const plate = frame.find('title')
    if (plate) plate.scale = Math.min(1, (PLATE_SHARE * width) / plate.width)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.isFilled = this.isShown = false
    if (this.dataInfo?.initType !== 1) this.dfcContent.destroyChildren()
  }

  /**
   * The content is added on a later tick even if it is cached, because it may close its own panel. A frame that is kept
   * for the next opening also takes content that comes after its closing. Without its content a frame stays empty, until
   * the next opening asks for it again.
   */
  private fill() {
    this.isFilled = true
    const loader = new LocalAssertLoader(this.dataInfo!.ownPath, Prefab)
    const show = () => {
      if (!this.isLive()) return
      this.onContentLoaded(this.dfcContent.children[0] ?? this.addContent(loader.resource as Prefab))
    }
    loader.onCompleted = { handler: () => this.cpnSetTimeout(show) }
    loader.begin()
  }

  private addContent(prefab: Prefab): Node {
    const content = instantiate(prefab)
    const component = content.getComponent(DialogContentComponent)
    if (component) component.ownerDialogFrame = this
    this.dfcContent.addChild(content)
    return content
  }

  private onContentLoaded(node: Node) {
    const content = node.getComponent(DialogContentComponent)
    if (!content) return
    this.dialogContent = content
    content.ownerDialogFrame = this
    for (const url of content.needResources ?? []) UIManagerLoaders.load(url, () => {})
    this.isShown = true
    content.onShow(this.showParams)
    // It may have closed its panel.
    if (this.isLive()) awaitPictures(this.dfcContent)
  }
}
