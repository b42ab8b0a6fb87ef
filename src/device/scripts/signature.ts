import { isPublished } from '@/platform/crypto/signature'

/**
 * Whether the group has published this text as this script: the name is signed too, so no script can be passed off as
 * another.
 */
export const isSigned = (container: string, id: string, text: string, signature: string): boolean =>
  isPublished(`${container}/${id}\n${text}`, signature)
