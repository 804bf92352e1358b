/*
 * Builds a small dialog that offers a reward for watching a video, with a refuse button beside the
 * watch button. Both buttons call methods of the panel component, which also holds refs to the
 * reward cell and the watch button.
 */
import { Body, Dialog, Line, Picture, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Node, on, prefab, ref } from '@/engine'
import { VideoGetDiamondPanel } from '@/features/share/videos/VideoGetDiamondPanel'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  const [reward, video] = [ref(PropItem), ref(Node)]
  // Refusing goes straight to the panel's close method. The glow and the reward share y 100 and
  // must move together to stay centred. The buttons take 220 + 16 + 270 = 506 of the 576 width.
  return (
    <Dialog name="VideoGetDiamondPanel" title="102056" width={576} height={480}>
      <VideoGetDiamondPanel reward={reward} videoBtn={video} />
      <Picture of="kit/glow" scale={1.4} y={100} />
      <Thing ref={reward} width={130} y={100} />
      <Body text="ad_gold_001" size={25} width={470} height={70} y={-26} />
      <Line gap={16} bottom={18} height={78}>
        <TextButton
          name="refuse"
          text="ad_gold_btn_002"
          size="l"
          width={220}
          color="blue"
          onClick={on(VideoGetDiamondPanel, 'close')}
        />
        <TextButton
          ref={video}
          name="watch"
          text="ad_gold_btn_001"
          icon="video"
          size="l"
          width={270}
          onClick={on(VideoGetDiamondPanel, 'onVideoClick')}
        />
      </Line>
    </Dialog>
  )
})
