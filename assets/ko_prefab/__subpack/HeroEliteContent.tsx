/*
 * Lays out the elite hero draw: a wheel with three cards, the ticket count, a remaining number and
 * the buttons for one draw or ten. HeroEliteContent gets the touch area, the wheel and the cards,
 * and takes the presses. Prize and chance buttons send their card's name along, so one method
 * serves all three cards.
 */
import { Box, COLORS, FILL, IconButton, Line, Picture, Snug, TextButton, Title } from '#/assets/kit'
import { DrawButtons } from '#/assets/kit/hero/draws'
import { Held } from '#/assets/kit/hero/parts'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HeroEliteContent } from '@/features/heroes/recruit/HeroEliteContent'

/** From the left slot to the right one. */
const CARDS = ['land', 'sea', 'sky']

/**
 * A name from CARDS picks picture, title and event data: land gives banner1_Heroland,
 * hero_elite_land and the data land. A new name needs that picture and text. The shadow comes last
 * in a card, so it covers the buttons too, and it reuses the card's picture to keep the same
 * outline.
 */
export default prefab(() => {
  // Cards have no position of their own here, so they lie on one another until they are placed.
  // Their refs are made in CARDS order, and that order must hold, since the component gets them as
  // a plain array.
  const [area, wheel, left, tickets] = [ref(Node), ref(Node), ref(Label), ref(Label)]
  const cards = CARDS.map(() => ref(Node))
  return (
    <Box name="HeroEliteContent" {...FILL}>
      <HeroEliteContent touchArea={area} wheelNode={wheel} cards={cards} leftLabel={left} tickets={tickets} />
      <Picture name="wheelArea" ref={area} of="image/hero/hero_bigbg_4" width={546} top={4} bottom={166}>
        <Title text="hero_elite_note" size={26} width={500} top={22} />
        <Box name="wheel" ref={wheel} y={60} scale={0.94}>
          {CARDS.map((name, i) => (
            <Picture name={name} ref={cards[i]} of={`image/hero/banner1_Hero${name}`}>
              <Title text={`hero_elite_${name}`} size={28} width={210} top={10} />
              <TextButton
                name="prizes"
                text="hero_UI001"
                size="s"
                color="blue"
                width={154}
                left={12}
                bottom={16}
                onClick={on(HeroEliteContent, 'onRewardPreviewClick', name)}
              />
              <IconButton
                name="chances"
                icon="info"
                color="cream"
                right={12}
                bottom={12}
                onClick={on(HeroEliteContent, 'onProbabilityClick', name)}
              />
              <Box name="shadow">
                <Picture of={`image/hero/banner1_Hero${name}`} tint={COLORS.ink} opacity={90} />
              </Box>
            </Picture>
          ))}
        </Box>
      </Picture>
      <Held ref={tickets} icon="image/item/ticket_hero" onPaper={true} anchorX={0} x={-258} bottom={108} />
      <Line anchorX={1} x={258} bottom={112} height={36}>
        <Snug text="skillGet_010" size={22} width={320} color="plain" outline={0} />
        <Snug ref={left} size={27} width={60} color="name" outline={0} />
      </Line>
      <DrawButtons
        ticket="image/item/ticket_hero"
        texts={['activityhero_005', 'activityhero_006']}
        bottom={20}
        onOne={on(HeroEliteContent, 'onHeroRecuiteClick')}
        onTen={on(HeroEliteContent, 'onHeroRecuiteTenClick')}
      />
    </Box>
  )
})
