/*
 * Builds a poster page: a large picture with a title on it and one button below. The picture and
 * title carry starting values, and PrefabActivitySuperHero holds refs to both, so it can replace
 * them.
 */
import { Box, FILL, Picture, Text, TextButton } from '#/assets/kit'
import { BELOW, Page } from '#/assets/kit/activities'
import { Label, Overflow, on, prefab, ref, Sprite } from '@/engine'
import { PrefabActivitySuperHero } from '@/features/eventGames/banners/PrefabActivitySuperHero'

export default prefab(() => {
  // The title shrinks from size 42 towards 24 to stay within 470 by 120, which leaves room for
  // longer texts.
  const [picture, title] = [ref(Sprite), ref(Label)]
  return (
    <Page name="prefabActivitySuperHero">
      <PrefabActivitySuperHero bgSp={picture} titleLabel={title} />
      <Picture name="poster" ref={picture} of="UI/ko_texture/superHero" top={12}>
        <Text
          name="title"
          ref={title}
          text="activityhero_002"
          size={42}
          smallest={24}
          overflow={Overflow.Shrink}
          width={470}
          height={120}
          top={24}
        />
      </Picture>
      <Box name="foot" {...FILL} top={BELOW.poster}>
        <TextButton
          name="go"
          text="activityhero_011"
          color="blue"
          size="l"
          width={340}
          onClick={on(PrefabActivitySuperHero, 'onReceiveRewardClick')}
        />
      </Box>
    </Page>
  )
})
