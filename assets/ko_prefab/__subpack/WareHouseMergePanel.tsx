/*
 * Lays out a merge page: the units used up on top, an arrow, the units made below, and a button
 * that starts the merge. Both lists are drawn by Units and handed to WareHouseMergePanel, which
 * fills them.
 */
import { Body, Box, FILL, Inset, ItemCell, LongList, Picture, TextButton } from '#/assets/kit'
import type { Holding } from '#/assets/kit/Box'
import { Thing } from '#/assets/kit/things'
import { type Node, on, prefab, type Ref, ref } from '@/engine'
import { WareHouseMergePanel, WareHouseMergePanelCell } from '@/features/warehouse/WareHouseMergePanel'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The used list ends at 56 + 248 = 304, the arrow takes 308 to 364 and the made list starts at
  // 368.
  const [used, made] = [ref(EntryList), ref(EntryList)]
  return (
    <Box name="WareHouseMergePanel" {...FILL}>
      <WareHouseMergePanel usedList={used} madeList={made} />
      <Body text="des" top={18} height={36} />
      <Units name="used" list={used} top={56} height={248} />
      <Picture of="down" size={56} top={308} />
      <Units name="made" list={made} top={368} bottom={108} />
      <TextButton
        name="merge"
        text="warehouse_merge_all"
        size="l"
        width={300}
        bottom={20}
        onClick={on(WareHouseMergePanel, 'Merge')}
      />
    </Box>
  )
})

/**
 * The caller's name, top, height or bottom go to the Inset, but its width stays 510. Four cells of
 * 104 with three gaps of 12 take 452 of the list's 490.
 */
function Units({ list, ...place }: Holding & { list: Ref<EntryList> }): Node {
  const icon = ref(PropItem)
  return (
    <Inset {...place} width={510}>
      <LongList ref={list} width={490} top={10} bottom={10} columns={4} gap={12}>
        <Box name="unit" width={104} height={104}>
          <WareHouseMergePanelCell armyicon={icon} />
          <ItemCell width={104}>
            <Thing ref={icon} />
          </ItemCell>
        </Box>
      </LongList>
    </Inset>
  )
}
