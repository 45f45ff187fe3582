import type { Id } from "@/api/address";
import { type createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";

/** What is typed in one of the panel's forms. It is kept until just that has been sent. */
export function useTyped<Values extends object>(
  drafts: ReturnType<typeof createDrafts<Values>>,
  item?: Id,
) {
  const { user } = useAuth();
  const [values, setValues] = useDraft(drafts, user?.id, item);
  const edit = (part: Partial<Values>) => setValues((now) => ({ ...now, ...part }));
  const forget = () => setValues(drafts.empty);
  return {
    values,
    edit,
    bind: (field: keyof Values) => ({
      value: String(values[field]),
      onChangeText: (text: string) => edit({ [field]: text } as Partial<Values>),
    }),
    forget,
    /** Keeps what was changed since it was sent, and tells whether nothing was. */
    forgetSent() {
      const isSame = draftOf(drafts, user?.id, item) === values;
      if (isSame) forget();
      return isSame;
    },
  };
}
