import { fighter } from '#/assets/kit/battle/fighter'
import { standing } from '#/assets/kit/home/standing'

/** Units: on the island, and in battle as "_up" in red, seen from the front, and "_down" in blue, from behind. */
export default (name: string) => (/_(up|down)$/.test(name) ? fighter(name) : standing(`army/${name}`))
