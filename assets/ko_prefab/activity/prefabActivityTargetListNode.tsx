/*
 * Lays out a page of targets with a banner and a long list. Two small buttons on the banner open
 * the ranking and the details through the page component, which also holds their nodes. Rows are
 * made by TargetPlate, which passes its parts to ActivityTargetListCellComponent.
 */
import { Line, LongList, TextButton } from '#/assets/kit'
import { Banner, BELOW, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { Node, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityTargetListCellComponent } from '@/features/activities/targets/ActivityTargetListCellComponent'
import { ActivityTargetListComponent } from '@/features/activities/targets/ActivityTargetListComponent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // Both buttons are Node refs, so the component can act on each button as a whole.
  const [banner, list, rank, detail] = [ref(ActivityBanner), ref(EntryList), ref(Node), ref(Node)]
  // The button line is anchored at its left end, 22 in from the left edge of a banner WIDTH wide.
  // With that anchor, the line keeps its left edge when its length changes. The list starts right
  // at BELOW.banner, as nothing stands between the two.
  return (
    <Page name="prefabActivityTargetListNode">
      <ActivityTargetListComponent banner={banner} list={list} rankButton={rank} detailButton={detail} />
      <Banner ref={banner}>
        <Line anchorX={0} x={22 - WIDTH / 2} y={-42}>
          <TextButton
            name="rank"
            ref={rank}
            text="107269"
            color="blue"
            size="s"
            width={150}
            onClick={on(ActivityTargetListComponent, 'openActivityRank')}
          />
          <TextButton
            name="detail"
            ref={detail}
            text="102512"
            color="blue"
            size="s"
            width={150}
            onClick={on(ActivityTargetListComponent, 'openDetail')}
          />
        </Line>
      </Banner>
      <LongList ref={list} width={WIDTH} top={BELOW.banner} bottom={10} gap={8}>
        <TargetPlate row={parts => <ActivityTargetListCellComponent {...parts} />} />
      </LongList>
    </Page>
  )
})
