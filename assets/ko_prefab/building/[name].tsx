import { standing } from '#/assets/kit/home/standing'

/** Buildings, floors and obstacles. */
export default (name: string) => standing(`image/building/${name}`)
