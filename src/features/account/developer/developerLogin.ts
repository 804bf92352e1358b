import type { LoginFlow } from '@/boot/login/LoginFlow'
import { GameTools } from '@/core/tools'
import { setTimer } from '@/engine'
import { LoadManager } from '@/ui'

const RETRY_AFTER = 500

export const developerLogin = {
  /** The developer logs in with the platform's account instead of the name that he typed. */
  usesPlatformAccount: false,

  /** Puts the login node on the flow's canvas. */
  open(flow: LoginFlow): void {
    LoadManager.loadPrefab('ko_prefab/ui/loginNode', (_, prefab) => {
      if (!flow.isLive()) return
      if (!prefab) return void setTimer(() => this.open(flow), RETRY_AFTER)
      const node = prefab.instantiate()
      node.scale = GameTools.tabletScale()
      flow.node.addChild(node)
    })
  },
}
