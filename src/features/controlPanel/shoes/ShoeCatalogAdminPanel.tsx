import { keepPreviousData } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import { isSameId } from "@/api/address";
import type { AdminShoe } from "@/api/records/adminShoes";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminImagePicker } from "@/kit/admin/AdminImagePicker";
import { AdminPagination } from "@/kit/admin/AdminPagination";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { RowActions } from "@/kit/admin/RowActions";
import { Thumbnail } from "@/kit/admin/Thumbnail";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { usePagedSearch } from "@/kit/admin/usePagedSearch";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { fetchShoes, shoesQuery } from "./queries";
import { checkShoe, isDisplay, isShoe, shoeForm, shoeName, shoeValues } from "./shoeForm";

const api = adminApi.shoes;

/** The catalogue from which players choose what they wear. */
export function ShoeCatalogAdminPanel() {
  const { field, term, page, onTurn } = usePagedSearch(180);
  // The figures and the pager stay while another page comes. The former one's rows don't.
  const query = usePageQuery({ ...shoesQuery(term, page), placeholderData: keepPreviousData });
  const isTurning = query.isPlaceholderData;
  const { shoes = [], total = 0, pages = 0 } = query.data ?? {};
  // After a deletion the last page may be gone.
  const isPast = !isTurning && pages > 0 && page > pages;
  const turnBack = useEffectEvent(() => onTurn(pages));
  useEffect(() => {
    if (isPast) turnBack();
  }, [isPast]);

  const writes = useAdminWrites("shoes");
  const editor = useRecordEditor({
    name: "admin-shoe",
    writes,
    // It may be on another page of the list by now.
    find: (opened: AdminShoe) => shoes.find(({ id }) => isSameId(id, opened.id)) ?? opened,
    valuesOf: shoeValues,
    check: checkShoe,
    save: (values, shoe): Promise<unknown> =>
      shoe ? api.update(shoe.id, shoeForm(values)) : api.create(shoeForm(values)),
    recover: (values) => async () => {
      const { make, model, colorway } = values;
      const found = await fetchShoes(`${make} ${model} ${colorway}`.trim(), 1);
      return found.shoes.find(isShoe(values));
    },
    done: (shoe) => `Catalog entry ${shoe ? "updated" : "added"}.`,
    failed: "Could not save the catalog entry.",
  });
  const busy = writes.busy || editor.isSaving;

  const remove = (shoe: AdminShoe) => {
    const { id, colorway } = shoe;
    confirmAction(
      "Delete shoe",
      `Delete ${shoeName(shoe)}${colorway ? ` (${colorway})` : ""}?`,
      () =>
        writes.run(
          {
            send: () => api.delete(id),
            done: "Catalog entry deleted.",
            failed: "Could not delete the catalog entry.",
          },
          () => editor.forget(id),
        ),
      { confirmLabel: "Delete", destructive: true },
    );
  };
  const display = ({ id, model, colorway }: AdminShoe) =>
    writes.run({
      send: () => api.setDisplay(id),
      done: `${colorway || model} is now the Top Shoes image for this model.`,
      failed: "Could not update the Top Shoes image.",
    });

  return (
    <Column gap="l">
      <Card>
        <EditorHeading editor={editor} spoken={`Edit ${editor.item && shoeName(editor.item)}`}>
          <SectionHeading
            title={editor.item ? "Edit shoe" : "Add catalog shoe"}
            description="Curate the make, model, colorway, and high-quality image used throughout shoe profiles and Top Shoes."
          />
        </EditorHeading>
        <Field label="Make" {...editor.bind("make")} />
        <Field label="Model" {...editor.bind("model")} />
        <Field label="Colorway" {...editor.bind("colorway")} />
        <AdminImagePicker
          label="Choose shoe photo"
          aspect={[4, 3]}
          image={editor.values.photo}
          onChange={(photo) => editor.edit({ photo })}
        />
        <EditorButtons noun="shoe" verb="Add" busy={busy} editor={editor} locked />
        <AdminFeedback {...writes.banner} />
      </Card>
      <Card
        title="Shoe catalog"
        description={query.data && (total === 1 ? "1 entry" : `${total} entries`)}
        right={<RefreshButton query={query} />}
      >
        <Field
          label="Search"
          placeholder="Make, model, or colorway"
          autoCapitalize="none"
          autoCorrect={false}
          {...field}
        />
        <QueryView
          query={query}
          errorText="Could not load the shoe catalog."
          empty={<AdminEmpty>No catalog matches.</AdminEmpty>}
          isEmpty={() => !shoes.length && !isTurning && !isPast}
        >
          {() =>
            isTurning ? (
              <LoadingState />
            ) : (
              shoes.map((shoe) => (
                <QuietBoundary key={shoe.id}>
                  <AdminDataRow
                    stackActions
                    leading={
                      <Thumbnail
                        image={shoe.image_data || shoe.photo_url}
                        width={64}
                        height={52}
                        missing="No photo"
                      />
                    }
                    title={shoeName(shoe)}
                    detail={shoe.colorway || "No colorway"}
                    meta={isDisplay(shoe) ? "Top Shoes display image" : undefined}
                    actions={
                      <>
                        <Button
                          small
                          variant={isDisplay(shoe) ? "quiet" : "secondary"}
                          label={isDisplay(shoe) ? "Display image" : "Use for Top Shoes"}
                          disabled={busy || isDisplay(shoe)}
                          onPress={() => display(shoe)}
                        />
                        <RowActions
                          name={`${shoeName(shoe)} ${shoe.colorway ?? ""}`.trim()}
                          busy={busy}
                          onEdit={() => editor.open(shoe)}
                          onDelete={() => remove(shoe)}
                        />
                      </>
                    }
                  />
                </QuietBoundary>
              ))
            )
          }
        </QueryView>
        <AdminPagination
          page={page}
          totalPages={pages}
          onChange={onTurn}
          disabled={query.isFetching}
        />
      </Card>
    </Column>
  );
}
