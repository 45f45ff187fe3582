/**
 * Loads the formatting modules as phones in three languages would, and checks their digits and
 * dates. The real constructors are taken out of Intl first, because the mocks call them and would
 * otherwise call themselves.
 */
const { DateTimeFormat, NumberFormat } = Intl;

test.each([
  [
    "ar-EG",
    "\u20684 مارس 2026\u2069",
    "\u20684\u200F/3\u200F/2026\u2069",
    "\u2068الأربعاء 4 مارس\u2069",
  ],
  ["fa-IR", "\u206813 اسفند 1404\u2069", "1404/12/13", "\u2068چهارشنبه 4 Mar\u2069"],
  ["mr-IN", "4 मार्च, 2026", "4/3/2026", "बुध 4 मार्च"],
])(
  "a phone in %s writes digits and days that are right for all",
  (language, date, numeric, day) => {
    // The language steps in only where the code passes undefined; a locale that is named, such as
    // "en-GB", stays.
    jest
      .spyOn(Intl, "NumberFormat")
      .mockImplementation((locale = language, options) => new NumberFormat(locale, options));
    jest
      .spyOn(Intl, "DateTimeFormat")
      .mockImplementation((locale = language, options) => new DateTimeFormat(locale, options));
    // The digits are settled while figures loads, and its formats are kept from then on. So each
    // language needs fresh modules, required after the mocks are in place.
    jest.isolateModules(() => {
      const { fmtNum } = require("./figures");
      const { formatCurrency } = require("./money");
      const { dayLabel, formatDate, numericDate } = require("./time/dates");
      expect(fmtNum(7206.5)).toBe("7,206.5");
      expect(formatCurrency(1250)).toContain("12.50");
      expect([formatDate("2026-03-04"), numericDate(Date.UTC(2026, 2, 4, 12))]).toEqual([
        date,
        numeric,
      ]);
      expect(dayLabel("2026-03-04", Date.UTC(2026, 5, 1))).toBe(day);
    });
  },
);
