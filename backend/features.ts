import { links } from './account/links'
import { preferences } from './account/preferences'
import { account } from './account/resolvers'
import { addresses } from './addresses/resolvers'
import type { Feature } from './feature'
import { notifications } from './notifications/resolvers'
import { points } from './points/resolvers'
import { signIn } from './sign-in/resolvers'

/** Everything that the two GraphQL endpoints answer. A new feature adds its line here. */
export const features: Feature[] = [signIn, account, preferences, links, addresses, points, notifications]
