/** What the button below the description of a reward programme does. Only the first of the list counts. */
export type RewardFunction = {
  /** "navigate-link" opens `deepLink`; "connection" asks the back-end for what `functionName` says. */
  functionType?: string | null
  deepLink?: string | null
  functionName?: string | null
  rewardProgramId?: number | string | null
  buttonName?: string | null
}

export type RewardProgram = {
  /** HTML. */
  intension?: string | null
  /** JSON. Where it is given, `functionDetail` doesn't count. */
  functions?: string | null
  functionDetail?: readonly RewardFunction[] | null
}

function parseList(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Empty when the back-end sent nothing that can be read. */
export function rewardFunctionsOf({ functions, functionDetail }: RewardProgram): readonly RewardFunction[] {
  const list = functions ? parseList(functions) : functionDetail
  return Array.isArray(list) ? list.filter(Boolean) : []
}
