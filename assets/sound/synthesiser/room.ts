/** Echoes that answer each other, in milliseconds; the right ear hears them a little later. */
const ECHOES = [29.7, 37.1, 41.1, 43.7]
const SPREAD = [5, 1.7]
const RIGHT_EAR = 0.7
const DAMPING = 0.35

/** Adds a small, warm room to both ears. The sound must be long enough for its echoes. */
export function addRoom(ears: readonly Float32Array[], amount: number, rate: number): void {
  if (amount === 0) return
  const dry = ears[0]!.map((left, i) => (left + ears[1]![i]!) / 2)
  ears.forEach((ear, side) => {
    const wet = new Float32Array(dry.length)
    for (const echo of ECHOES) addEcho(dry, wet, delay(echo + side * RIGHT_EAR, rate))
    for (const spread of SPREAD) scatter(wet, delay(spread + (side * RIGHT_EAR) / 4, rate))
    for (let i = 0; i < ear.length; i++) ear[i]! += wet[i]! * amount * 0.25
  })
}

const delay = (milliseconds: number, rate: number) => Math.round((milliseconds * rate) / 1000)

/** Each echo is a little duller than the one before. */
function addEcho(dry: Float32Array, wet: Float32Array, length: number) {
  const line = new Float32Array(length)
  let dull = 0
  for (let i = 0, at = 0; i < dry.length; i++, at = at + 1 === length ? 0 : at + 1) {
    const back = line[at]!
    wet[i]! += back
    dull = back * (1 - DAMPING) + dull * DAMPING
    line[at] = dry[i]! + dull * 0.8
  }
}

/** Turns single echoes into a cloud of them. */
function scatter(wet: Float32Array, length: number) {
  const line = new Float32Array(length)
  for (let i = 0, at = 0; i < wet.length; i++, at = at + 1 === length ? 0 : at + 1) {
    const back = line[at]!
    const input = wet[i]!
    line[at] = input + back * 0.5
    wet[i] = back - input * 0.5
  }
}
