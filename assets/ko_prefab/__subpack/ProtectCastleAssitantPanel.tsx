/*
 * Lays out two tab pages for defence: the player's own heroes and units, and the allies' page,
 * which holds a picture and a text. ProtectListNode sits on the first page and receives its two
 * containers along with the prefabs to fill them. Tab changes go to ProtectCastleAssitantPanel,
 * which holds both pages.
 */
import {
  Body,
  Box,
  FILL,
  Grid,
  HeroCard,
  Inset,
  Line,
  Picture,
  Ribbon,
  Tab,
  Tabs,
  TextButton,
} from '#/assets/kit'
import { BoundHeroCard } from '#/assets/kit/heroItem'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Node, on, prefab, ref } from '@/engine'
import { ProtectCastleAssitantPanel } from '@/features/battle/defence/ProtectCastleAssitantPanel'
import { ProtectListNode } from '@/features/battle/defence/ProtectListNode'

/**
 * Passed as prefabs, not as finished nodes, so that ProtectListNode can make as many cards as it
 * needs.
 */
const heroCard = prefab(() => <BoundHeroCard />)
/**
 * Stands for a place without a hero; opacity 170 of 255 makes it about two thirds solid, fainter
 * than a real card.
 */
const emptyPlace = prefab(() => <HeroCard quality={1} title="defend_empty_place" opacity={170} />)

export default prefab(() => {
  // The first two are the pages; allies starts inactive to match the tab that is on at first. The
  // other two are containers inside own. The units grid is 545 wide but scaled by 0.84, so it
  // takes about 458 of the inset's 500.
  const [own, allies, heroes, units] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="ProtectCastleAssitantPanel" {...FILL}>
      <ProtectCastleAssitantPanel protectContent={own} assiantContent={allies} />
      <Tabs
        width={534}
        height={830}
        y={-8}
        onSelect={on(ProtectCastleAssitantPanel, 'onTabClick')}
        tabs={[
          <Tab name="normalNode" text="defend_hero001" icon="shield" on={true} />,
          <Tab name="superNode" text="assistance_army" icon="friends" />,
        ]}
      >
        <Box ref={own} {...FILL}>
          <ProtectListNode
            haveContent={heroes}
            haveItem={heroCard}
            cancelItem={emptyPlace}
            notHaveContent={units}
            notHaveItem={PropItem}
          />
          <Ribbon text="defend_hero002" color="blue" width={340} y={330} />
          <Line ref={heroes} gap={24} y={206} />
          <Inset width={500} height={246} y={-62}>
            <Grid ref={units} gap={10} width={545} y={82} scale={0.84} />
          </Inset>
          <Ribbon text="defend_hero003" color="blue" width={340} y={70} />
          <Body text="defend_hero005" size={20} width={470} height={56} y={-222} />
          <TextButton
            name="setDefence"
            text="defend_hero004"
            size="l"
            width={360}
            y={-304}
            onClick={on(ProtectListNode, 'setProtectArmy')}
          />
        </Box>
        <Box ref={allies} {...FILL} active={false}>
          <Picture of="friends" size={130} y={80} opacity={170} />
          <Body text="assistance_empty" size={24} y={-30} />
        </Box>
      </Tabs>
    </Box>
  )
})
