/*
 * Makes the air drop prefab for the path story/transport.
 */
import { airDrop } from '#/assets/kit/tutorial/drops'

export default airDrop('story/transport')
