/*
 * Shows a gain as an icon and an amount, with a name below and a ribbon above that can be switched
 * separately.
 */
import { Box, Line, Picture, Ribbon, Snug, Title } from '#/assets/kit'
import { Color, Label, Node, prefab, ref, Sprite } from '@/engine'
import { AddRes } from '@/features/hud/fly/AddRes'

const GAIN = Color.fromHex('fff3b0')

/** What was gained, over the place where it was. */
export default prefab(() => {
  // The component's property names differ from what they hold: label is the amount, type is the
  // sprite of the icon, and text is the name line.
  const [amount, picture, name, double] = [ref(Label), ref(Sprite), ref(Label), ref(Node)]
  return (
    <Box name="AddRes" width={240} height={90}>
      <AddRes label={amount} type={picture} text={name} doubleNode={double} />
      <Line gap={6} y={8}>
        <Picture ref={picture} width={50} height={50} trim={false} name="picture" />
        <Snug ref={amount} size={38} width={180} color={GAIN} name="amount" />
      </Line>
      <Title ref={name} size={22} width={220} y={-32} name="name" />
      <Box ref={double} y={52} scale={0.8}>
        <Ribbon text="102758" width={130} />
      </Box>
    </Box>
  )
})
