import { useState } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getInfoUser } from '@/foundation/utils/customer'
import { NOBODY, nameProblem, type Problems, phoneProblem, type Receiver } from '../order'
import { chooseOtherReceiveAction } from '../state/orderPhysicGiftFormReducer'

/** Who receives the gift in the customer's place, if anybody does. */
export function useReceiver() {
  const dispatch = useAppDispatch()
  const isSomeone = useAppSelector((state) => state.orderPhysicGiftFormReducer.chooseOtherReceive)
  const [someone, setSomeone] = useState(NOBODY)
  const [problems, setProblems] = useState<Problems>({})

  return {
    receiver: isSomeone ? someone : undefined,
    problems,
    change(next: Receiver, found: Problems) {
      setSomeone(next)
      setProblems(found)
    },
    /** Between the customer and somebody else, of whom nothing is known yet. */
    toggle() {
      dispatch(chooseOtherReceiveAction())
      setSomeone(NOBODY)
      setProblems({})
    },
    /** Whether the gift can go to that person. */
    check(): boolean {
      const { gender } = getInfoUser()
      const found = { name: nameProblem(someone.name, gender), phone: phoneProblem(someone.phone, gender) }
      setProblems(found)
      return !found.name && !found.phone
    },
  }
}
