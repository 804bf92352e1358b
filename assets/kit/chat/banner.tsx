import { Label, Node, ref } from '@/engine'
import { Avatar } from '@/ui/widgets/Avatar'
import { Body, type Holding, Line, Picture, Snug } from '..'
import { PlayerHead } from '../playerHead'

/** The references that every `Banner` binds. */
export const bannerRefs = () => ({
  PlayerIcon: ref(Avatar),
  LabName: ref(Label),
  LabContent: ref(Label),
  NodeFemale: ref(Node),
  NodeMale: ref(Node),
})

interface Look extends Holding {
  refs: ReturnType<typeof bannerRefs>
  color: 'gold' | 'blue'
  /** The sentence's width. */
  room?: number
}

/** A card above the messages: a head, a name and a sentence. Its button stands on the right. */
export const BannerPlate = ({ refs, color, room = 300, height = 100, children, ...place }: Look): Node => (
  <Picture {...place} of={`kit/row_${color}`} width={556} height={height}>
    <PlayerHead ref={refs.PlayerIcon} width={72} left={14} top={12} />
    <Line gap={5} x={-180} top={12} height={28} anchorX={0}>
      <Picture ref={refs.NodeMale} of="kit/gender_male" size={24} />
      <Picture ref={refs.NodeFemale} of="kit/gender_female" size={24} />
      <Snug ref={refs.LabName} color="name" size={22} width={room - 30} />
    </Line>
    <Body
      ref={refs.LabContent}
      size={20}
      smallest={14}
      width={room}
      height={46}
      left={98}
      top={40}
      align="left"
    />
    {children}
  </Picture>
)
