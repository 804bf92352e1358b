/*
 * Lays out a scout report row with the head at the left and name, level, coordinates and text
 * beside it. NBPWidgetScout fills them through the refs.
 */
import { Body, Head, Name, Quiet, Row } from '#/assets/kit'
import { Coordinates } from '#/assets/kit/places'
import { Label, prefab, ref, Sprite } from '@/engine'
import { NBPWidgetScout } from '@/features/mail/report/widgets/NBPWidgetScout'

export default prefab(() => {
  // The coordinates and the body text take up nearly the same place, at y -18 and -22, so filling
  // both at once would print one over the other.
  const [name, level, place, text, head] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Sprite)]
  return (
    <Row height={140}>
      <NBPWidgetScout
        nameLabel={name}
        levelLabel={level}
        posLabel={place}
        textLabel={text}
        avatarSprite={head}
      />
      <Head pictureRef={head} width={100} x={-204} y={3} />
      <Name ref={name} size={30} x={-138} y={28} width={300} align="left" />
      <Quiet ref={level} size={22} x={252} y={28} width={86} align="right" />
      <Coordinates ref={place} x={-138} y={-18} align="left" />
      <Body ref={text} x={-138} y={-22} width={390} height={56} align="left" />
    </Row>
  )
})
