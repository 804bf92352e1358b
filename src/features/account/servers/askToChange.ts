import { LOCAL } from '@/core/local'
import { CONFIRM, tip } from '@/ui'
import type { Asker } from '@/ui/controls'
import { changeServer, type Target } from './changeServer'

/** Asks whether to move to the server, and says so if a new character begins there. */
export function askToChange(target: Target, asker: Asker): void {
  if (!target.url) return tip('110038')
  const question =
    LOCAL.getText('110040', target.serverId) + (target.uid === 0 ? LOCAL.getText('110041') : '')
  const change = () => asker.through(settled => changeServer.SendChangeServer(target, settled))
  CONFIRM.ShowView(question, LOCAL.getText('110042'), asker, change)
}
