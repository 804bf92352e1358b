import { MvcMsgs } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { ErrorInfo, ErrorUtils } from '@/framework/errors'

const showProgress = (isShown: boolean) => MvcMsgs.send(MvcMsgs.Names.MVC_SHOW_LOADING_PROGRESS, isShown)

/**
 * Asks at the login whether to play with the platform's account or as a guest. An edition that offers the choice puts
 * it into the Login scene and sets the callback; the native one logs in as a guest without asking.
 */
export class LoginAccountPanel extends ComponentBase {
  /** Gets "wx" or "guest". */
  AccountCallBack?: (kind: string) => void

  override cpnEnable(): void {
    showProgress(false)
  }

  override cpnDisable(): void {
    showProgress(true)
  }

  OnBtnClick(_: unknown, kind: string): void {
    try {
      this.AccountCallBack?.(kind)
    } catch (error) {
      ErrorUtils.errorMessage(new ErrorInfo({ funcName: 'OnSureClick', errMsgInfo: error }))
    }
    this.node.destroy()
  }
}
