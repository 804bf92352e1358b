/*
 * Builds the screen that presents a hero, with frames sliding in, a bust, name, rarity and
 * description, and separate layers of effects. The refs are created first, handed to the
 * HeroGetNewPopup component and attached to the nodes that follow, so the component can fill them
 * at run time. Everything that moves sits under the stage box, whose Animation holds the enter
 * clip. Later children are listed after earlier ones, which puts the confetti and the epic burst
 * behind nothing but each other.
 */
import { Body, Box, FILL, Line, Picture, Ribbon, TextButton, Title, Veil } from '#/assets/kit'
import { pulse, turn } from '#/assets/motion/clips'
import { confetti, glitter, sparks } from '#/assets/motion/particles'
import {
  Animation,
  AnimationClip,
  backOut,
  Label,
  Node,
  on,
  ParticleSystem,
  powerOut,
  prefab,
  QuickTaps,
  ref,
  Sprite,
  sineIn,
} from '@/engine'
import { HeroGetNewPopup } from '@/features/heroes/results/HeroGetNewPopup'
import { Bust } from '@/features/heroes/widgets/Bust'

/**
 * Paths are node names read from the stage box, so renaming or re-nesting one of those boxes
 * breaks its track. The slides move the inner frame boxes, not top and bottom, which keep the
 * layout offsets; that is why both can end at y 0. Rarity holds scale 0 until 0.3, when the top
 * frame has landed, and then pops to 1 by 0.6.
 */
const enter = new AnimationClip('enter', {
  'top/frame': { y: { 0: 1000, 0.3: 0 } },
  'bottom/frame': { y: { 0: -1000, 0.3: 0 } },
  'bottom/hero': { scale: { 0: 0.5, 0.4: [1, backOut] } },
  'top/frame/rarity': { scale: { 0: 0, 0.3: 0, 0.6: [1, backOut] } },
  'epic/flash': { opacity: { 0: 255, 0.5: [0, sineIn] } },
  'epic/wave': { scale: { 0: 0.5, 0.8: [9, powerOut(2)] }, opacity: { 0: 255, 0.8: 0 } },
})

/** Covers a wide screen too. */
const WIDE = { left: -400, right: -400 }

export default prefab(() => {
  // Halo and shower travel together as legendaryNodes, while epic is passed by itself. The share
  // button starts inactive and is handed over as a node so that it can be switched on.
  const [epic, halo, shower, share] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // These four pictures get a size but no image name here; the image is left to whoever holds the
  // sprite refs.
  const [ground, top, bottom, badge] = [ref(Sprite), ref(Sprite), ref(Sprite), ref(Sprite)]
  const [rarity, name, desc, note] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // The bust box has its own scale of 1.1 inside the animated hero box, so the two multiply: the
  // clip takes the hero from 0.55 to 1.1.
  const [entrance, bust] = [ref(Animation), ref(Bust)]
  return (
    <Box name="HeroGetNewPopup" {...FILL}>
      <HeroGetNewPopup
        entrance={entrance}
        epicNode={epic}
        legendaryNodes={[halo, shower]}
        heroBg={ground}
        topFrame={top}
        bottomFrame={bottom}
        heroQualitySpr={badge}
        bust={bust}
        rarity={rarity}
        heroName={name}
        heroDesc={desc}
        bottomText={note}
        shareBtnNode={share}
      />
      <Veil />
      <Box name="stage" {...FILL}>
        <Animation ref={entrance} clips={[enter]} />
        <Picture ref={ground} width={1900} height={1710} y={60} />
        <Box name="halo" ref={halo} y={80}>
          <Picture of="kit/rays" scale={4}>
            <Animation defaultClip={turn('rays', 14)} playOnLoad={true} />
          </Picture>
          <Box scale={4}>
            <Picture of="kit/glow">
              <Animation defaultClip={pulse('glow')} playOnLoad={true} />
            </Picture>
          </Box>
        </Box>
        <Box name="bottom" y={-170} {...WIDE}>
          <Box name="hero">
            <Box ref={bust} y={285} scale={1.1}>
              <Bust />
            </Box>
          </Box>
          <Box name="frame" {...WIDE}>
            <Picture ref={bottom} width={1500} height={760} anchorY={1} y={40} />
            <Ribbon textRef={name} brass={true} width={340} scale={1.3} y={10} />
            <Picture ref={badge} width={160} height={44} y={-62} />
            <Title ref={note} size={25} width={580} y={-196} color="news" />
            <Picture of="kit/paper" width={560} height={84} y={-132}>
              <Body ref={desc} size={23} smallest={17} width={520} height={64} />
            </Picture>
            <Line y={-270} gap={16}>
              <QuickTaps chain="heroes" />
              <TextButton
                name="share"
                ref={share}
                text="110025"
                size="l"
                color="blue"
                active={false}
                onClick={on(HeroGetNewPopup, 'onShareBtnClick')}
              />
              <TextButton
                name="button"
                text="102252"
                size="l"
                onClick={on(HeroGetNewPopup, 'onSureBtnClick')}
              />
            </Line>
          </Box>
        </Box>
        <Box name="top" top={0}>
          <Box name="frame">
            <Picture ref={top} width={1500} height={300} y={10} />
            <Title name="rarity" ref={rarity} size={54} width={580} y={-42} />
          </Box>
        </Box>
        <Box name="shower" ref={shower} top={170}>
          <ParticleSystem settings={{ ...confetti, duration: 3, total: 140 }} />
        </Box>
        <Box name="epic" ref={epic} y={80}>
          <Box scale={5}>
            <ParticleSystem settings={{ ...glitter, total: 24, startSize: [4, 2] }} />
          </Box>
          <Box scale={2.5}>
            <ParticleSystem settings={sparks} />
          </Box>
          <Picture name="wave" of="kit/ring" opacity={0} />
          <Picture name="flash" of="kit/white" width={3000} height={3000} opacity={0} />
        </Box>
      </Box>
    </Box>
  )
})
