export default { './MyGiftZLV': () => import('./MyGift') }
