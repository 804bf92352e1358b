/*
 * Shows an offer of gold with two buttons, one for watching a video and one for more.
 * FreeGoldPanel gets both button nodes and the title label, so it can change them while the
 * picture and text stay fixed.
 */
import { Body, Dialog, Line, Picture, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, ref } from '@/engine'
import { FreeGoldPanel } from '@/features/bag/gold/FreeGoldPanel'

export default prefab(() => {
  // Two buttons of 236 with a gap of 16 take 488 of the dialog's 560.
  const [title, watch, more] = [ref(Label), ref(Node), ref(Node)]
  return (
    <Dialog name="FreeGoldPanel" title="102054" titleRef={title} width={560} height={430}>
      <FreeGoldPanel titleLabel={title} watchBtn={watch} moreBtn={more} />
      <Picture of="gold" size={120} y={88} />
      <Body text="102055" size={25} width={440} y={-10} />
      <Line gap={16} bottom={18} height={78}>
        <TextButton
          ref={more}
          text="102057"
          size="l"
          width={236}
          color="blue"
          onClick={on(FreeGoldPanel, 'OnMoreClick')}
        />
        <TextButton
          ref={watch}
          text="102056"
          icon="video"
          size="l"
          width={236}
          onClick={on(FreeGoldPanel, 'watchVideoClick')}
        />
      </Line>
    </Dialog>
  )
})
