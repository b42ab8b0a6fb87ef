import type { Feature } from './feature'
import { signIn } from './sign-in/resolvers'

/** Everything that the two GraphQL endpoints answer. A new feature adds its line here. */
export const features: Feature[] = [signIn]
