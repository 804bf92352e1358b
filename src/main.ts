import { boot } from '@/boot'
import { FWSAssertCaches } from '@/display/assets'
import { usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { FWSEnv } from '@/framework/errors'
import { NET } from '@/net'
import { pageSurroundings } from '@/platform/app/page'
import { installStandInApp } from '@/platform/app/StandInApp'

// Players need no log.
FWSEnv.DEBUG = import.meta.env.DEV
usePage()
installStandInApp(pageSurroundings())
await startView(document.body)
boot()
if (import.meta.env.DEV) {
  const { installConsoleTools } = await import('@/framework/console')
  installConsoleTools({ getPrefab: FWSAssertCaches.getPrefab, send: (...request) => NET.send(...request) })
}
