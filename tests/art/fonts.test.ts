/*
 * Checks that the font files exist, relative to the working directory, and that both families have
 * a width for each listed letter; a width of 0 counts as missing.
 */
import { existsSync } from 'node:fs'
import { describe, expect, it } from 'vitest'
import { FONTS, WIDTHS } from '#/assets/fonts/fonts'

describe('fonts', () => {
  it('are all packaged', () => {
    const missing = FONTS.filter(font => !existsSync(`assets/fonts/${font.file}`))
    expect(missing).toEqual([])
  })
  it('tell the width of every letter that the western texts use', () => {
    const letters = 'AZaz09 !?.,:;%+-/()×„“…АЯаяёЁ№'
    for (const family of ['title', 'body'] as const)
      expect([...letters].filter(letter => !WIDTHS[family][letter])).toEqual([])
  })
})
