/** The chains of the group, under the ids by which services and app know them. */
export type Brand = { partnerID: number; name: string; logo: string }

export const logoOf = (name: string): string => `/static/art/brand/${encodeURIComponent(name)}.svg`

/** The logo with the name beside it. */
export const signOf = (name: string): string => `/static/art/sign/${encodeURIComponent(name)}.svg`

/** The same on a white label, for the cards of gifts. */
export const ribbonOf = (name: string): string => `/static/art/ribbon/${encodeURIComponent(name)}.svg`

const brand = (partnerID: number, name: string): Brand => ({ partnerID, name, logo: logoOf(name) })

export const GROUP = brand(2, 'Zelvano')
export const FRESH = brand(5, 'Pellora')
export const HOME = brand(6, 'Velmora')
export const MOBILE = brand(8, 'Norbavia')
export const CLEAN = brand(19, 'Thợ Velmora')
