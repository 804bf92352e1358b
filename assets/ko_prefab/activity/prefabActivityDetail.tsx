/*
 * Shows the details of a ranked activity in a dialog: rules, the player's own score, three prize
 * rows and two buttons. ActivityDetail receives refs to the texts and rows that it fills. The
 * score panel and both buttons send their presses back to the same component.
 */
import { Body, Column, Dialog, Inset, Line, Name, Ribbon, TextButton } from '#/assets/kit'
import { PrizePlate } from '#/assets/kit/activities/prizes'
import { Button, Label, on, prefab, RichText, ref } from '@/engine'
import { ActivityDetail } from '@/features/activities/ranks/ActivityDetail'
import { ActivityRewardRankItem } from '@/features/activities/ranks/ActivityRewardRankItem'

export default prefab(() => {
  // The own score is a RichText ref, so its Body below must keep rich={true}; the other three are
  // plain labels.
  const [title, rules, counted, own] = [ref(Label), ref(Label), ref(Label), ref(RichText)]
  // Exactly three rows exist from the start. They are passed in order as prizeRows and drawn in
  // that same order, so index 0 is the top row.
  const prizes = [1, 2, 3].map(() => ref(ActivityRewardRankItem))
  // The Button without a picture makes the whole score panel pressable, and pressedScale 1 keeps
  // its size unchanged while pressed.
  return (
    <Dialog name="prefabActivityDetail" titleRef={title} height={830}>
      <ActivityDetail
        tittleLabel={title}
        content={rules}
        typeLabel={counted}
        myScoreLabel={own}
        prizeRows={prizes}
      />
      <Body ref={rules} top={24} height={84} />
      <Inset name="own" width={512} height={104} top={116}>
        <Button clickEvents={[on(ActivityDetail, 'ShowMyScore')]} pressedScale={1} />
        <Name ref={counted} width={470} y={22} />
        <Body ref={own} rich={true} size={24} width={470} height={36} y={-18} />
      </Inset>
      <Ribbon text="102513" width={340} top={234} />
      <Column anchorY={1} y={76}>
        {prizes.map(row => (
          <PrizePlate ref={row} />
        ))}
      </Column>
      <Line bottom={28} height={62} gap={16}>
        <TextButton
          name="prizes"
          text="102512"
          color="blue"
          width={230}
          onClick={on(ActivityDetail, 'OpenDetail')}
        />
        <TextButton
          name="ranking"
          text="102289"
          color="blue"
          width={230}
          onClick={on(ActivityDetail, 'OpenRank')}
        />
      </Line>
    </Dialog>
  )
})
