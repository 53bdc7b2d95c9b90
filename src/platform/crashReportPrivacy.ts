import { withoutQuery } from '@/common/withoutQuery';

const isPrivate = (name: string) => /params|cookies|query/i.test(name);

/** A report, trace or breadcrumb without route parameters and without the queries of its addresses. */
export function withoutPrivateData<Value>(value: Value): Value {
  if (typeof value === 'string') return withoutQuery(value) as Value;
  if (Array.isArray(value)) return value.map(withoutPrivateData) as Value;
  if (value && Object.getPrototypeOf(value) === Object.prototype) {
    const kept = Object.entries(value).filter(([name]) => !isPrivate(name));
    return Object.fromEntries(kept.map(([name, inner]) => [name, withoutPrivateData(inner)])) as Value;
  }
  return value;
}
