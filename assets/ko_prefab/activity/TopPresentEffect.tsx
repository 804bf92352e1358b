/*
 * Shows a full-screen scene in which two players slide in towards a bouquet while hearts rise,
 * rays turn and confetti falls. The motion comes from clips that play on load, so the scene starts
 * without a call from the component. The component gets refs to the two heads, their names and the
 * checkbox, and it handles the close button.
 */
import { Box, Checkbox, CloseButton, FILL, Inset, Picture, Ribbon, Title, Veil } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { pulse, turn } from '#/assets/motion/clips'
import { confetti, glitter } from '#/assets/motion/particles'
import {
  Animation,
  AnimationClip,
  backOut,
  Label,
  type Node,
  on,
  ParticleSystem,
  prefab,
  type Ref,
  ref,
  Toggle,
} from '@/engine'
import { ActivityValentineAnimComponent } from '@/features/eventGames/roses/ActivityValentineAnimComponent'
import { Avatar } from '@/ui/widgets/Avatar'

/** A heart that rises and fades, again and again. */
function Heart({ index }: { index: number }): Node {
  // Spreads the loop lengths between 2.2 and 3.7 seconds so neighbours drift out of step. Index 1
  // gives 5 % 7 = 5 and 3.45 seconds; index 2 gives 10 % 7 = 3 and 2.95 seconds.
  const seconds = 2.2 + ((index * 5) % 7) * 0.25
  // Keys are times in seconds. The fade out begins 0.7 before the end, which is 1.5 for the
  // shortest loop and so still after the fade in ends at 0.5. A loop under 1.2 seconds would make
  // the two fades cross. Opacity is 0 at both ends, which hides the jump back to the bottom.
  const keys = {
    y: { 0: -320, [seconds]: 460 },
    opacity: { 0: 0, 0.5: 230, [seconds - 0.7]: 230, [seconds]: 0 },
  }
  // The 4.5 is the middle of indexes 0 to 9, so ten hearts stand evenly from x = -279 to 279.
  // Another number of hearts needs another middle. Sizes run from 34 to 70 and tilts are -14, 0 or
  // 14.
  return (
    <Picture
      of="heart"
      size={34 + ((index * 3) % 4) * 12}
      x={(index - 4.5) * 62}
      angle={(index % 3) * 14 - 14}
      opacity={0}
    >
      <Animation defaultClip={new AnimationClip('rise', { '': keys }, { loop: true })} playOnLoad={true} />
    </Picture>
  )
}

/** Slides in from its side: -1 is the left. */
const Person = ({ side, head, name }: { side: number; head: Ref<Avatar>; name: Ref<Label> }): Node => (
  <Box x={side * 196} y={70}>
    <Animation
      defaultClip={new AnimationClip('meet', { '': { x: { 0: side * 460, 0.5: [side * 196, backOut] } } })}
      playOnLoad={true}
    />
    <PlayerHead ref={head} width={150} />
    <Title ref={name} width={220} y={-106} />
  </Box>
)

export default prefab(() => {
  // The keys are the component's prop names, because the whole object is spread into it; renaming
  // one here changes which prop is set.
  const parts = {
    leftHead: ref(Avatar),
    leftNameLabel: ref(Label),
    rightHead: ref(Avatar),
    rightNameLabel: ref(Label),
    MarkToggle: ref(Toggle),
  }
  // The veil comes first and the people after the bouquet, so the order of the children sets what
  // covers what. With side -1 a person goes from x = -460 to -196 in half a second, a little past
  // the mark and back because of backOut.
  return (
    <Box name="TopPresentEffect" {...FILL}>
      <ActivityValentineAnimComponent {...parts} />
      <Veil />
      <Picture of="kit/rays" scale={2} y={70}>
        <Animation defaultClip={turn('rays', 20)} playOnLoad={true} />
      </Picture>
      {Array.from({ length: 10 }, (_, index) => (
        <Heart index={index} />
      ))}
      <Picture of="events/bouquet" y={76}>
        <Animation defaultClip={pulse('beat')} playOnLoad={true} />
        <Box>
          <ParticleSystem settings={glitter} />
        </Box>
      </Picture>
      <Person side={-1} head={parts.leftHead} name={parts.leftNameLabel} />
      <Person side={1} head={parts.rightHead} name={parts.rightNameLabel} />
      <Box y={290}>
        <ParticleSystem settings={confetti} />
      </Box>
      <Ribbon text="102108" brass={true} width={400} scale={1.25} y={-130} />
      <Inset width={400} height={64} y={-240}>
        <Checkbox name="notToday" ref={parts.MarkToggle} text="102253" width={380} />
      </Inset>
      <CloseButton y={-330} onClick={on(ActivityValentineAnimComponent, 'onBtnCloseClick')} />
    </Box>
  )
})
