/*
 * Makes the air drop prefab for the path army/army_air_6.
 */
import { airDrop } from '#/assets/kit/tutorial/drops'

export default airDrop('army/army_air_6')
