/*
 * Builds the prize table of the card game: a grand prize line on top, then a ribbon and an empty
 * column for each lower tier. The component receives the grand prize line, the tier columns and a
 * hidden line as template, which together are what it needs to fill the columns.
 */
import type { Holding } from '#/assets/kit'
import { Box, Column, FILL, Line, List, Picture, Quiet, Ribbon } from '#/assets/kit'
import { Faces, threeFaces } from '#/assets/kit/eventGames/cards'
import { Node, prefab, ref } from '@/engine'
import {
  ActivityReverseCardRewards,
  PayingLine,
} from '@/features/eventGames/cards/ActivityReverseCardRewards'

const ROW = 520
const TIERS = [
  { text: 'turn_card_reward_name002', color: 'violet' },
  { text: 'turn_card_reward_name003', color: 'blue' },
  { text: 'turn_card_reward_name004', color: 'green' },
] as const

/**
 * Draws one line: three faces, an arrow and the rewards. The ref arrives inside the place props
 * and lands on the Picture that carries PayingLine, so it can be typed as the component or as the
 * plain node.
 */
function Paying({ gold, ...place }: Holding & { gold?: boolean }): Node {
  const [faces, rewards] = [threeFaces(), ref(Node)]
  return (
    <Picture name="paying" {...place} of={gold ? 'kit/row_gold' : 'kit/row'} width={ROW} height={88}>
      <PayingLine faces={faces} rewards={rewards} />
      <Faces faces={faces} size={72} x={-138} y={3} />
      <Picture of="next" size={34} y={3} />
      <Line ref={rewards} name="rewards" x={138} y={3} scale={0.68} />
    </Picture>
  )
}

export default prefab(() => {
  const [grandPrize, template] = [ref(PayingLine), ref(Node)]
  // One column per tier, in the order of TIERS. The index ties tiers[i] to its ribbon, so
  // reordering TIERS also changes which column the component sees at each position.
  const tiers = TIERS.map(() => ref(Node))
  // The template stands outside the List and is inactive, so it takes no room among the visible
  // lines.
  return (
    <Box name="prefabActivityReverseCardRewards" {...FILL}>
      <ActivityReverseCardRewards grandPrize={grandPrize} tiers={tiers} itemNode={template} />
      <List width={540} top={14} bottom={48} gap={5}>
        <Ribbon text="turn_card_reward_name001" brass={true} width={340} />
        <Paying ref={grandPrize} gold={true} />
        {TIERS.map((tier, i) => [
          <Ribbon {...tier} width={280} />,
          <Column ref={tiers[i]} width={ROW} gap={5} />,
        ])}
      </List>
      <Paying ref={template} active={false} />
      <Quiet text="turn_card_desc003" width={520} bottom={12} />
    </Box>
  )
})
