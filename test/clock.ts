// The stand-in's world hangs on the present day. `AHEAD=48 npx jest` tells whether the tests also pass in two days.
const ahead = Number(process.env.AHEAD ?? 0) * 3_600_000;

if (ahead) {
  const Present = Date;
  global.Date = class extends Present {
    constructor(...given: []) {
      super(...(given.length ? given : ([Present.now() + ahead] as unknown as [])));
    }
    static override now = () => Present.now() + ahead;
  } as DateConstructor;
}
