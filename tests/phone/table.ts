import { bytesOf, describeRounds, LIMITS, measureVisits } from './figures'
import { Phone } from './Phone'

const SECONDS = { firstVisit: 5, secondVisit: 2.5, paint: 1 }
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
    const [first, second] = [await phone.visit(), await phone.visit()]
    // Loaded last: it installs a fake clock.
    const { weighPanels } = await import('./panels')
    const panels = await weighPanels(firstVisit)
    const table = [
      row('first visit', bytesOf(firstVisit), LIMITS.firstVisit, 'MB'),
      row('its requests', firstVisit.length, LIMITS.requests),
      row('something to see', first.paint, SECONDS.paint, 's'),
      row('time to Home, first visit', first.home, SECONDS.firstVisit, 's'),
      row('time to Home, second visit', second.home, SECONDS.secondVisit, 's'),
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
