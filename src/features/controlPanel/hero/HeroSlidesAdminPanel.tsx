/*
 * Lets an admin publish, edit, switch on or off and delete the slides of the home page. One query
 * and one editor serve both cards: the list shows the query's slides, and the form works on the
 * editor's current one or on a new one. Form values pass through `toValues` on the way in and
 * `toFields` on the way out. The switch in a row skips the form and sends just the active state.
 */
import { lookForChanged } from "@/api/lostAnswers";
import { heroApi } from "@/api/registry";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { plural } from "@/lib/labels";
import { Field } from "@/ui/Field";
import { SwitchRow } from "@/ui/SwitchRow";
import { usePageQuery } from "@/ui/usePageQuery";
import { RecordFormCard } from "../content/RecordFormCard";
import { RecordListCard } from "../content/RecordListCard";
import { allSlidesQuery, readSlides } from "./queries";
import { SlideImageBox } from "./SlideImageBox";
import { isActive, isSaved, slideFields, slideRow, toFields, toValues } from "./slideForm";

/** The slides at the top of the home page. */
export function HeroSlidesAdminPanel() {
  const query = usePageQuery(allSlidesQuery);
  const writes = useAdminWrites("hero-form");
  const editor = useRecordEditor({
    name: "admin-hero",
    writes,
    records: {
      list: query.data,
      query: allSlidesQuery,
      read: readSlides,
      fieldsOf: slideFields,
    },
    valuesOf: toValues,
    // A title of spaces only is refused as well. The other fields aren't checked here.
    check: ({ title }) => !title.trim() && "Title is required.",
    // `slide` is set when an existing one is edited. Both requests use `toFields`, so a new and a
    // changed slide are sent in the same shape.
    save: (values, slide) =>
      slide ? heroApi.update(slide.id, toFields(values)) : heroApi.create(toFields(values)),
    // Settles an update whose answer was lost by reading the slides again and looking at this one.
    // `isSaved` gets the old slide as well as the values to judge by.
    recoverChange: (slide, values) => lookForChanged(readSlides, slide.id, isSaved(values, slide)),
    done: (slide) => `Slide ${slide ? "updated" : "published"}.`,
    failed: "Could not save this slide.",
  });
  return (
    <>
      <RecordFormCard
        editor={editor}
        banner={writes.banner}
        title={editor.item ? "Edit hero slide" : "Publish hero slide"}
        description="Slides rotate at the top of Home. Link an announcement post (/post/123), an event (/events/<id>), or any URL."
        publish="Publish slide"
      >
        <SlideImageBox
          shown={editor.values.image?.uri ?? editor.item?.image}
          onPick={(image) => editor.edit({ image })}
        />
        <Field label="Title" maxLength={120} {...editor.bind("title")} />
        <Field label="Subtitle" maxLength={240} {...editor.bind("subtitle")} />
        <Field
          label="Link"
          maxLength={500}
          placeholder="/events/… or /post/… or https://…"
          autoCapitalize="none"
          {...editor.bind("link")}
        />
        <Field
          label="Chip label"
          maxLength={40}
          placeholder="e.g. OPEN DAY · RSVP NOW"
          {...editor.bind("cta_label")}
        />
        <Field label="Sort order" maxLength={5} {...editor.bind("sort_order")} />
        <SwitchRow
          label="Active"
          hint="Inactive slides stay saved but never render."
          {...editor.toggle("active")}
        />
      </RecordFormCard>
      <RecordListCard
        name="hero-list"
        editor={editor}
        query={query}
        read={readSlides}
        title="Slides"
        describe={(count) => `${plural(count, "slide")} — lower sort order shows first`}
        empty="No hero slides yet."
        failed="Could not update this slide."
        toRow={slideRow}
        toSwitch={(slide) => {
          // This is the state to change to, not the present one: an active slide gives 0, and so
          // the label "Deactivate".
          const active = isActive(slide) ? 0 : 1;
          // `changes` keeps the number, as the slides hold it, while the request below turns it
          // into a boolean: 0 is sent as false.
          return {
            label: active ? "Activate" : "Deactivate",
            changes: { active } as const,
            send: () => heroApi.update(slide.id, { active: !!active }),
          };
        }}
        remove={heroApi.delete}
        removeTitle="Delete slide"
      />
    </>
  );
}
