/*
 * Lays out the bar at the foot of the main screen, with six buttons in places 0 to 5. The nodes
 * are put into the refs of `ui`, so code that holds the same object can reach them. Clicks call
 * methods of MainUI by name, so a method and its name here must change together. The tag and the
 * red points start inactive and wait for other code to show them. BlockInput keeps touches on the
 * bar from reaching what lies beneath it.
 */
import { GameDefine } from '@/core/const'
import { BlockInput, on } from '@/engine'
import { ResFlyTarget } from '@/features/hud/fly'
import { MainUI } from '@/features/hud/main/MainUI'
import { Box } from '../Box'
import { NewTag, RedPoint } from '../marks'
import { Picture } from '../pictures'
import type { Bound } from './bound'
import { FootButton } from './buttons'

/**
 * The kinds of resource that fly to the bag: its button gets one ResFlyTarget for each of the
 * three.
 */
const { Army, Building, Item } = GameDefine.ResourceType

/** The way to the player's things, and to the other map. */
export const FootBar = ({ ui }: { ui: Bound }) => (
  <Box name="Bottom" ref={ui.Bottom} bottom={0} width={640} height={100}>
    <Picture of="kit/foot_bar" name="ground">
      <BlockInput />
    </Picture>
    <FootButton
      name="BtnBuild"
      ref={ui.BtnBuild}
      place={0}
      icon="hammer"
      text="main_build"
      onClick={on(MainUI, 'OnBuildClick')}
    >
      <NewTag ref={ui.NodeNewBuilding} text="118733" x={28} y={34} active={false} />
    </FootButton>
    <FootButton
      name="bagNode"
      ref={ui.bagNode}
      place={1}
      icon="bag"
      text="102090"
      onClick={on(MainUI, 'OpenBag')}
    >
      {[Army, Building, Item].map(kind => (
        <ResFlyTarget resType={kind} />
      ))}
    </FootButton>
    <FootButton
      name="HeroBtn"
      ref={ui.HeroBtn}
      place={2}
      icon="cap"
      text="open_hero"
      onClick={on(MainUI, 'onHeroClick')}
    >
      <RedPoint ref={ui.HeroBtnTip} x={36} y={34} active={false} />
    </FootButton>
    <FootButton
      name="allianceBtn"
      ref={ui.allianceBtn}
      place={3}
      icon="shield"
      text="101004"
      onClick={on(MainUI, 'onAllianceClick')}
    >
      <RedPoint ref={ui.allianceFirstJoinNode} x={36} y={34} active={false} />
    </FootButton>
    <FootButton
      name="mailBtn"
      ref={ui.mailBtn}
      place={4}
      icon="mail"
      text="main_mail"
      onClick={on(MainUI, 'OpenMailPanel')}
    />
    <FootButton
      name="BtnWorld"
      ref={ui.BtnWorld}
      place={5}
      size={92}
      icon="globe"
      text="main_world"
      onClick={on(MainUI, 'OnWorldClick')}
    />
  </Box>
)
