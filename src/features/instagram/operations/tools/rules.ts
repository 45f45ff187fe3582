import type { InstagramMessagingProfileInput, SavedReplyInput } from "@/api/groups/instagram";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { recordsIn } from "@/lib/records";

/** See `shell/settle.ts` for the `_key`s. */
type Starter = { _key: string; question: string; payload: string };

/** It keeps what was typed for the other kind until it is saved. */
type MenuAction = { _key: string; type: string; title: string; payload: string; url: string };

/** What customers can tap on Instagram before they write. */
export type InboxTools = { starters: Starter[]; menu: MenuAction[] };

type Profile = InstagramMessagingProfileInput;
type StoredProfile = { [List in keyof Profile]?: object[] | null };

const text = (value: unknown) => String(value ?? "");

export const toolsOf = ({ ice_breakers, persistent_menu }: StoredProfile): InboxTools => ({
  starters: recordsIn(ice_breakers).map(({ question, payload }: Partial<Starter>, at) => ({
    _key: `#${at}`,
    question: text(question),
    payload: text(payload),
  })),
  menu: recordsIn(persistent_menu).map(
    ({ type, title, payload, url }: Partial<MenuAction>, at) => ({
      _key: `#${at}`,
      type: text(type),
      title: text(title),
      payload: text(payload),
      url: text(url),
    }),
  ),
});

/** The tools as they are sent. What lacks a part is left out. */
export const profileOf = ({ starters, menu }: InboxTools): Profile => ({
  ice_breakers: starters
    .map((starter) => ({ question: starter.question.trim(), payload: starter.payload.trim() }))
    .filter(({ question, payload }) => question && payload),
  persistent_menu: menu.flatMap(({ type, ...action }): Profile["persistent_menu"] => {
    const title = action.title.trim();
    const payload = action.payload.trim();
    const url = action.url.trim();
    if (title && type === "postback" && payload) return [{ type, title, payload }];
    return title && type === "web_url" && url ? [{ type, title, url }] : [];
  }),
});

export const replyForm = (reply?: InstagramSavedReply): SavedReplyInput => ({
  title: reply?.title ?? "",
  shortcut: reply?.shortcut ?? "",
  content: reply?.content ?? "",
});

/** A saved reply as it is sent. The slash of its shortcut is only shown. */
export const replyBody = ({ title, shortcut, content }: SavedReplyInput): SavedReplyInput => ({
  title: title.trim(),
  shortcut: shortcut.trim().replace(/^\//, ""),
  content: content.trim(),
});
