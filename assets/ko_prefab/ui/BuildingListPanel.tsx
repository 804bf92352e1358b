/*
 * Builds a strip along the bottom of the screen with a list that scrolls sideways. The list is
 * left empty here: the component gets the cell prefab as `cell` along with the content node to
 * hold its copies, and scrolling calls `checkVisibleNode`.
 */
import { Box, CloseButton, List, Picture } from '#/assets/kit'
import BuildingListItem from '#/assets/ko_prefab/item/BuildingListItem'
import { Node, on, prefab, ref, ScrollView } from '@/engine'
import { BuildingListPanel } from '@/features/home/buildingList/BuildingListPanel'

/**
 * The frame picture reaches 12 past both sides and 100 below this size, so it measures 664 by 340.
 */
const BAR = { width: 640, height: 240 }

export default prefab(() => {
  const [content, strip, list] = [ref(Node), ref(Node), ref(ScrollView)]
  return (
    <Box name="BuildingListPanel" bottom={0} aboveHomeLine={true} {...BAR}>
      <BuildingListPanel Content={content} ScrollList={list} bottomNode={strip} cell={BuildingListItem} />
      <Box ref={strip} name="bottomNode" {...BAR}>
        <Picture of="kit/frame" left={-12} right={-12} top={0} bottom={-100} />
        <List
          ref={list}
          contentRef={content}
          across={true}
          width={BAR.width}
          height={208}
          top={18}
          gap={8}
          ends={18}
          onScroll={on(BuildingListPanel, 'checkVisibleNode')}
        />
        <CloseButton top={-42} right={8} />
      </Box>
    </Box>
  )
})
