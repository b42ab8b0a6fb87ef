export const mediaState = {
  lsImage: [] as unknown[],
  lsVideo: [] as unknown[],
  lsThumnail: { total: [] as unknown[], lsImgs: [] as unknown[] },
}

export function mediaReducer(state = mediaState) {
  return state
}
