// What the panels of the production build cost on a phone, beyond what the first visit has brought.
import { expect, test, vi } from 'vitest'
import { LIMITS } from './figures'
import { Phone } from './Phone'
import { weighPanels } from './panels'

test("each panel's own files are light", async () => {
  const phone = await Phone.begin()
  await phone.visit().finally(phone.end)
  // The client's timings would bury the answer.
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const panels = await weighPanels(phone.downloads)
  expect(panels.some(({ files }) => files.some(path => path.endsWith('.webp')))).toBe(true)
  expect(panels.filter(({ bytes }) => bytes > LIMITS.panel)).toEqual([])
})
