/*
 * Shows three sample dialogs side by side on one gallery piece. It uses `DialogBox` and not
 * `Dialog`, so they come without a veil or a `StackedWindow` and can stand together as ordinary
 * boxes.
 */
import type { Node } from '@/engine'
import { Body, Box, DialogBox, ItemCell, Picture, PriceButton, Quiet, TextButton } from '..'
import { word } from './words'

/**
 * The upper box is wider than 480 and gets the large title plate, the lower two get the small one.
 * The lower pair leaves 604 - 2 * (6 + 290) = 12 between them, of which the left one's close
 * button takes 10.
 */
export const Dialogs = (): Node => (
  <Box width={604} height={980}>
    <DialogBox title={word('Speed up')} close={false} width={516} height={440} top={50}>
      <Picture of="clock" size={118} top={20} />
      <Body text={word('Finish the tank factory now?')} size={26} width={426} y={10} />
      <Quiet text={word('You have 128,400 coins')} y={-40} />
      <TextButton size="l" color="blue" text={word('Wait')} bottom={16} left={12} width={216} />
      <PriceButton text={word('Finish')} icon="gold" price={45} bottom={16} right={12} width={216} />
    </DialogBox>
    <DialogBox title={word('News')} width={290} height={300} bottom={20} left={6}>
      <Body text={word('Your fleet has returned.')} width={230} y={30} />
      <TextButton text={word('Fine')} bottom={16} width={180} />
    </DialogBox>
    <DialogBox title={word('Gifts')} icon="gift" width={290} height={340} bottom={20} right={6}>
      <ItemCell quality={5} of="coins" count="5K" width={84} x={-80} y={24} />
      <ItemCell quality={2} of="gear" count={12} width={84} y={24} />
      <ItemCell quality={3} of="chest" count={1} width={84} x={80} y={24} />
      <TextButton text={word('Claim')} bottom={16} width={180} />
    </DialogBox>
  </Box>
)
