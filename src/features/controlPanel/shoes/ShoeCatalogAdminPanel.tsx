/*
 * Lets administrators search the shoe catalogue page by page, add or edit entries with a photo,
 * delete them and choose the image shown for a model in Top Shoes. The search term and the page
 * number choose which cached page is loaded. Saving, deleting and choosing an image run through
 * one writes object and so share a banner, while the editor's busy flag blocks the row buttons.
 */
import { keepPreviousData } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { lookForChanged } from "@/api/lostAnswers";
import type { AdminShoe } from "@/api/records/adminShoes";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminPagination } from "@/kit/admin/AdminPagination";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { RowActions } from "@/kit/admin/RowActions";
import { Thumbnail } from "@/kit/admin/Thumbnail";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { usePagedSearch } from "@/kit/admin/usePagedSearch";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { ImageChoice } from "@/kit/photos/ImageChoice";
import { plural } from "@/lib/labels";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { findShoes, shoesQuery, withShoes } from "./queries";
import {
  checkShoe,
  isDisplay,
  isShoe,
  shoeFields,
  shoeForm,
  shoeLabel,
  shoeValues,
} from "./shoeForm";

const api = adminApi.shoes;

/** The entry as it is now, alone in its list. */
const readShoe = ({ id, model }: Partial<AdminShoe> = {}) =>
  findShoes((shoe) => isSameId(shoe.id, id), model);

/**
 * Names the colorway too, so that buttons on rows of one model differ for a screen reader. Without
 * a colorway the trim takes off the space left at the end.
 */
const fullName = (shoe: AdminShoe) => `${shoeLabel(shoe)} ${shoe.colorway ?? ""}`.trim();
/**
 * Serves the visible and the spoken label alike, which keeps the two in step.
 */
const displayLabel = (shoe: AdminShoe) => (isDisplay(shoe) ? "Display image" : "Use for Top Shoes");

/** The catalogue from which players choose what they wear. */
export function ShoeCatalogAdminPanel() {
  const { field, term, page, onTurn } = usePagedSearch(180);
  // The figures and the pager stay while another page comes. The former one's rows don't.
  const query = usePageQuery({ ...shoesQuery(term, page), placeholderData: keepPreviousData });
  // True while the data still belongs to the former term or page. Rows must not be offered then,
  // since their buttons would act on shoes outside the requested page.
  const isTurning = query.isPlaceholderData;
  // Also from a page that couldn't be loaded there is a way back.
  const { shoes = [], total = 0, pages = page } = query.data ?? {};
  // After a deletion the last page may be gone.
  if (pages && page > pages) onTurn(pages);

  const writes = useAdminWrites("shoes");
  // The query key is given without term and page, so that as a prefix it matches all cached pages
  // of the catalogue. How a page changes with its entries is left to withShoes, and readShoe
  // fetches one entry as the server has it now.
  const editor = useRecordEditor({
    name: "admin-shoe",
    writes,
    records: {
      list: shoes,
      isPaged: true,
      query: { queryKey: ["admin-shoes"] },
      within: withShoes,
      read: readShoe,
      fieldsOf: shoeFields,
    },
    valuesOf: shoeValues,
    check: checkShoe,
    // Whether an entry is open decides between update and create; both send the same form built
    // from the values.
    save: (values, shoe): Promise<unknown> =>
      shoe ? api.update(shoe.id, shoeForm(values)) : api.create(shoeForm(values)),
    // Looks for an entry that fits the values just sent, with the typed model as a search term. If
    // none is found, the first element is undefined and so is the result.
    recover: (values) => async () => (await findShoes(isShoe(values), values.model))[0],
    done: (shoe) => `Catalog entry ${shoe ? "updated" : "added"}.`,
    failed: "Could not save the catalog entry.",
  });
  const { busy } = editor;

  const remove = async (shoe: AdminShoe) => {
    const { colorway } = shoe;
    // A refusal ends here, before anything is sent. The colorway in the question tells apart
    // entries with the same label.
    if (
      !(await confirmAdmin(
        "Delete shoe",
        `Delete ${shoeLabel(shoe)}${colorway ? ` (${colorway})` : ""}?`,
      ))
    )
      return;
    // The two messages stand after the spread, so they win over fields of the same name in what
    // editor.remove returns.
    writes.run({
      ...editor.remove(shoe, api.delete),
      done: "Catalog entry deleted.",
      failed: "Could not delete the catalog entry.",
    });
  };
  const display = (shoe: AdminShoe) =>
    writes.run<unknown>({
      send: () => api.setDisplay(shoe.id),
      // Reading the shoe again shows whether the request took effect: it did if isDisplay now
      // holds for it.
      recover: () => lookForChanged(() => readShoe(shoe), shoe.id, isDisplay),
      done: `${shoe.colorway || shoe.model} is now the Top Shoes image for this model.`,
      failed: "Could not update the Top Shoes image.",
    });

  // While a page is turned, isEmpty stays false so that an empty former result isn't announced as
  // no match; a loading state takes the rows' place and the pager is disabled. The entry count is
  // left out until data has arrived. In a row, image_data goes before photo_url, and the present
  // display image can't be chosen again.
  return (
    <Column gap="l">
      <Card>
        <EditorHeading editor={editor} spoken={`Edit ${editor.item && shoeLabel(editor.item)}`}>
          <SectionHeading
            title={editor.item ? "Edit shoe" : "Add catalog shoe"}
            description="Curate the make, model, colorway, and high-quality image used throughout shoe profiles and Top Shoes."
          />
        </EditorHeading>
        <Field label="Make" {...editor.bind("make")} />
        <Field label="Model" {...editor.bind("model")} />
        <Field label="Colorway" {...editor.bind("colorway")} />
        <ImageChoice label="Choose shoe photo" aspect={[4, 3]} {...editor.choose("photo")} />
        <EditorButtons noun="shoe" verb="Add" editor={editor} locked />
        <AdminFeedback {...writes.banner} />
      </Card>
      <Card
        title="Shoe catalog"
        description={query.data && plural(total, "entry", "entries")}
        right={<RefreshButton query={query} />}
      >
        <SearchField
          {...field}
          accessibilityLabel="Search"
          placeholder="Make, model, or colorway"
        />
        <QueryView
          query={query}
          errorText="Could not load the shoe catalog."
          empty={<AdminEmpty>No catalog matches.</AdminEmpty>}
          isEmpty={() => !shoes.length && !isTurning}
        >
          {() =>
            isTurning ? (
              <LoadingState />
            ) : (
              <Column>
                {shoes.map((shoe) => (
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
                      title={shoeLabel(shoe)}
                      detail={shoe.colorway || "No colorway"}
                      meta={isDisplay(shoe) ? "Top Shoes display image" : undefined}
                      actions={
                        <>
                          <Button
                            small
                            variant={isDisplay(shoe) ? "quiet" : "secondary"}
                            label={displayLabel(shoe)}
                            accessibilityLabel={`${displayLabel(shoe)}: ${fullName(shoe)}`}
                            disabled={busy || isDisplay(shoe)}
                            onPress={() => display(shoe)}
                          />
                          <Row gap="s">
                            <RowActions
                              name={fullName(shoe)}
                              busy={busy}
                              onEdit={() => editor.open(shoe)}
                              onDelete={() => remove(shoe)}
                            />
                          </Row>
                        </>
                      }
                    />
                  </QuietBoundary>
                ))}
              </Column>
            )
          }
        </QueryView>
        <AdminPagination page={page} totalPages={pages} onChange={onTurn} disabled={isTurning} />
      </Card>
    </Column>
  );
}
