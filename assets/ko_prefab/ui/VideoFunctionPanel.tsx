/*
 * Builds a celebratory reward window that offers either a video button or a share block. The panel
 * component receives refs to both alternatives and to the reward cell, and the buttons call back
 * into it by method name.
 */
import { Box, ClaimButton, CloseButton, TextButton, Title } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { Thing } from '#/assets/kit/things'
import ArmyItem from '#/assets/ko_prefab/item/ArmyItem'
import { Node, on, prefab, ref } from '@/engine'
import { VideoFunctionPanel } from '@/features/share/videos/VideoFunctionPanel'
import { EffectTitlePrefab } from '@/ui/effects'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  // video and share are separate nodes because both sit at y -150 with buttons 340 wide: shown
  // together they would cover each other. The share box also carries its two captions, at 90 above
  // and 70 below its own origin, so hiding that one node hides them too.
  const [title, reward, video, share] = [ref(EffectTitlePrefab), ref(PropItem), ref(Node), ref(Node)]
  // ArmyItem is handed over as the prefab itself, not as a built element, so nothing of it appears
  // in this layout.
  return (
    <Feast name="VideoFunctionPanel" title={title}>
      <VideoFunctionPanel
        title={title}
        reward={reward}
        videoBtn={video}
        shareNode={share}
        ArmyItem={ArmyItem}
      />
      <Thing ref={reward} width={170} y={110} />
      <TextButton
        ref={video}
        name="watch"
        text="102164"
        icon="video"
        size="l"
        width={340}
        y={-150}
        onClick={on(VideoFunctionPanel, 'onVideoClick')}
      />
      <Box ref={share} name="shareNode" y={-150}>
        <Title text="100128" size={28} width={560} y={90} />
        <ClaimButton
          name="share"
          text="102044"
          icon="share"
          size="l"
          width={340}
          onClick={on(VideoFunctionPanel, 'onClickShare')}
        />
        <Title text="102165" size={22} width={560} y={-70} />
      </Box>
      <CloseButton x={262} y={400} />
    </Feast>
  )
})
