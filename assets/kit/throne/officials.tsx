/*
 * Provides the references that an `OfficialFace` binds, and a wide banner that uses them. The
 * caller brings the reference to the face itself, which is set on the banner's root.
 */
import { Label, type Node, type Ref, ref, Sprite } from '@/engine'
import { OfficialFace } from '@/features/throne/officials/OfficialFace'
import { Avatar } from '@/ui/widgets/Avatar'
import type { Holding } from '../Box'
import { Picture } from '../pictures'
import { PlayerHead } from '../playerHead'
import { Name, Value } from '../texts'

/**
 * Returns new references on each call, so every face needs a call of its own.
 */
export const officialParts = () => ({
  officialName: ref(Label),
  officialIcon: ref(Sprite),
  playerName: ref(Label),
  playerIcon: ref(Avatar),
})

/** A title and its holder across a whole panel. */
export function OfficialBanner({ face, width = 520, ...place }: Holding & { face: Ref<OfficialFace> }): Node {
  const parts = officialParts()
  // At width 520 the words run from 144 to 394, and the icon begins at 400. `as const` keeps
  // `align` the literal that the text props accept.
  const words = { left: 144, width: width - 270, align: 'left' } as const
  return (
    <Picture name="official" {...place} ref={face} of="kit/row_gold" width={width} height={140}>
      <OfficialFace {...parts} />
      <PlayerHead ref={parts.playerIcon} width={108} left={20} y={3} />
      <Name ref={parts.officialName} size={33} {...words} y={24} />
      <Value ref={parts.playerName} {...words} y={-18} />
      <Picture ref={parts.officialIcon} width={104} height={104} right={16} y={3} />
    </Picture>
  )
}
