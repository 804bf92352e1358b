import { standing } from '#/assets/kit/standing'

/** Buildings, floors and obstacles. */
export default (name: string) => standing(`image/building/${name}`)
