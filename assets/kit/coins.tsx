import type { Node } from '@/engine'
import type { AnyRef, Holding } from './Box'
import { Line } from './lines'
import { Snug } from './texts'

interface Figure extends Holding {
  /** Text ids of the words around the number. */
  before?: string
  after?: string
  /** A fixed number, or the reference for code that sets it. */
  value?: number
  valueRef?: AnyRef
}

const WORDS = { size: 22, width: 220, color: 'plain', outline: 0 } as const

/** A number within a short sentence, on paper. */
export const Figure = ({ before, after, value, valueRef, children, ...place }: Figure): Node => (
  <Line height={36} gap={8} {...place}>
    {before && <Snug text={before} {...WORDS} />}
    <Snug text={value} ref={valueRef} size={28} width={170} color="name" outline={0} />
    {after && <Snug text={after} {...WORDS} />}
    {children}
  </Line>
)
