import type { GameDefine } from '@/core/const'
import { Button, Node, on } from '@/engine'
import { EventComponent } from '@/features/home/widgets/EventComponent'
import type { Holding } from '../../Box'
import { type ButtonColor, IconButton, Underneath } from '../../buttons'
import { Picture, type PictureName } from '../../pictures'
import { Title } from '../../texts'

interface Mark {
  name: GameDefine.PropertyKey
  /** What a tap asks of the item. */
  action: GameDefine.EventDelegateAction
}

/** Tells the item of a tap: `onClick={asks('BuildingRepair')}`. */
export const asks = (action: GameDefine.EventDelegateAction | 'BuildingFreeNode') =>
  on(EventComponent, 'CommonButtonClick', action)

/** Stands in the item's row of buttons, and is one button as a whole. */
export const ItemMark = ({ name, action, children }: Mark & { children?: unknown }): Node => (
  <Node name={name} width={72} height={84} anchorY={0}>
    <EventComponent />
    <Button clickEvents={[asks(action)]} />
    {children}
  </Node>
)

export const FeatureSign = ({ icon, children, ...sign }: Holding & { icon: PictureName }): Node => (
  <Picture {...sign} of="kit/feature" y={40}>
    {children}
    <Picture name="icon" of={icon} size={46} y={1} />
  </Picture>
)

/** What a building is for. */
export const FeatureMark = ({ icon, ...mark }: Mark & { icon: PictureName }): Node => (
  <ItemMark {...mark}>
    <FeatureSign icon={icon} />
  </ItemMark>
)

interface KeyLook extends Mark {
  icon: PictureName
  color: ButtonColor
  /** A text id: stands below the key. */
  text?: string
}

/** What can be done with a selected item. */
export const KeyMark = ({ name, action, icon, color, text }: KeyLook): Node => (
  <Node name={name} width={76} height={84} anchorY={0}>
    <EventComponent />
    <IconButton icon={icon} color={color} y={text ? 48 : 40} onClick={asks(action)}>
      {text && (
        <Underneath width={84} height={26} y={-39}>
          <Title text={text} size={20} width={84} />
        </Underneath>
      )}
    </IconButton>
  </Node>
)
