import { COLORS, Title } from '#/assets/kit'
import { effect } from '#/assets/kit/battle/effects'
import { popped } from '#/assets/kit/battle/numbers'

/** A skill's name alone. */
export default effect(() => [popped(<Title name="name" size={40} width={420} color={COLORS.news} />)])
