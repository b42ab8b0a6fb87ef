const request = {
  fetching: false,
  success: false,
  error: false,
  descriptionError: {} as Record<string, unknown>,
}

export const linkAccountState = {
  listVerifiedApp: { ...request, data: { listVerifiedApp: [] as unknown[] } },
  listSuggestionApp: { ...request, data: { listSuggestionApp: [] as unknown[] } },
}

export function linkAccountReducer(state = linkAccountState) {
  return state
}
