/*
 * Builds the content for recruiting a featured hero: a framed bust with glitter, a title, a timer
 * and two small buttons, then the hero's skill, the ticket count and the draw buttons.
 * HeroSuperContent fills the bust, icon and six labels through refs, and the clicks for previews,
 * details and both draws go to it.
 */
import { Body, Box, FILL, Inset, Name, Picture, Ribbon, TextButton, Timer, Title, Value } from '#/assets/kit'
import { DrawButtons } from '#/assets/kit/hero/draws'
import { BustWindow, Held } from '#/assets/kit/hero/parts'
import { glitter } from '#/assets/motion/particles'
import { Label, on, ParticleSystem, prefab, ref, Sprite } from '@/engine'
import { HeroSuperContent } from '@/features/heroes/recruit/HeroSuperContent'
import { Bust } from '@/features/heroes/widgets/Bust'

/**
 * Heights are measured from the bottom. The skill panel ends at 160 + 108 = 268, and the name
 * ribbon hangs 30 below the frame, down to 280, so 12 stay free between them.
 */
export default prefab(() => {
  const [bust, icon] = [ref(Bust), ref(Sprite)]
  // Six refs of one type, told apart only by their order.
  const [name, skill, desc, left, tickets, time] = [
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
  ]
  // The two small buttons differ in the side they keep to: one adds left 12, the other right 12.
  // As they are 124 wide in a frame of 546, the middle stays open for the bust.
  const key = { size: 's', color: 'blue', width: 124, bottom: 56 } as const
  return (
    <Box name="superContent" {...FILL}>
      <HeroSuperContent
        bust={bust}
        heroName={name}
        skillIcon={icon}
        skillName={skill}
        skillDesc={desc}
        leftLabel={left}
        tickets={tickets}
        timeLabel={time}
      />
      <Picture of="image/hero/hero_bigbg_5" width={546} top={4} bottom={310}>
        <BustWindow ref={bust} {...FILL} bottom={4} size={0.9} lift={236} />
        <Box scale={3}>
          <ParticleSystem settings={glitter} />
        </Box>
        <Title text="activityhero_002" size={32} width={290} left={18} top={12} align="left" />
        <Timer textRef={time} anchorX={1} x={258} top={18} />
        <TextButton
          name="prizes"
          text="activityhero_003"
          {...key}
          left={12}
          onClick={on(HeroSuperContent, 'onRewardPreviewClick')}
        />
        <TextButton
          name="hero"
          text="activityhero_004"
          {...key}
          right={12}
          onClick={on(HeroSuperContent, 'onHeroDetailClick')}
        />
        <Ribbon textRef={name} brass={true} width={340} bottom={-30} />
      </Picture>
      <Inset width={546} height={108} bottom={160}>
        <Picture ref={icon} width={84} height={84} left={14} />
        <Name ref={skill} width={410} left={112} top={14} align="left" />
        <Body ref={desc} width={410} height={44} smallest={16} left={112} top={48} align="left" />
      </Inset>
      <Held ref={tickets} icon="image/item/ticket_gold" onPaper={true} anchorX={0} x={-258} bottom={106} />
      <Value ref={left} size={23} width={250} right={30} bottom={112} align="right" />
      <DrawButtons
        ticket="image/item/ticket_gold"
        texts={['activityhero_005', 'activityhero_006']}
        bottom={20}
        onOne={on(HeroSuperContent, 'onHeroRecuiteClick')}
        onTen={on(HeroSuperContent, 'onHeroRecuiteTenClick')}
      />
    </Box>
  )
})
