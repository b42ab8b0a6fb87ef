/** The chains of the group, under the ids by which services and app know them. */
export type Brand = { partnerID: number; name: string; logo: string }

const brand = (partnerID: number, name: string): Brand => ({
  partnerID,
  name,
  logo: `/static/art/brand/${name.replace('Zelvano ', '')}.svg`,
})

export const GROUP = brand(2, 'Zelvano')
export const FRESH = brand(5, 'Zelvano Fresh')
export const HOME = brand(6, 'Zelvano Home')
export const MOBILE = brand(8, 'Zelvano Mobile')
export const CLEAN = brand(19, 'Zelvano Clean')
