/** Records as they were: what desks change in place is compared with them. */

export function copied<T>(one: T): T {
  if (Array.isArray(one)) return one.map(copied) as T;
  if (!(one instanceof Object)) return one;
  const copy = Object.create(Object.getPrototypeOf(one));
  for (const key of Object.keys(one)) copy[key] = copied(one[key as keyof T]);
  return copy;
}

/** Nothing in it can be changed from now on. */
export function frozen<T>(one: T): T {
  if (Object.isFrozen(one)) return one;
  if (typeof one === 'object' && one) for (const key in one) frozen(one[key]);
  return Object.freeze(one);
}

/** Whether two records hold the same: that takes less time than writing one of them down. Each request asks it thousands of times. */
export function isSame(one: any, other: any): boolean {
  if (one === other) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if (Array.isArray(one)) {
    if (!Array.isArray(other) || one.length !== other.length) return false;
    for (let index = 0; index < one.length; index++) if (!isSame(one[index], other[index])) return false;
    return true;
  }
  let more = 0;
  for (const key in one) {
    const part = one[key];
    const its = other[key];
    if (part !== its && !isSame(part, its) || part === undefined && !(key in other)) return false;
    more++;
  }
  for (const _ in other) more--;
  return !more;
}
