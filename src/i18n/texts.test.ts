/*
 * Checks the choice of language, the filling of placeholders and the lookup of texts.
 */
import { pickLocale } from "./locale";
import { interpolate, setActiveTranslationLocale, t } from "./texts";

test("the app speaks the first of the phone's languages that it knows", () => {
  expect(pickLocale(["pt-BR", "es_MX", "en"])).toBe("es");
  expect(pickLocale([" EN-gb "])).toBe("en");
  // Neither candidate is supported, so the default is left.
  expect(pickLocale([undefined, "zh"])).toBe("en");
});

test("placeholders are filled once, and stay to be seen when their value is missing", () => {
  // The inserted "{{count}}" is not filled in turn, and 0 counts as a value, unlike null.
  expect(interpolate("{{count}} of {{all}}", { count: 0, all: "{{count}}" })).toBe(
    "0 of {{count}}",
  );
  expect(interpolate("{{count}} visits", { count: null })).toBe("{{count}} visits");
  expect(interpolate("{{count}} visits")).toBe("{{count}} visits");
});

test("texts follow the language", () => {
  setActiveTranslationLocale("ko");
  expect(t("nav.home")).toBe("홈");
  setActiveTranslationLocale("en");
  expect(t("nav.home")).toBe("Home");
});
