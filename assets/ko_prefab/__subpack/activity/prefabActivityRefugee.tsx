/*
 * Builds the refugee event page: a poster banner with an info button, and below it one row per
 * step. Rows come from a constant table, and each go button calls the PrefabActivityRefugee method
 * named in its entry.
 */
import { Body, GoButton, Row } from '#/assets/kit'
import { Banner, InfoButton, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { PrefabActivityRefugee } from '@/features/eventGames/banners/PrefabActivityRefugee'

/**
 * Adding an entry adds a row. The const assertion keeps icon and handler as literal types, where
 * plain strings would lose the exact method names passed to on().
 */
const STEPS = [
  { name: 'daily', icon: 'tasks', text: 'Refugee_001', handler: 'onGoDailyClick' },
  { name: 'letters', icon: 'mail', text: 'Refugee_002', handler: 'onGobagClick' },
  { name: 'camps', icon: 'pin', text: 'Refugee_003', handler: 'onGoShowPosClick' },
] as const

export default prefab(() => {
  const banner = ref(ActivityBanner)
  // The info button lives inside the banner but reports to the page component, as the row buttons
  // do.
  return (
    <Page name="prefabActivityRefugee">
      <PrefabActivityRefugee banner={banner} />
      <Banner ref={banner} shape="poster">
        <InfoButton onClick={on(PrefabActivityRefugee, 'onDetailClick')} />
      </Banner>
      <Below shape="poster">
        {STEPS.map(({ name, icon, text, handler }) => (
          <Row name={name} picture={icon} height={90}>
            <Body text={text} smallest={16} width={296} height={68} left={94} y={3} align="left" />
            <GoButton name="go" size="s" right={16} y={3} onClick={on(PrefabActivityRefugee, handler)} />
          </Row>
        ))}
      </Below>
    </Page>
  )
})
