import { boot } from '@/boot'
import { usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { FWSEnv } from '@/framework/errors'
import { pageSurroundings } from '@/platform/app/page'
import { installStandInApp } from '@/platform/app/StandInApp'

// Players need no log.
FWSEnv.DEBUG = import.meta.env.DEV
usePage()
installStandInApp(pageSurroundings())
await startView(document.body)
boot()
