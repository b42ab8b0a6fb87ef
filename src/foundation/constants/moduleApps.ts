/** Features that the app downloads at run time, with the package that holds them. */
export const ModulesApp = [
  { moduleName: 'ZERIRAVAROVO', featureName: 'CultureKRV' },
  { moduleName: 'ZERIRAVAROVO', featureName: 'CallCenter' },
  { moduleName: 'Profile', featureName: 'MyGift' },
  { moduleName: 'Profile', featureName: 'Terms' },
  { moduleName: 'Map', featureName: 'NearbyStore' },
  { moduleName: 'Warranty', featureName: 'Guarantee' },
  { moduleName: 'Ticket', featureName: 'CustomerFeedback' },
  { moduleName: 'Finance', featureName: 'ElectricityPayment' },
  { moduleName: 'Finance', featureName: 'WaterPayment' },
  { moduleName: 'Finance', featureName: 'PostPaidPayment' },
  { moduleName: 'Game', featureName: 'GameChristmas2024' },
] as const

/** Where each feature is served while it is being developed. */
export const portsModule = [
  { name: 'CallCenter', port: 9000 },
  { name: 'MyGift', port: 9000 },
  { name: 'NearbyStore', port: 9002 },
  { name: 'Guarantee', port: 9999 },
  { name: 'CustomerFeedback', port: 9004 },
  { name: 'ElectricityPayment', port: 9000 },
  { name: 'WaterPayment', port: 9001 },
  { name: 'PostPaidPayment', port: 9002 },
  { name: 'Terms', port: 9000 },
  { name: 'GameChristmas2024', port: 9000 },
] as const
