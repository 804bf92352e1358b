import type { FontFile } from '#/assets/fonts/fonts'
import { needsSettling } from '../../node/settling'
import { stage } from '../../scene/stage'
import type { FontFamily } from '../../text/TextMeasurer'
import { TextRenderer } from '../../text/TextRenderer'

const [described] = Object.values(
  import.meta.glob<readonly FontFile[]>('/assets/fonts/fonts.ts', { eager: true, import: 'FONTS' }),
)
const addresses = import.meta.glob<string>('/assets/fonts/*.woff2', {
  eager: true,
  query: '?url',
  import: 'default',
})

/** For letters that come from the device. */
const WEIGHTS: Readonly<Record<FontFamily, number>> = { title: 900, body: 700 }
/** Anything that the Latin files don't hold. */
const FOREIGN = /[^\0-\u02ff\u2000-\u206f\u20ac\u2122\u2212]/
const HAN = /[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef]/

let han: Promise<void> | undefined
/** On a device without Chinese letters: whether the packaged ones have been named to the page. */
let packagedHan: 'unused' | 'coming' | 'named' = 'unused'
let coming = 0
const listeners: (() => void)[] = []

/** Milliseconds. Then the game starts in the device's lettering. */
const PATIENCE = 5000
/** Milliseconds. */
const RETRY_AFTER = 3000

/** Names the packaged fonts to the page, and waits for those that nearly every text needs. */
export async function loadFonts(): Promise<void> {
  for (const { file, family, ranges } of described ?? [])
    add(family, addresses[`/assets/fonts/${file}`]!, ranges)
  let isLate = false
  const load = async (family: FontFamily) => {
    await document.fonts.load(fontOf(family, 20), 'a').catch(error => console.warn('No font:', error))
    if (isLate) setAllAgain()
  }
  const tooLate = new Promise<void>(resolve => {
    setTimeout(() => {
      isLate = true
      resolve()
    }, PATIENCE)
  })
  await Promise.race([tooLate, Promise.all([load('title'), load('body')])])
}

/** For a canvas: the packaged lettering first, then whatever the device has. */
export const fontOf = (family: FontFamily, size: number): string =>
  `${WEIGHTS[family]} ${size}px ${family}, ${family}-han, sans-serif`

/** Fetches the fonts that a text needs beyond Latin; until they come, it is set in the device's. */
export function fontsFor(text: string, family: FontFamily): void {
  if (!FOREIGN.test(text)) return
  if (!HAN.test(text)) return fetchFor(text, family)
  // The device's own characters will do where it has any.
  han ??= drawsHan() ? Promise.resolve() : addHan()
  void han.then(() => fetchFor(text, family))
}

function fetchFor(text: string, family: FontFamily) {
  const font = fontOf(family, 20)
  if (document.fonts.check(font, text)) return
  coming++
  const over = () => {
    if (--coming === 0) setAllAgain()
  }
  document.fonts.load(font, text).then(over, over)
}

/** The text would show as boxes now. It is drawn again when its font has come. */
export const lacksFont = (text: string, family: FontFamily): boolean =>
  packagedHan !== 'unused' &&
  HAN.test(text) &&
  (packagedHan === 'coming' || !document.fonts.check(fontOf(family, 20), text))

/** The line may be lost just now. */
const importHan = (): Promise<typeof import('./han')> =>
  import('./han').catch(() => new Promise(over => setTimeout(over, RETRY_AFTER)).then(importHan))

async function addHan() {
  packagedHan = 'coming'
  const { HAN_FILES } = await importHan()
  for (const { weight, address, ranges } of HAN_FILES)
    add(weight === WEIGHTS.title ? 'title-han' : 'body-han', address, ranges)
  packagedHan = 'named'
  setAllAgain()
}

/** Calls back when texts look different from now on. */
export function onFontsCame(listener: () => void): void {
  listeners.push(listener)
}

function setAllAgain() {
  for (const listener of listeners) listener()
  for (const text of stage.scene?.getComponentsInChildren(TextRenderer) ?? []) needsSettling(text)
}

function add(name: string, address: string, unicodeRange: string): FontFace {
  const face = new FontFace(name, `url(${address})`, { weight: '100 900', unicodeRange })
  document.fonts.add(face)
  face.loaded.catch(() => setTimeout(() => replace(face, address), RETRY_AFTER))
  return face
}

/** Browsers remember that an address failed, some even after a reload, so each further attempt has one of its own. */
function replace(failed: FontFace, address: string) {
  document.fonts.delete(failed)
  const again = add(failed.family, `${address.replace(/\?.*/, '')}?${Date.now()}`, failed.unicodeRange)
  again.load().then(setAllAgain, () => {})
}

/** Characters that the device can't draw all look the same. */
function drawsHan(): boolean {
  const paint = new OffscreenCanvas(32, 32).getContext('2d', { willReadFrequently: true })!
  const look = (character: string) => {
    paint.clearRect(0, 0, 32, 32)
    paint.font = '24px sans-serif'
    paint.fillText(character, 2, 26)
    return paint.getImageData(0, 0, 32, 32).data.join()
  }
  return look('永') !== look('国')
}
