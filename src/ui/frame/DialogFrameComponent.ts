import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { DialogContentComponent } from '@/display/component'
import { instantiate, type Label, type Node, type Prefab, type Sprite } from '@/engine'
import { BaseUI, keepChoices } from '../base'
import { UIManagerLoaders } from '../loading'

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
  /** Token of the pending load; cleared when the frame closes. */
  private loading: object | null = null

  override onShow(para: any[]): void {
    super.onShow(para)
    this.showParams = para
    const { icon, title, width, height } = this.dataInfo?.frameOptions ?? {}
    if (title) this.dfcTitle.text = LOCAL.getText(title)
    if (this.dfcIcon) this.dfcIcon.node.active = icon !== undefined
    if (icon) UpdateSpriteFrame(`icon/${icon}`, this.dfcIcon)
    if (this.dfcFrame && width !== undefined) this.fitWidth(this.dfcFrame, width)
    if (this.dfcFrame && height !== undefined) this.dfcFrame.height = height
    if (!this.loading) this.loadResources()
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
    this.loading = null
    if (this.dataInfo?.initType !== 1) this.dfcContent.destroyChildren()
  }

  /** The content is added on a later tick even if it is cached, because it may close its own panel. */
  private loadResources() {
    const loading = {}
    this.loading = loading
    const [kept] = this.dfcContent.children
    const show = (content: () => Node) =>
      this.cpnSetTimeout(() => {
        if (this.loading !== loading) return
        this.loading = null
        this.onContentLoaded(content())
      })
    if (kept) show(() => kept)
    else UIManagerLoaders.load(this.dataInfo!.ownPath, (_, prefab) => show(() => this.addContent(prefab)))
  }

  private addContent(prefab: Prefab): Node {
    const content = instantiate(prefab)
    const component = content.getComponent(DialogContentComponent)
    if (component) component.ownerDialogFrame = this
    this.dfcContent.addChild(content)
    this.AddBtnSound()
    return content
  }

  private onContentLoaded(node: Node) {
    const content = node.getComponent(DialogContentComponent)
    if (!content) return
    this.dialogContent = content
    content.ownerDialogFrame = this
    for (const url of content.needResources ?? []) UIManagerLoaders.load(url, () => {})
    content.onShow(this.showParams)
  }
}
