import { Label, Node, on, ref } from '@/engine'
import { FragmentView } from '@/features/eventGames/fragments/FragmentView'
import { Body, Box, type Handler, type Holding, Inset, TextButton } from '..'
import { WIDTH } from '../activities'

/** The references that a `FragmentView` binds. */
export const swapParts = () => ({ exchangeBtn: ref(Node), btnexchangeing: ref(Node), ingLabel: ref(Label) })

interface Foot extends Holding {
  parts: ReturnType<typeof swapParts>
  /** The text id and the handler of the button that uses the fragments up. */
  make: string
  onMake: Handler
}

/** The foot of a page with fragments: the swap button or the open swap, and the button that makes the prize. */
export const SwapFoot = ({ parts, make, onMake, ...place }: Foot): Node => (
  <Box name="foot" {...place} width={WIDTH} height={92}>
    <TextButton
      name="swap"
      ref={parts.exchangeBtn}
      text="activity_65_button1"
      icon="refresh"
      color="blue"
      size="l"
      width={308}
      left={6}
      onClick={on(FragmentView, 'exchangeClick')}
    />
    <Inset name="openSwap" ref={parts.btnexchangeing} width={330} height={92} left={0} active={false}>
      <Body ref={parts.ingLabel} size={19} smallest={13} width={194} height={80} left={12} align="left" />
      <TextButton
        name="cancel"
        text="102251"
        color="red"
        size="s"
        width={112}
        right={8}
        onClick={on(FragmentView, 'cancelexchange')}
      />
    </Inset>
    <TextButton name="make" text={make} size="l" width={210} right={6} onClick={onMake} />
  </Box>
)
