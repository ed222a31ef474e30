/** What path finding tells developers; silent as soon as a map is shown. */
export const PathLog = {
  log: (...values: unknown[]): void => console.log(...values),

  setLogEnable(isOn: boolean): void {
    PathLog.log = isOn ? (...values) => console.log(`${timeOfDay()}--[PathLog.log]:`, values) : () => {};
  },
};

function timeOfDay(): string {
  const now = new Date();
  return [now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds()].join(':');
}
