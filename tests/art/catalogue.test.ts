/*
 * Checks what the catalogue promises to its users: nothing for unknown paths, sizes that leave
 * room for the slices, repeatable drawings and self-contained SVG files.
 */
import { describe, expect, it } from 'vitest'
import { allPictures, picture } from '#/assets/art/catalogue'

describe('catalogue', () => {
  it('has no picture for a path that no family serves', () => {
    expect(picture('image/building/building_moon_1')).toBeUndefined()
  })
  it('tells sizes and slices that fit each other', () => {
    const faulty = allPictures().filter(path => {
      const { width, height, slice: [left, top, right, bottom] = [0, 0, 0, 0] } = picture(path)!
      // Something must remain between the slices. The comparison is negated so that a NaN or
      // undefined size counts as faulty too.
      return !(width > left + right && height > top + bottom)
    })
    expect(faulty).toEqual([])
  })
  it('draws the same file again, whatever was drawn in between', () => {
    const first = picture('image/building/building_house_4')!.svg()
    // Another drawing in between would reveal state that leaks from one picture into the next.
    picture('icon/gift')!.svg()
    expect(picture('image/building/building_house_4')!.svg()).toBe(first)
  })
  it('puts the definitions that a drawing refers to into its file', () => {
    for (const path of [
      'kit/button_green_l',
      'icon/tank',
      'texture/test/tile_new/hm_sea',
      'image/hero/hero_icon_captain',
    ]) {
      const svg = picture(path)!.svg()
      const used = new Set([...svg.matchAll(/url\(#(\w+)\)/g)].map(([, id]) => id))
      // The space before `id` keeps attributes that merely end in "id" from matching.
      expect([...used].filter(id => !svg.includes(` id="${id}"`))).toEqual([])
    }
  })
})
