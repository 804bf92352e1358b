/*
 * Covers the screen after a lost battle with a veil, the defeat banner, a row of three pictures
 * above a hint, and a button that leaves through `GoWorld` on BattleLosePanel. Everything shown is
 * fixed in the layout, so the panel gets no refs.
 */
import { Body, Box, FILL, Line, Picture, TextButton, Veil } from '#/assets/kit'
import { OutcomeBanner } from '#/assets/kit/battle/outcome'
import { on, prefab } from '@/engine'
import { BattleLosePanel } from '@/features/battle/result/BattleLosePanel'

export default prefab(() => (
  <Box name="BattleLosePanel" {...FILL}>
    <BattleLosePanel />
    <Veil />
    <OutcomeBanner of="defeat" y={230} />
    <Picture of="kit/row" width={520} height={240} y={-20}>
      <Line gap={36} y={58}>
        <Picture of="heart" size={80} />
        <Picture of="tank" size={80} />
        <Picture of="helmet" size={80} />
      </Line>
      <Body name="textInfo" text="102002" size={24} width={470} height={110} y={-44} />
    </Picture>
    <TextButton
      name="btn_back"
      text="102003"
      size="l"
      color="blue"
      y={-230}
      onClick={on(BattleLosePanel, 'GoWorld')}
    />
  </Box>
))
