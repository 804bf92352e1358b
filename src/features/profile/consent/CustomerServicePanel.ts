import { GLOBAL } from '@/data'
import { NET, RequestId } from '@/net'
import { PF } from '@/platform'
import { BaseUI } from '@/ui'

/** Subscribes the player to notices. The platform sends them once he has written to the customer service. */
export class CustomerServicePanel extends BaseUI {
  onCheckClick(): void {
    NET.send(RequestId.NOTICE_REGIST, { subscribeType: 1, subscribe: 1 })
    PF.openCustomerService({
      showMessageCard: true,
      sendMessageTitle: ' ',
      sendMessagePath: 'pages/index/index',
      sendMessageImg: `${GLOBAL.ResourceUrl}/Image/openNotice.png`,
    })
    this.close()
  }
}
