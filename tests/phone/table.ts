import { bytesOf, describeRounds, LIMITS, measureVisits } from './figures'
import { Phone } from './Phone'

/** The goals. A busy machine misses them: run it alone, or compare two builds side by side. */
const SECONDS = { firstVisit: 4.5, laterVisit: 3, paint: 1 }
const UNITS = { MB: 1e6, kB: 1e3, s: 1, '': 1 }

function row(figure: string, value: number, limit: number, unit: keyof typeof UNITS = '') {
  const shown = (amount: number) => `${Number((amount / UNITS[unit]).toFixed(2))} ${unit}`.trim()
  return { figure, measured: shown(value), 'at most': shown(limit), holds: value <= limit }
}

/** For `npm run bench phone`: the checked figures, and the times over 4G, which depend on the machine. */
export async function phoneTable() {
  const phone = await Phone.begin()
  try {
    const { firstVisit, rounds, fetchedAgain, texturesAtHome, decodedAfterTour } = await measureVisits(phone)
    await phone.goMobile()
    // The fourth in a row is a daily player's: by then the browser keeps the scripts as compiled.
    const [first, second, , fourth] = [
      await phone.visit(),
      await phone.visit(),
      await phone.visit(),
      await phone.visit(),
    ]
    // Loaded last: it installs a fake clock.
    const { weighPanels } = await import('./panels')
    const panels = await weighPanels(firstVisit)
    const table = [
      row('first visit', bytesOf(firstVisit), LIMITS.firstVisit, 'MB'),
      row('its requests', firstVisit.length, LIMITS.requests),
      row('something to see', first.paint, SECONDS.paint, 's'),
      row('time to Home, first visit', first.home, SECONDS.firstVisit, 's'),
      row('time to Home, second visit', second.home, SECONDS.laterVisit, 's'),
      row('time to Home, fourth visit', fourth.home, SECONDS.laterVisit, 's'),
      row('files fetched again', fetchedAgain.length, 0),
      row('requests one after another', rounds.length, LIMITS.rounds),
      row('textures at Home', texturesAtHome, LIMITS.texturesAtHome, 'MB'),
      row('decoded pictures after a tour', decodedAfterTour, LIMITS.decodedAfterTour, 'MB'),
      ...panels
        .filter(({ bytes }, place) => place < 3 || bytes > LIMITS.panel)
        .map(({ name, bytes }) => row(`panel: ${name}`, bytes, LIMITS.panel, 'kB')),
    ]
    return { table, rounds: describeRounds(rounds) }
  } finally {
    await phone.end()
  }
}
