import { askAhead, boot } from '@/boot'
import { EventId } from '@/core/const'
import { GLOBAL } from '@/data'
import { FWSAssertCaches } from '@/display/assets'
import { stage } from '@/engine'
import { catchStepsBack, usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { FWSEnv } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { NET } from '@/net'
import { pageSurroundings } from '@/platform/app/page'
import { installStandInApp } from '@/platform/app/StandInApp'

// Players need no log.
FWSEnv.DEBUG = import.meta.env.DEV
GLOBAL.isDevelop = import.meta.env.DEV
GLOBAL.skipsWelcome = ['quiet', 'still'].some(word => new URLSearchParams(location.search).has(word))
usePage()
// No top-level await: the chunks that the start loads import this one, and would wait for it for ever.
void start()

async function start() {
  await installEdition()
  askAhead()
  await startView(document.body).catch(tellUnfit)
  catchStepsBack()
  boot()
  // The page's own title stays until the game has a scene to show.
  stage.once('scene-changed', () => document.getElementById('splash')?.remove())
  if (import.meta.env.DEV) {
    const { installConsoleTools } = await import('@/framework/console')
    installConsoleTools({ getPrefab: FWSAssertCaches.getPrefab, send: (...request) => NET.send(...request) })
  }
}

/** Without a picture only the page's own title can tell the player something. */
function tellUnfit(error: unknown): never {
  document.getElementById('splash')!.classList.add('stuck', 'unfit')
  throw error
}

/** Only a development run has the mini-game edition, at `/?edition=mini`: a build drops this branch and its code. */
async function installEdition() {
  const query = Object.fromEntries(new URLSearchParams(location.search))
  if (import.meta.env.DEV && query.edition === 'mini') {
    const { installStandInMini } = await import('@/platform/mini/standIn/install')
    installStandInMini({ ...pageSurroundings(), system: 'ios' in query ? 'ios' : 'android' }, query)
    return
  }
  installStandInApp(pageSurroundings(), globalThis)
  // Outside its platform the publisher's SDK does nothing: it comes after the start, and nobody misses it if it fails to.
  EVENT.once(EventId.SceneOpen, () =>
    import('@/platform/publisher/qnwx')
      .then(({ installPublisherSdk }) => installPublisherSdk())
      .catch(() => {}),
  )
}
