/*
 * Builds the rally boss page: a poster banner with an info button, a panel of three facts and two
 * buttons to join or to search. ActivityWarhammer writes the countdown and the two lower facts
 * through refs and receives the clicks.
 */
import { Inset, Line, Name, Picture, TextButton, Value } from '#/assets/kit'
import { Banner, InfoButton, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { Label, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityWarhammer } from '@/features/eventGames/rallyBoss/ActivityWarhammer'

export default prefab(() => {
  // The keys double as the component's prop names, so they have to stay in step with it.
  const parts = {
    banner: ref(ActivityBanner),
    lastTime: ref(Label),
    remainderCount: ref(Label),
    boss_search: ref(Label),
  }
  // Icons end at 16 + 44 = 60, so facts start 12 further on, at 72. The first fact narrows this
  // width to 290 and ends at 362, just before the countdown, which starts at 544 - 18 - 160 = 366.
  const fact = { size: 22, width: 450, left: 72, align: 'left' } as const
  return (
    <Page name="prefabActivityWarhammerPanel">
      <ActivityWarhammer {...parts} />
      <Banner
        ref={parts.banner}
        shape="poster"
        title="warhammer_guide_001"
        text="activitydes_77"
        note="activityhero_002"
      >
        <InfoButton onClick={on(ActivityWarhammer, 'onClickDetailHandler')} />
      </Banner>
      <Below shape="poster">
        <Inset width={544} height={180}>
          {(['clock', 'chest', 'binoculars'] as const).map((icon, i) => (
            <Picture of={icon} size={44} left={16} y={54 - 54 * i} />
          ))}
          <Value text="warhammer_next" {...fact} width={290} y={54} />
          <Name ref={parts.lastTime} name="countdown" size={31} width={160} right={18} y={54} align="right" />
          <Value ref={parts.remainderCount} {...fact} y={0} />
          <Value ref={parts.boss_search} {...fact} y={-54} />
        </Inset>
        <Line height={78} gap={16}>
          <TextButton
            name="join"
            text="assembly_joinassembly"
            color="blue"
            size="l"
            width={264}
            onClick={on(ActivityWarhammer, 'onClickJoinHandler')}
          />
          <TextButton
            name="search"
            text="warhammer_guide_015"
            color="blue"
            size="l"
            width={264}
            onClick={on(ActivityWarhammer, 'onClickinitiateHandler')}
          />
        </Line>
      </Below>
    </Page>
  )
})
