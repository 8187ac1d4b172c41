import { AsyncLocalStorage } from 'node:async_hooks';

const errorMs = new AsyncLocalStorage<number>();

/** Within a test file, each phone can have a clock that is off: `onClock` does something by it. */
export function phoneClocks() {
  const TrueDate = Date;
  class PhoneDate extends TrueDate {
    constructor(...args: []) {
      if (args.length > 0) super(...args);
      else super(PhoneDate.now());
    }
    static override now() {
      return TrueDate.now() + (errorMs.getStore() ?? 0);
    }
  }
  beforeAll(() => {
    globalThis.Date = PhoneDate as DateConstructor;
  });
  afterAll(() => {
    globalThis.Date = TrueDate;
  });
  return {
    onClock: <Result>(minutesFast: number, work: () => Result): Result =>
      errorMs.run(minutesFast * 60_000, work),
  };
}
