/*
 * Builds the dialog that offers to heal soldiers in return for a video, showing the unit with its
 * name and level. The component fills the cell and labels through refs; one button starts the
 * video and the other calls doNotShowTodayClick.
 */
import { Body, Dialog, Line, Picture, Snug, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, Node, on, prefab, ref } from '@/engine'
import { VideoTreatSoldierPanel } from '@/features/share/videos/VideoTreatSoldierPanel'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  const [reward, video, name, level] = [ref(PropItem), ref(Node), ref(Label), ref(Label)]
  // The upper parts are placed from the top and the buttons from the bottom, so a change of height
  // opens or closes the space between them. The name line ends at 172 + 40 = 212, just above the
  // text at 220. The heart's x of 66 puts its centre on the right edge of the 130 wide reward.
  return (
    <Dialog name="VideoTreatSoldierPanel" title="ad_cure_001" width={576} height={600}>
      <VideoTreatSoldierPanel reward={reward} videoBtn={video} nameLabel={name} levelLabel={level} />
      <Thing ref={reward} width={130} top={30} />
      <Picture of="heart" size={52} top={18} x={66} />
      <Line gap={10} top={172} height={40}>
        <Snug ref={name} size={28} color="name" outline={0} width={340} />
        <Snug ref={level} size={24} color="plain" outline={0} width={110} />
      </Line>
      <Body text="ad_cure_002" size={25} width={470} height={100} top={220} />
      <TextButton
        ref={video}
        name="watch"
        text="ad_cure_btn_001"
        icon="video"
        size="l"
        width={380}
        bottom={98}
        onClick={on(VideoTreatSoldierPanel, 'onVideoTreatClick')}
      />
      <TextButton
        name="notToday"
        text="102253"
        color="blue"
        width={380}
        bottom={22}
        onClick={on(VideoTreatSoldierPanel, 'doNotShowTodayClick')}
      />
    </Dialog>
  )
})
