/*
 * Shows battle buffs in groups inside a scrolling list. NBattleBuffsPanel receives the list's
 * content node and two templates, a group and a single buff, which are kept in an inactive box so
 * that they never appear themselves.
 */
import { Body, Box, Column, Dialog, List, Name, Picture, Value } from '#/assets/kit'
import { Node, prefab, ref } from '@/engine'
import { NBattleBuffsPanel } from '@/features/battle/hud/NBattleBuffsPanel'

/**
 * Rows are laid out from the middle: the name starts at 22 - 250 = -228 and the value ends at 228.
 * Their widths, 320 and 130, take 450 of those 456, so a narrower width makes them collide.
 */
const WIDTH = 500

export default prefab(() => {
  const [item, group, container] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="BattleBuffsPanel" title="112002" height={680}>
      <NBattleBuffsPanel prefabItem={item} prefabGroup={group} itemsContainer={container} />
      <List contentRef={container} width={WIDTH + 12} height={570} />
      <Box name="templates" active={false}>
        <Column ref={group} name="group" width={WIDTH} gap={8}>
          <Name size={28} width={WIDTH} height={50} />
          <Column name="Content" width={WIDTH} gap={8} />
        </Column>
        <Picture ref={item} name="buff" of="kit/row" width={WIDTH} height={72}>
          <Body name="LabName" align="left" x={22 - WIDTH / 2} y={3} width={320} height={56} smallest={16} />
          <Value name="LabValue" align="right" x={WIDTH / 2 - 22} y={3} width={130} color="good" />
        </Picture>
      </Box>
    </Dialog>
  )
})
