/*
 * Builds a sample mail screen from the kit's parts, with one opened mail above a list of short
 * ones. The module first waits for a picture to load and only then makes the prefab, because parts
 * such as the title plate read picture sizes while they are being built. The contents come from
 * two constant tables, and the tabs end 112 above the bottom to leave room for the two large
 * buttons.
 */
import { assets, prefab, SpriteFrame } from '@/engine'
import { BaseUI } from '@/ui/base'
import {
  Body,
  CountBadge,
  Head,
  ItemCell,
  Line,
  Name,
  Picture,
  type PictureName,
  type Quality,
  Quiet,
  RedPoint,
  Ribbon,
  Row,
  Screen,
  Tab,
  Tabs,
  TextButton,
} from '..'
import { type Word, word } from './words'

// Must stay above the prefab. Importers of this module wait for it too, as it is a top-level
// await.
await new Promise(resolve => assets.load('kit/paper', SpriteFrame, resolve))

/**
 * Picture, quality and count; the count is shown as written. Five cells of 88 with gaps of 12 take
 * 488 of the inset's 544 - 28 = 516, so a sixth would not fit.
 */
const GIFTS: [PictureName, Quality, string][] = [
  ['coins', 5, '50K'],
  ['gold', 5, '200'],
  ['chest3', 4, '1'],
  ['clock', 3, '5'],
  ['bolt', 3, '30'],
]
/**
 * Icon, title, text and age; the age does not go through `word`. The position decides the look:
 * the first two rows get a red point, and the third has the color of a read mail. Rows start at
 * 496 + place * 92, so at 496, 588 and 680, with 8 between them.
 */
const MAILS: [PictureName, Word, Word, string][] = [
  ['wrench', 'Server will rest tonight', 'From 3:00 to 3:30', '2 h'],
  ['mail', 'You reached level 23', 'A chest is waiting', '5 h'],
  ['mailOpen', 'Welcome to the island', 'Your first steps', '1 d'],
]

/** A whole screen, to see how the parts stand together. */
export default prefab(() => (
  <Screen name="Canvas" title={word('Mail')} icon="mail">
    <BaseUI />
    <Tabs
      top={0}
      left={0}
      right={0}
      bottom={112}
      tabs={[
        <Tab text={word('System')} icon="tasks" on={true} />,
        <Tab text={word('Battles')} icon="tank">
          <CountBadge text={2} top={-2} right={-4} />
        </Tab>,
        <Tab text={word('Alliance')} icon="shield" />,
      ]}
    >
      <Row width={544} height={460} top={20}>
        <Head of="headpic/admiral" width={72} top={18} left={18} />
        <Name text={word('Harbour festival')} size={30} left={104} top={14} width={410} align="left" />
        <Quiet text={word('The harbour master, today')} left={104} top={56} width={410} align="left" />
        <Picture of="kit/divider" top={100} left={18} right={18} height={4} />
        <Body
          text={word(
            'Captain, the lanterns are lit and the whole island is dancing. Thank you for building the new pier! Here is your share of the festival gifts.',
          )}
          width={500}
          height={104}
          top={112}
          align="left"
          left={22}
        />
        <Picture of="kit/paper_inset" top={240} left={14} right={14} height={130}>
          <Ribbon text={word('Gifts')} width={160} top={-22} scale={0.8} />
          <Line gap={12} y={-10}>
            {GIFTS.map(([of, quality, count]) => (
              <ItemCell of={of} quality={quality} count={count} width={88} />
            ))}
          </Line>
        </Picture>
        <TextButton text={word('Claim')} bottom={16} width={220} />
      </Row>
      {MAILS.map(([icon, title, text, ago], place) => (
        <Row
          width={544}
          height={84}
          top={496 + place * 92}
          color={place === 2 ? 'read' : undefined}
          picture={icon}
          title={word(title)}
          text={word(text)}
        >
          <Quiet text={ago} right={18} top={14} width={80} align="right" />
          {place < 2 && <RedPoint top={-4} left={-2} />}
        </Row>
      ))}
    </Tabs>
    <TextButton color="blue" text={word('Delete read')} bottom={18} left={5} width={266} size="l" />
    <TextButton text={word('Claim all')} icon="gift" bottom={18} right={5} width={286} size="l" />
  </Screen>
))
