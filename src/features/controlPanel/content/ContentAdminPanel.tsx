/*
 * Puts an editing form above the list of what has been published, for notices or for the
 * changelog. `kind` picks the service calls, the words and the length limit from `kinds`, so both
 * sections take the same path. Opening a record turns it into form values through `toValues`, and
 * `trimmed` prepares them for the check and the save. Both cards share one `editor`, so choosing a
 * record in the list fills the form, while form and list report their writes in separate banners.
 */
import type { ReleaseNote } from "@/api/records/announcements";
import { adminApi, noticesApi } from "@/api/registry";
import { AdminMarkdownToolbar } from "@/kit/admin/AdminMarkdownToolbar";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { plural } from "@/lib/labels";
import { Field } from "@/ui/Field";
import { SwitchRow } from "@/ui/SwitchRow";
import { usePageQuery } from "@/ui/usePageQuery";
import { type ContentKind, entriesQuery, readEntries } from "./queries";
import { RecordFormCard } from "./RecordFormCard";
import { RecordListCard } from "./RecordListCard";

/**
 * Looked up by `ContentKind`, so a further kind needs its entry here too. `most` is the greatest
 * length of the content field.
 */
const kinds = {
  notices: {
    api: noticesApi,
    noun: "notice",
    description: "Notices appear on the Tavoro dashboard; pinned notices remain first.",
    most: 4_000,
    list: "Published notices",
    removeTitle: "Delete notice",
  },
  changelog: {
    api: adminApi.changelog,
    noun: "changelog entry",
    description: "Release notes support Markdown and appear in the public changelog.",
    most: 8_000,
    list: "Published changelog",
    removeTitle: "Delete entry",
  },
};

/**
 * Without an entry this is the blank form. A missing title or content becomes an empty string and
 * a missing `pinned` becomes false, so the inputs begin with defined values.
 */
const toValues = (entry?: ReleaseNote) => ({
  title: entry?.title ?? "",
  content: entry?.content ?? "",
  pinned: !!entry?.pinned,
});

/**
 * Also given to the editor as `fieldsOf`, so listed records and typed values are reduced to the
 * same three fields with the same trimming.
 */
const trimmed = ({ title, content, pinned }: ReturnType<typeof toValues>) => ({
  title: title.trim(),
  content: content.trim(),
  pinned,
});

/** The notices of the home page, or the release notes. */
export function ContentAdminPanel({ kind }: { kind: ContentKind }) {
  const { api, noun, description, most, list, removeTitle } = kinds[kind];
  const listed = entriesQuery(kind);
  const query = usePageQuery(listed);
  const read = () => readEntries(kind);
  const writes = useAdminWrites(`${kind}-form`);
  const editor = useRecordEditor({
    name: `admin-${kind}`,
    writes,
    records: { list: query.data, query: listed, read, fieldsOf: trimmed },
    valuesOf: toValues,
    // Gives false when nothing is wrong. A title of three spaces is trimmed to nothing and refused
    // like a missing one.
    check(values) {
      const { title, content } = trimmed(values);
      return !(title && content) && "Title and content are required.";
    },
    save: (values, entry) =>
      entry ? api.update(entry.id, trimmed(values)) : api.create(trimmed(values)),
    done: (entry) => `Entry ${entry ? "updated" : "published"}.`,
    failed: "Could not save this entry.",
  });
  // Bound once, because the toolbar and the field below edit the same text.
  const content = editor.bind("content");
  return (
    <>
      <RecordFormCard
        editor={editor}
        banner={writes.banner}
        title={`${editor.item ? "Edit" : "Publish"} ${noun}`}
        description={description}
        publish="Publish"
      >
        <Field label="Title" maxLength={120} {...editor.bind("title")} />
        {kind === "changelog" && (
          <AdminMarkdownToolbar value={content.value} onChange={content.onChangeText} />
        )}
        <Field label="Content" multiline maxLength={most} {...content} />
        <SwitchRow
          label="Pinned"
          hint="Keep this entry above newer unpinned entries."
          {...editor.toggle("pinned")}
        />
      </RecordFormCard>
      <RecordListCard
        name={`${kind}-list`}
        editor={editor}
        query={query}
        read={read}
        title={list}
        describe={(count) => plural(count, "entry", "entries")}
        empty="Nothing has been published yet."
        failed="Could not update this entry."
        toRow={({ title, content: detail, pinned, created_at, updated_at }) => ({
          title: [pinned && "Pinned", title || "Untitled"].filter(Boolean).join(" • "),
          detail,
          meta: formatAdminDate(updated_at || created_at),
        })}
        toSwitch={({ id, pinned }) => ({
          label: pinned ? "Unpin" : "Pin",
          changes: { pinned: !pinned },
          // Sends the flag alone, unlike the form, which sends title and content with it. For a
          // pinned entry this is `pinned: false`, the same value as in `changes`, and the two must
          // stay equal.
          send: () => api.update(id, { pinned: !pinned }),
        })}
        remove={api.delete}
        removeTitle={removeTitle}
      />
    </>
  );
}
