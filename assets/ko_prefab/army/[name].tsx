import { standing } from '#/assets/kit/home/standing'

/** Units: "_up" in red, seen from the front, "_down" in blue, from behind. */
export default (name: string) => standing(`army/${name}`)
