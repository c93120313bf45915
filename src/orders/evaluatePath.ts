import type { ResourceOrder } from '@/services/resource'

/** Where an order is evaluated, beneath the page that offers it. */
export const evaluatePath = ({ ID, ResourceName, ResourceID }: ResourceOrder): string =>
  `evaluate/${ID}/1/${encodeURIComponent(ResourceName)}/${ResourceID}`
