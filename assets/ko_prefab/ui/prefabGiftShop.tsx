/*
 * Builds a screen with a strip of tabs over a sheet of paper that holds the views.
 * GiftShopComponent gets the strip, its content node, the tab prefab and the TabViews, and hears
 * of tab changes through the ToggleGroup's toggleContainerEvent.
 */
import { Box, FILL, List, Paper, Screen, WaitSign } from '#/assets/kit'
import { Node, on, prefab, ref, ScrollView, ToggleGroup } from '@/engine'
import { GiftShopComponent } from '@/features/offers/shop/GiftShopComponent'
import { TabViews } from '@/features/offers/shop/TabViews'
import ToggleCell, { TAB } from './prefabGiftShopToggleNode'

/** Keeps the tabs off the paper's round corners. */
const CORNER = 22

export default prefab(() => {
  // Strip and paper overlap: the strip runs from -12 to 100 and the paper begins at 86 (98 - 12).
  // Both offsets hold the same -12, so move them together.
  const [strip, cells, views, waiting] = [ref(ScrollView), ref(Node), ref(TabViews), ref(Node)]
  return (
    <Screen name="GiftShopPanel" title="102093" icon="chest3">
      <GiftShopComponent
        topScrollView={strip}
        toggleContainer={cells}
        togglePrefab={ToggleCell}
        views={views}
      />
      <Paper {...FILL} top={TAB.paper - 12}>
        <Box name="views" ref={views} {...FILL}>
          <TabViews waitSign={waiting} />
          <WaitSign ref={waiting} active={false} />
        </Box>
      </Paper>
      <List
        name="tabs"
        ref={strip}
        contentRef={cells}
        across={true}
        gap={0}
        ends={0}
        top={-12}
        left={CORNER}
        right={CORNER}
        width={578 - 2 * CORNER}
        height={TAB.height}
      >
        <ToggleGroup checkEvents={[on(GiftShopComponent, 'toggleContainerEvent')]} />
      </List>
    </Screen>
  )
})
