/*
 * Lays out a seven-day sign-in page: six small cards in two rows, a wide card for the last day and
 * one claim button. The page component gets the seven SignInDay refs and the button, and handles
 * the claim press. Each Day builds its own gift slots and state marks and passes them to its
 * SignInDay.
 */
import { Body, Box, ClaimButton, FILL, Line, Name, Picture, Spread } from '#/assets/kit'
import { Banner, BELOW, Glow, Page, WIDTH } from '#/assets/kit/activities'
import { Thing } from '#/assets/kit/things'
import { Button, Label, Node, on, prefab, type Ref, ref } from '@/engine'
import { ActivitySevenDayRewardComponent } from '@/features/activities/signIn/ActivitySevenDayRewardComponent'
import { SignInDay } from '@/features/activities/signIn/SignInDay'
import { PropItem } from '@/ui/items'

const DAYS = [1, 2, 3, 4, 5, 6, 7]
/**
 * Gives [1, 2, 3], [4, 5, 6] and [7]. The last day is alone because its card takes the full width.
 */
const ROWS = [DAYS.slice(0, 3), DAYS.slice(3, 6), DAYS.slice(6)]
/**
 * The pitch of the cards, with a gap of 8 included: a card measures 178 by 152, and three with two
 * gaps take 550.
 */
const STEP = { x: 186, y: 160 }
/**
 * Fits inside a small card of 178; three slots side by side take 492 on the last card.
 */
const SLOT = 164

export default prefab(() => {
  // In day order, so days[0] is day 1; the rows below look them up with day - 1.
  const [days, button] = [DAYS.map(() => ref(SignInDay)), ref(Button)]
  return (
    <Page name="prefabActivitySevenDayReward">
      <ActivitySevenDayRewardComponent days={days} BtnReceive={button} />
      <Banner look="activitySevenDayReward" title="102764" text="sign_in_desc" />
      <Spread name="nodeReward" {...FILL} top={BELOW.banner - 8} bottom={102}>
        {ROWS.map(row => (
          <Line gap={8} height={STEP.y - 8}>
            {row.map(day => (
              <Day ref={days[day - 1]!} day={day} />
            ))}
          </Line>
        ))}
      </Spread>
      <ClaimButton
        name="claim"
        ref={button}
        size="l"
        width={320}
        bottom={18}
        onClick={on(ActivitySevenDayRewardComponent, 'onReceiveClick')}
      />
    </Page>
  )
})

/**
 * Builds the card of one day. The last day differs in three ways: width, background and number of
 * gifts.
 */
function Day({ ref: own, day }: { ref: Ref<SignInDay>; day: number }): Node {
  const isLast = day === DAYS.length
  // Three gifts on day 7, one on the others. Slot, cell and name are made together, so the three
  // arrays passed to SignInDay line up by index.
  const gifts = Array.from({ length: isLast ? 3 : 1 }, () => ({
    slot: ref(Node),
    cell: ref(PropItem),
    name: ref(Label),
  }))
  // The highlight lies inside the face, while the taken mark is beside it, so hiding or fading the
  // face leaves the check mark untouched.
  const [face, highlight, taken] = [ref(Node), ref(Node), ref(Node)]
  const size = { width: isLast ? WIDTH - 4 : STEP.x - 8, height: STEP.y - 8 }
  // The highlight and the check start inactive, so a card looks plain until they are switched on.
  // The heading's text id is counted from the day: day 1 uses 100292 and day 7 uses 100298, so
  // these ids must stay consecutive.
  return (
    <Box name={`day${day}`} ref={own} {...size}>
      <SignInDay
        slots={gifts.map(({ slot }) => slot)}
        cells={gifts.map(({ cell }) => cell)}
        names={gifts.map(({ name }) => name)}
        face={face}
        highlight={highlight}
        takenMark={taken}
      />
      <Picture ref={face} of={isLast ? 'kit/row_blue' : 'kit/row'} {...size}>
        <Picture ref={highlight} name="Effect_meiritishi" of="kit/row_gold" {...size} active={false}>
          <Glow width={140} />
        </Picture>
        <Name text={String(100291 + day)} size={22} width={SLOT} y={58} />
        <Line gap={0}>
          {gifts.map(({ slot, cell, name }) => (
            <Box ref={slot} width={SLOT}>
              <Thing ref={cell} width={78} y={4} />
              <Body ref={name} name="labName" size={18} smallest={14} width={SLOT - 4} height={28} y={-51} />
            </Box>
          ))}
        </Line>
      </Picture>
      <Picture ref={taken} name="taken" of="check" size={48} top={-8} right={-8} active={false} />
    </Box>
  )
}
