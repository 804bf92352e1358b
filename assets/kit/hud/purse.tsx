import { flash } from '#/assets/motion/clips'
import type { GameDefine } from '@/core/const'
import { Animation, Button, Node, ref } from '@/engine'
import { ResLabel } from '@/features/hud/counters/ResLabel'
import { ResFlyTarget } from '@/features/hud/fly'
import { Box, type Holding } from '../Box'
import { type Handler, SignButton } from '../buttons'
import { Picture, type PictureName } from '../pictures'
import { Title } from '../texts'

interface Place extends Holding {
  kind: GameDefine.ResourceType
  of: PictureName
  size?: number
  /** A tap explains what it is. */
  onClick?: Handler
}

/** A picture to which gains fly: it pops and flashes when one lands. */
export function Landing({ kind, of, size = 46, onClick, children, ...place }: Place): Node {
  const [face, light] = [ref(Node), ref(Animation)]
  return (
    <Box {...place} width={size} height={size}>
      <ResFlyTarget resType={kind} scaleNode={face} effAnimation={light} />
      {onClick && <Button clickEvents={[onClick]} />}
      <Box ref={face} name="face">
        <Picture of={of} size={size} name="picture" />
        <Picture of="effect/glow" size={size * 1.8} opacity={0} name="light">
          <Animation ref={light} clips={[flash('A_bingying_shanguang02')]} />
        </Picture>
      </Box>
      {children}
    </Box>
  )
}

interface Counter extends Holding {
  /** The icon on the left end, where rewards land. */
  landing: Node
  /** Leads to more. */
  onAdd: Handler
  addRef?: any
}

/** The dark field of a counter. */
export const Purse = ({ landing, onAdd, addRef, children, width = 150, ...place }: Counter): Node => (
  <Picture {...place} of="kit/purse" width={width}>
    {children}
    {landing}
    <SignButton ref={addRef} name="add" sign="add" scale={0.47} x={width / 2 - 18} y={1} onClick={onAdd} />
  </Picture>
)

interface Amount extends Holding {
  kind: GameDefine.ResourceType
}

/** A number that the main screen writes. */
export const Counted = ({ kind, ...place }: Amount): Node => (
  <Title name="Label" size={22} {...place}>
    <ResLabel resType={kind} />
  </Title>
)
