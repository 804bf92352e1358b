import type { Profile } from '#/protocol/profile'
import { DATA } from '@/data'
import { BACK_KEY, type KeyEvent, type Node, screen, worldBox } from '@/engine'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { PlatformCommon } from '@/platform'
import { BaseUI, UI } from '@/ui'

/** Seconds until the panel has come to rest. */
const BUTTON_DELAY = 0.5
const STYLE = {
  lineHeight: 0,
  backgroundColor: '',
  color: '#ffffff',
  textAlign: 'center',
  fontSize: 16,
  borderRadius: 4,
}

/** Asks for consent. Only a button of the platform's own can give it, so an invisible one lies over `BtnSure`. */
export class UserAuthor extends BaseUI {
  BtnSure!: Node

  private CallBack: (() => void) | undefined
  private ForceAuthor = false
  private WxBtn: ReturnType<typeof PlatformCommon.createUserInfoButton> | undefined
  private isBtnShown = false

  override onShow(para: [callBack: (() => void) | undefined, ForceAuthor: boolean]): void {
    super.onShow(para)
    ;[this.CallBack, this.ForceAuthor] = para
    this.awaitRest()
  }

  override cpnEnable(): void {
    super.cpnEnable()
    screen.on('resize', this.awaitRest, this)
  }

  /** However the panel goes: the platform's button would stay on the screen and take taps. */
  override cpnDisable(): void {
    super.cpnDisable()
    screen.off('resize', this.awaitRest, this)
    this.removeUserInfoBtn()
  }

  /** The platform draws its button above everything, also above a panel that has opened over this one. */
  override cpnUpdate(): void {
    const isOnTop = UI.topPanel === this
    if (!this.WxBtn || isOnTop === this.isBtnShown) return
    this.isBtnShown = isOnTop
    if (isOnTop) this.WxBtn.show()
    else this.WxBtn.hide()
  }

  private awaitRest() {
    this.cpnScheduleOnce(this, this.AddUserInfoBtn, BUTTON_DELAY)
  }

  private removeUserInfoBtn() {
    this.WxBtn?.hide()
    this.WxBtn?.destroy()
    this.WxBtn = undefined
  }

  /** The platform measures in the device's units, from the upper left corner. */
  private AddUserInfoBtn() {
    // After a lost line the panel is shown anew, and another window gives it another place.
    this.removeUserInfoBtn()
    const { x, y, width, height } = worldBox(this.BtnSure)
    const { frame, visible } = screen
    const [across, down] = [frame.width / visible.width, frame.height / visible.height]
    const box = {
      left: x * across,
      top: frame.height - (y + height) * down,
      width: width * across,
      height: height * down,
    }
    this.WxBtn = PlatformCommon.createUserInfoButton({ type: 'text', text: '', style: { ...box, ...STYLE } })
    this.isBtnShown = true
    this.WxBtn?.onTap(
      (result?: { userInfo?: Profile }) => result && this.WxBtn && this.onAnswer(result.userInfo),
    )
  }

  private onAnswer(userInfo?: Profile) {
    let isGranted = false
    try {
      if (userInfo) DATA.UserData.PlayerInfoData.updatePlatformData(userInfo)
      isGranted = Boolean(userInfo)
      service('analytics').PostExtraAction('GrantRet', { ret: isGranted ? 0 : 1 })
    } catch (error) {
      X.error('The profile of the platform could not be stored', error)
    }
    this.CloseView(isGranted)
  }

  /** The back key counts as the button "later". */
  override onKeyDown({ key }: KeyEvent): void {
    if (key === BACK_KEY) this.OnCancleClick()
  }

  OnCancleClick(): void {
    this.CloseView(false)
  }

  private CloseView(success: boolean) {
    const { CallBack, ForceAuthor } = this
    this.close()
    if (success || !ForceAuthor) CallBack?.()
  }
}
