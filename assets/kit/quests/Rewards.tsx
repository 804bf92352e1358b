/*
 * Builds two reward slots side by side and gives `RewardSlots` their nodes, icons and amounts as
 * three parallel lists, where one index means one slot.
 */
import { Label, Node, ref, Sprite } from '@/engine'
import { RewardSlots } from '@/features/quests/RewardSlots'
import { Fitted } from '@/ui/items/Fitted'
import { Box, type Place } from '../Box'
import { Value } from '../texts'

/**
 * From one slot's origin to the next. An amount starts at 36 and is 74 wide, so it ends at 110,
 * two short of the next slot.
 */
const SLOT = 112

/** Two small pictures with amounts, from `x` to the right. `ref(RewardSlots)` refers to it. */
export function Rewards(place: Place): Node {
  // Built once, before the markup: mapping again would make new references that no node carries.
  const parts = [0, 1].map(() => ({ slot: ref(Node), icon: ref(Sprite), amount: ref(Label) }))
  return (
    <Box name="resParent" {...place}>
      <RewardSlots
        slots={parts.map(({ slot }) => slot)}
        icons={parts.map(({ icon }) => icon)}
        amounts={parts.map(({ amount }) => amount)}
      />
      {parts.map(({ slot, icon, amount }, i) => (
        <Box name={`resItem${i + 1}`} ref={slot} x={i * SLOT}>
          <Box x={16}>
            <Fitted size={34} />
            <Box name="icon" ref={icon}>
              <Sprite />
            </Box>
          </Box>
          <Value name="num" ref={amount} size={21} x={36} width={74} align="left" />
        </Box>
      ))}
    </Box>
  )
}
