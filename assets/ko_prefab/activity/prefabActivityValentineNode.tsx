/*
 * Lays out the rose event page as a banner above a panel with four top places, a rose count and
 * two large buttons. Refs made before the markup join ActivityValentineComponent to the banner,
 * the rank plates and the count label, so the component fills a view that it doesn't build. Taps
 * travel the other way: the info, add, ranking and friends buttons name methods on that component.
 */
import { Box, Inset, Line, Picture, Ribbon, SignButton, TextButton, Value } from '#/assets/kit'
import { Banner, InfoButton, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { RankPlate } from '#/assets/kit/ranking'
import { Label, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityValentineComponent } from '@/features/eventGames/roses/ActivityValentineComponent'
import { RankRow } from '@/ui/ranking'

export default prefab(() => {
  const [banner, roses] = [ref(ActivityBanner), ref(Label)]
  // Order matters: rows[i] is the plate named place{i + 1} at y = 135 - 90 * i, so the four land
  // at 135, 45, -45 and -135, evenly spread about the middle. They start inactive, so a place
  // stays hidden until its plate is switched on.
  const rows = [0, 1, 2, 3].map(() => ref(RankRow))
  return (
    <Page name="prefabActivityValentineNode">
      <ActivityValentineComponent banner={banner} rows={rows} itemNumLabel={roses} />
      <Banner ref={banner}>
        <InfoButton onClick={on(ActivityValentineComponent, 'openDetail')} />
      </Banner>
      <Below>
        <Ribbon text="activity_rose_top" width={340} />
        <Box height={354}>
          {rows.map((row, i) => (
            <RankPlate name={`place${i + 1}`} ref={row} icon="rose" y={135 - 90 * i} active={false} />
          ))}
        </Box>
        <Inset width={280} height={64}>
          <Picture of="rose" size={52} left={14} />
          <Value ref={roses} name="roses" size={30} width={120} />
          <SignButton
            name="addRoses"
            sign="add"
            right={10}
            onClick={on(ActivityValentineComponent, 'addItem')}
          />
        </Inset>
        <Line height={78} gap={12}>
          <TextButton
            name="ranking"
            text="102289"
            color="blue"
            size="l"
            width={230}
            onClick={on(ActivityValentineComponent, 'openActivityRank')}
          />
          <TextButton
            name="giveFriends"
            text="102511"
            size="l"
            width={300}
            onClick={on(ActivityValentineComponent, 'openFriendsPanel')}
          />
        </Line>
      </Below>
    </Page>
  )
})
