import { DialogContentComponent } from '@/display/component'
import { instantiate, type Node, type Prefab } from '@/engine'
import { service } from '@/framework/service'
import { LoadManager, UI } from '@/ui'
import { awaitPictures } from '@/ui/frame/awaitPictures'

const PAGES = ['ko_prefab/__subpack/userInfoNode', 'ko_prefab/__subpack/towerNode']

/** The player's own profile: who he is, and below it his looks. Each page redraws itself whenever it shows. */
export class UserInfoMainPanel extends DialogContentComponent {
  contentNode!: Node

  override onShow(_para: []): void {
    if (this.contentNode.children.length > 0) return
    // After a failed load the dialog stays empty, and its next opening tries again.
    LoadManager.loadResourceArray(PAGES, null, (error, pages) => {
      if (error || !this.isLive() || this.contentNode.children.length > 0) return
      for (const page of pages) this.contentNode.addChild(instantiate(page as Prefab))
      awaitPictures(this.contentNode)
    })
  }

  onSettingClick(): void {
    UI.OpenUI('UserInfoPanel')
  }

  onFriendClick(): void {
    service('userAuthor').CheckAuthor(() => UI.OpenUI('FriendsPanel'))
  }
}
