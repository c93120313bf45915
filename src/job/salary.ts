/*
 * Puts a job's salary bounds into words, in thousands.
 */
import type { Job } from '@/services/job'

/**
 * Zero counts as no bound, like undefined; 4500 gives "4.5".
 */
const inThousands = (bound: number | undefined) => (bound ? String(bound / 1000) : '')

/** "5-8K"; "4.5K" with one bound alone. */
export function salaryText({ MinSalary, MaxSalary }: Pick<Job, 'MinSalary' | 'MaxSalary'>): string {
  const bounds = [MinSalary, MaxSalary].map(inThousands).filter(Boolean)
  return bounds.length ? `${bounds.join('-')}K` : '面议'
}
