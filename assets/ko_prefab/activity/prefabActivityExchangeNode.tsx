/*
 * Lays out an exchange page with a banner, a countdown line and a list of offers.
 * ActivityExchangeComponent holds refs to these and to the go button on the banner, whose press it
 * handles as well.
 */
import { GoButton, LongList, Value } from '#/assets/kit'
import { Banner, BELOW, Page, WIDTH } from '#/assets/kit/activities'
import { ExchangePlate } from '#/assets/kit/activities/exchange'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityExchangeComponent } from '@/features/activities/exchange/ActivityExchangeComponent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The go ref is a Node, so the component gets the whole button and not just its caption.
  const [banner, list, countdown, go] = [ref(ActivityBanner), ref(EntryList), ref(Label), ref(Node)]
  // The countdown line takes the 36 between the banner and the top of the list; a bigger text size
  // would need a larger offset on the list.
  return (
    <Page name="prefabActivityExchangeNode">
      <ActivityExchangeComponent banner={banner} list={list} countdownLabel={countdown} goButton={go} />
      <Banner ref={banner}>
        <GoButton
          name="go"
          ref={go}
          size="s"
          width={150}
          left={22}
          y={-42}
          onClick={on(ActivityExchangeComponent, 'goBtnClick')}
        />
      </Banner>
      <Value ref={countdown} name="countdown" size={23} width={500} top={BELOW.banner} />
      <LongList ref={list} width={WIDTH} top={BELOW.banner + 36} bottom={10} gap={8}>
        <ExchangePlate />
      </LongList>
    </Page>
  )
})
