// What skill books turn into. The server shares these rules.
import type { ItemAmount } from '#/protocol/rewards'
import { BOOKS_FOR_NEXT } from '@/core/tools/rules/goods'

/** The fragments of `count` books of a level. `decomposition` is "fragment id|fragments of a first-level book". */
export function fragmentsOf(decomposition: string, level: number, count: number): ItemAmount {
  const [itemId = 0, each = 0] = decomposition.split('|').map(Number)
  return { itemId, itemCount: count * each * BOOKS_FOR_NEXT ** (level - 1) }
}

/**
 * The chips that return half of the experience in a forgotten skill, the chip with the highest id first.
 * `skillExpAt` gives the column "SkillExp" of a level; a chip's `para1` is the experience that it is worth.
 */
export function chipsOf(
  { level, quality, exp = 0 }: { level: number; quality: number; exp?: number },
  skillExpAt: (level: number) => string,
  chips: readonly { id: number; para1: string }[],
): ItemAmount[] {
  let left = exp
  for (let passed = 1; passed < level; passed++)
    left += Number(skillExpAt(passed).split('|')[quality - 1] || 0)
  left /= 2
  return chips
    .toSorted((a, b) => b.id - a.id)
    .flatMap(({ id, para1 }) => {
      const worth = Number(para1)
      if (!(worth > 0 && worth <= left)) return []
      const itemCount = Math.floor(left / worth)
      left -= itemCount * worth
      return { itemId: id, itemCount }
    })
}
