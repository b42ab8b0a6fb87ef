import { settings } from '@/platform/settings'
import { getENVUppercase, getENVUppercaseModuleApp, showEnvironment } from './device'

test.each([
  ['live', '', 'LIVE', 'LIVE'],
  ['production', 'PRODUCTION', 'PROD', 'PROD'],
  ['Staging', 'STAGING', 'STAGING', 'STAGING'],
  ['dev', 'DEV', 'DEV', 'STAGING'],
])(
  'the environment "%s" is shown as "%s" and named %s, for feature modules %s',
  (env, shown, name, forModules) => {
    jest.replaceProperty(settings, 'ENV', env)
    expect([showEnvironment(), getENVUppercase(), getENVUppercaseModuleApp()]).toEqual([
      shown,
      name,
      forModules,
    ])
  },
)
