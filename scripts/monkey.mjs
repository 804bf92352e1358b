// A random player on a bad line: `npm run monkey` plays seeds 1-20, `npm run monkey 1-200 300` so many seeds of 300
// moves each, `npm run monkey 17` one seed again. With `-- --log` the client's own log shows too.
import { loadSource, silenceLog } from './loadSource.mjs'

const [seeds = '1-20', moves] = process.argv.slice(2).filter(word => word !== '--log')
const [first, last = first] = seeds.split('-').map(Number)
if (![first, last, Number(moves ?? 0)].every(Number.isInteger)) {
  console.error('Usage: npm run monkey [SEED | FIRST-LAST] [MOVES]')
  process.exit(2)
}

const { playSeed } = await loadSource('/tests/monkey/playSeed.ts')
const print = process.argv.includes('--log') ? console.log : silenceLog()

const failed = []
for (let seed = first; seed <= last; seed++) {
  const failure = await playSeed(seed, moves && Number(moves))
  if (failure) failed.push(seed)
  print(failure ? `✗ ${failure}\n` : `✓ seed ${seed}`)
}
print(failed.length > 0 ? `Failed: ${failed.join(' ')}` : 'The random player found nothing.')
process.exit(failed.length > 0 ? 1 : 0)
