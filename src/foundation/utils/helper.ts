/** The general helpers as one object, which feature modules receive whole. Library code imports the single files. */
import * as customer from './customer'
import * as dateLabels from './dates/labels'
import * as device from './device'
import * as encrypt from './encrypt'
import * as identifiers from './identifiers'
import * as links from './links'
import * as navigation from './navigation'
import * as number from './number'
import * as permissions from './permissions'
import * as phone from './phone'
import * as picture from './picture'
import * as records from './records'
import * as text from './text'
import * as timers from './timers'
import * as url from './url'
import { useDidUpdateEffect } from './useDidUpdateEffect'
import * as validate from './validate'

export const helper = {
  ...customer,
  ...dateLabels,
  ...device,
  ...encrypt,
  ...identifiers,
  ...links,
  ...navigation,
  ...number,
  ...permissions,
  ...phone,
  ...picture,
  ...records,
  ...text,
  ...timers,
  ...url,
  ...validate,
  useDidUpdateEffect,
}
