/*
 * Builds the skill recruitment page: banner and texts at the top, two rows of counters, and the
 * draw buttons at the foot. The component receives the counters, the ticket label and the
 * free-draw nodes as refs, and the same refs are attached where those things are drawn. Clicks on
 * the preview, the library and both draw buttons come back to it.
 */
import { Body, Box, Column, FILL, Line, Name, Picture, Row, TextButton, Value } from '#/assets/kit'
import { DrawButtons, FreeIn } from '#/assets/kit/hero/draws'
import { Held } from '#/assets/kit/hero/parts'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HeroSkillRecruitment } from '@/features/heroes/recruit/HeroSkillRecruitment'

export default prefab(() => {
  // Free and left are the values at the right end of the gift and calendar rows. Tickets is the
  // held amount beside the ticket icon, which must stay the same picture as the one on the draw
  // buttons.
  const [free, left, tickets, time] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // The mark is filled inside the draw buttons. The timer is the whole countdown node and holds
  // the time label, so hiding it hides the label too.
  const [mark, timer] = [ref(Node), ref(Node)]
  return (
    <Box name="HeroSkillRecruitment" {...FILL}>
      <HeroSkillRecruitment
        freeLabel={free}
        freeMark={mark}
        leftLabel={left}
        tickets={tickets}
        timeNode={timer}
        timeLabel={time}
      />
      <Column top={4} width={546} gap={20}>
        <Picture of="image/hero/banner_skill" />
        <Body text="skillGet_004" size={24} width={510} height={70} />
        <Name text="skillGet_005" size={25} width={520} />
        <Line height={62} gap={12}>
          <TextButton
            name="prizes"
            text="skillGet_002"
            color="blue"
            width={250}
            onClick={on(HeroSkillRecruitment, 'onRewardPreviewClick')}
          />
          <TextButton
            name="library"
            text="skillGet_003"
            color="blue"
            width={250}
            onClick={on(HeroSkillRecruitment, 'onHeroBarnClick')}
          />
        </Line>
        <Row picture="gift" title="skillGet_008" room={200}>
          <Value ref={free} size={23} width={180} right={20} y={3} align="right" />
        </Row>
        <Row picture="calendar" title="skillGet_010" room={90}>
          <Value ref={left} size={28} width={60} right={20} y={3} align="right" />
        </Row>
      </Column>
      <Held ref={tickets} icon="image/item/ticket_skill" onPaper={true} anchorX={0} x={-258} bottom={110} />
      <FreeIn ref={timer} timeRef={time} x={190} bottom={132} />
      <DrawButtons
        ticket="image/item/ticket_skill"
        texts={['skillGet_006', 'skillGet_007']}
        freeRef={mark}
        bottom={20}
        onOne={on(HeroSkillRecruitment, 'onHeroRecuiteClick')}
        onTen={on(HeroSkillRecruitment, 'onHeroRecuiteTenClick')}
      />
    </Box>
  )
})
