export const greenBagState = { data: [] as unknown, isLoading: false, unlinking: false }

export function greenBagReducers(state = greenBagState) {
  return state
}
