export type { Friend, FriendRequest } from './Friends'
