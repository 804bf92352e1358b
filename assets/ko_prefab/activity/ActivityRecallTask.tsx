/*
 * Lays out an activity page with a banner, four page tabs and one long task list. The component
 * gets refs to the banner, the list and the tab badges, and the same refs are put on the elements
 * below it, which is how it reaches them. A tab press goes to the component with the page's
 * string, so the four tabs share the one list.
 */
import { CountBadge, LongList, Segment, Segments } from '#/assets/kit'
import { Banner, BELOW, InfoButton, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { Node, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityRecallTask } from '@/features/activities/recall/ActivityRecallTask'
import { ActivityTaskItem } from '@/features/activities/recall/ActivityTaskItem'
import { EntryList } from '@/ui/lists'

const PAGES = ['1', '2', '3', '4']

export default prefab(() => {
  // The list ref goes both to the component and to LongList; drop it from either side and the
  // component loses its list.
  const [banner, list] = [ref(ActivityBanner), ref(EntryList)]
  // One badge per entry of PAGES, in the same order: badges[0] sits on the tab of page '1'.
  const badges = PAGES.map(() => ref(Node))
  return (
    <Page name="ActivityRecallTask">
      <ActivityRecallTask banner={banner} list={list} redPoints={badges} />
      <Banner ref={banner}>
        <InfoButton onClick={on(ActivityRecallTask, 'onInfoClick')} />
      </Banner>
      <Segments width={WIDTH} top={BELOW.banner + 8}>
        {PAGES.map((page, i) => (
          <Segment
            name={`page${page}`}
            text={`recall_task_page${page}`}
            on={i === 0}
            onSelect={on(ActivityRecallTask, 'OnToggleClick', page)}
          >
            <CountBadge ref={badges[i]} top={-14} right={0} />
          </Segment>
        ))}
      </Segments>
      <LongList ref={list} width={WIDTH} top={BELOW.banner + 68} bottom={10} gap={8}>
        <TargetPlate row={parts => <ActivityTaskItem {...parts} />} />
      </LongList>
    </Page>
  )
})
