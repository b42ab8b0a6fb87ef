import type { ModuleProps } from '@/features/modules/moduleProps'
import { Given, screenOptions } from '../parts/screens'
import { Job } from './Job'
import { Lists } from './Lists'
import { Repair } from './Repair'
import type { JobParams } from './screens'

/** Maintenance, warranties and repairs. */
export default function Guarantee(props: ModuleProps<'Guarantee'>) {
  const { Stack } = props
  return (
    <Given value={props}>
      <Stack.Navigator screenOptions={screenOptions}>
        <Stack.Screen name="Lists" component={Lists as never} />
        <Stack.Screen name="Repair" component={Repair as never} />
        <Stack.Screen
          name="Job"
          component={Job as never}
          // A notification may be about another repair than the one that is open.
          getId={({ params }: { params?: JobParams }) =>
            `${params?.outputVoucherDetailId} ${params?.jobCardId}`
          }
        />
      </Stack.Navigator>
    </Given>
  )
}
