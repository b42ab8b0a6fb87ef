import { useState } from 'react'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { CustomAlert } from '@/components/dialogs/CustomAlert'
import { ModalPrivacy } from '@/components/documents/ModalPrivacy'
import { ListPage } from '@/components/lists/ListPage'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { TabStrip } from '@/components/tabs/TabStrip'
import { MyText } from '@/components/text/MyText'
import { graphqlBase } from '@/network/graphqlBase'
import { ModuleErrorView } from './ModuleErrorView'
import { ModuleLoadingView } from './ModuleLoadingView'
import { WrapperRepack, type WrapperRepackProps } from './WrapperRepack'

/** What every feature module is given, whichever host it has. */
const HOST_OBJECTS = {
  WrapperContainerBase,
  ScrollPage,
  ListPage,
  TabStrip,
  MyText,
  CustomAlert,
  graphqlBase,
  ModalPrivacy,
}
export type HostObjects = typeof HOST_OBJECTS

type Props = WrapperRepackProps & {
  /** Called with the module's version, for hosts that show it themselves. */
  getVersionModule?: (version: string) => void
}

/** Shows a feature module in the look of the app. The module receives all that its host gives here. */
export function WrapperRepackContainer({ name = '', getVersionModule, ...props }: Props) {
  const [version, setVersion] = useState('')
  return (
    <WrapperRepack
      customLoading={(percent) => (
        <ModuleLoadingView title={name} percentComplete={percent} version={version} />
      )}
      customErrorView={(reload) => <ModuleErrorView reload={reload} />}
      handleVersion={(loaded) => {
        setVersion(loaded)
        getVersionModule?.(loaded)
      }}
      {...HOST_OBJECTS}
      name={name}
      {...props}
    />
  )
}
