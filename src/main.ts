import { boot } from '@/boot'
import { usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { pageSurroundings } from '@/platform/app/page'
import { installStandInApp } from '@/platform/app/StandInApp'

usePage()
installStandInApp(pageSurroundings())
await startView(document.body)
boot()
