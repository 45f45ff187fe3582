import { useEffect } from "react";
import { changeDraft, createDrafts, useDraft } from "@/lib/drafts";
import { ukTodayKey } from "@/lib/time/venueClock";
import { useAuth } from "@/shell/session";
import { useSentMark } from "@/shell/useMake";

const nothing = {};
const drafts = createDrafts<object>("venue-access", nothing);

type Gift = { user?: object | null; note?: string; day?: string };

/** The size of the last gift stays for the next person, but only until the section is left, and a day until it is over. */
export function useFreshGifts() {
  const { user } = useAuth();
  const author = user?.id;
  useEffect(() => {
    for (const form of ["discount", "grant"]) {
      changeDraft<Gift>(drafts, [author, form], (gift) => {
        const left = gift.day && gift.day < ukTodayKey() ? { ...gift, day: "" } : gift;
        return left.user || left.note || left.day ? left : nothing;
      });
    }
  }, [author]);
}

/**
 * What is typed and chosen in a form that gives or answers something, above what it begins with. The panel's own writes
 * send it, one at a time, and let nothing be typed meanwhile.
 */
export function useTyped<Values extends object>(form: string, stored: Values) {
  const { user } = useAuth();
  const [typed, setTyped] = useDraft(drafts, user?.id, form);
  const sentMark = useSentMark(`venue-access ${form}`);
  const edit = (part: Partial<Values>) => {
    sentMark.forget();
    setTyped((now) => ({ ...now, ...part }));
  };
  const choose = <Name extends keyof Values>(field: Name) => ({
    value: values[field],
    onChange: (value: Values[Name]) => edit({ [field]: value } as unknown as Partial<Values>),
  });
  const values: Values = { ...stored, ...typed };
  return {
    values,
    sentMark,
    edit,
    choose,
    /** For a `Field`. */
    bind(field: keyof Values) {
      const { value, onChange } = choose(field);
      return { value: value as string, onChangeText: onChange as (text: string) => void };
    },
    clear: () => setTyped(nothing),
  };
}
