/*
 * Builds the air drop event page: a titled poster banner, a box with a state text and a time, and
 * two buttons for the rules and for going there. The component writes both labels through refs and
 * receives both clicks.
 */
import { Inset, Line, Name, Picture, TextButton, Value } from '#/assets/kit'
import { Banner, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { Label, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityAirDrop } from '@/features/eventGames/banners/ActivityAirDrop'

export default prefab(() => {
  const [banner, state, time] = [ref(ActivityBanner), ref(Label), ref(Label)]
  // The two buttons and their gap add up to 264 + 16 + 264 = 544, the width of the inset above, so
  // the edges line up. The labels, centred at 66 and 370 wide, begin at -119, clear of the picture
  // that ends at -136.
  return (
    <Page name="prefabActivityAirDrop">
      <ActivityAirDrop banner={banner} LabState={state} LabTime={time} />
      <Banner ref={banner} shape="poster" title="deploy_001" />
      <Below shape="poster">
        <Inset width={544} height={160}>
          <Picture of="airdrop" size={110} left={26} />
          <Value ref={state} name="state" size={26} width={370} x={66} y={28} />
          <Name ref={time} name="time" size={44} width={370} x={66} y={-24} />
        </Inset>
        <Line height={78} gap={16}>
          <TextButton
            name="rules"
            text="kingdom_012"
            color="blue"
            size="l"
            width={264}
            onClick={on(ActivityAirDrop, 'onInfoClck')}
          />
          <TextButton
            name="go"
            text="deploy_029"
            color="blue"
            size="l"
            width={264}
            onClick={on(ActivityAirDrop, 'onGoToClick')}
          />
        </Line>
      </Below>
    </Page>
  )
})
