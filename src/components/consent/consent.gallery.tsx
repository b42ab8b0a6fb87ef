import { useState } from 'react'
import type { GalleryExample } from '../gallery/types'
import { ConditionsTerm } from './ConditionsTerm'

function Consent({ isLogin }: { isLogin?: boolean }) {
  const [isAgree, setIsAgree] = useState(false)
  return (
    <ConditionsTerm isLogin={isLogin} isAgree={isAgree} onPressButtonAgree={() => setIsAgree(!isAgree)} />
  )
}

export default [
  { name: 'ConditionsTerm', Example: () => <Consent /> },
  { name: 'ConditionsTerm, for the sign-in', Example: () => <Consent isLogin /> },
] satisfies GalleryExample[]
