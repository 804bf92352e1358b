/*
 * Builds a full-size offer page: a stage with the hero, texts, a corner tag and a countdown, then
 * a column with the rewards, a row for the hero's skill and the buy button. One object of refs
 * ties the nodes to HeroGiftComponent. The skill row is clickable as a whole through its
 * KeyButton, which calls heroSkillClick.
 */
import { Box, Column, CornerTag, FILL, Picture, Quiet, Row, Text } from '#/assets/kit'
import { HeroOnStage } from '#/assets/kit/gifts/heroShow'
import { Countdown, RewardField } from '#/assets/kit/gifts/parts'
import { BuyButton, OfferStage } from '#/assets/kit/offers'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { HeroGiftComponent } from '@/features/gifts/hero/HeroGiftComponent'
import { HeroShow } from '@/features/gifts/hero/HeroShow'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // The keys are property names of HeroGiftComponent, and each ref is also placed on a node below,
  // so a new part needs both. The hero show starts hidden, while the plain picture starts active.
  // The tags heroNode and fragNode lie on the same spot and both start active, so the choice
  // between them is the component's.
  const parts = {
    picture: ref(Sprite),
    heroShow: ref(HeroShow),
    heroNode: ref(Node),
    fragNode: ref(Node),
    nameLabel: ref(Label),
    countdown: ref(OfferCountdown),
    descLabel: ref(Label),
    descLines: [ref(Label), ref(Label), ref(Label)],
    content: ref(Node),
    heroSkillNode: ref(Node),
    heroSkillIcon: ref(Sprite),
    heroSkillLabel: ref(Label),
    buyButton: ref(OfferButton),
  }
  // Spread last on the three description lines, so these values win. They stack without overlap:
  // 98 to 134, 138 to 190 and 190 to 242, with the countdown at 244. The const assertion keeps
  // align as the literal 'left' rather than a plain string.
  const line = { left: 28, width: 270, align: 'left', smallest: 16 } as const
  return (
    <Box name="HeroGift" {...FILL}>
      <HeroGiftComponent {...parts} />
      <OfferStage top={18} titleRef={parts.nameLabel} textRef={parts.descLabel}>
        <Picture name="picture" ref={parts.picture} width={280} height={280} x={130} y={4} />
        <HeroOnStage ref={parts.heroShow} active={false} />
        <Text ref={parts.descLines[0]} size={27} color="news" top={98} height={36} {...line} />
        <Text ref={parts.descLines[1]} size={21} top={138} height={52} {...line} />
        <Text ref={parts.descLines[2]} size={21} top={190} height={52} {...line} />
        <CornerTag ref={parts.heroNode} text="hero_gift_mark" color="red" left={-6} top={12} />
        <CornerTag ref={parts.fragNode} text="hero_gift_mark_more" left={-6} top={12} />
        <Countdown ref={parts.countdown} top={244} />
      </OfferStage>
      <Column top={352} gap={16} width={544}>
        <RewardField cells={parts.content} />
        <Row
          name="heroSkill"
          ref={parts.heroSkillNode}
          pictureRef={parts.heroSkillIcon}
          titleRef={parts.heroSkillLabel}
          text="hero_UI026"
          room={80}
        >
          <KeyButton clickEvents={[on(HeroGiftComponent, 'heroSkillClick')]} />
          <Picture of="info" size={40} right={22} y={3} />
        </Row>
        <Box height={92} width={340}>
          <BuyButton ref={parts.buyButton} width={340} bottom={0} />
        </Box>
        <Quiet text="102203" />
      </Column>
    </Box>
  )
})
