/*
 * Opens the shop section of the control panel as an administrator and drives it through its
 * labels, while the service behind it can be told to fail, to lose an answer or to hold one back.
 * Most of the tests change service.world behind the screen, as a sale or a colleague would, and
 * then check both what is shown and what is stored. A row that is read from the world is the
 * stored one itself, so assigning to it alters what the service holds while the screen still shows
 * the former figures.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { shopOf } from "../../../../demo/world/venue/shop";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const open = () => openApp("/control-panel?section=shop", "admin");
/**
 * Leaving the field is what saves it, so the blur belongs to each edit. The field is returned for
 * tests that go on with the same one, to read it again or to send its text once more.
 */
const edit = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  await fireEvent.changeText(field, text);
  await fireEvent(field, "blur");
  return field;
};

test("a figure is changed in its place, is no 0 when emptied, and one that wasn't saved stays to be sent again", async () => {
  await open();
  const label = "Price of Koi Stream in pounds";
  await edit(label, "");
  await edit("Stock of Koi Stream", "");
  expect(await screen.findByLabelText(label)).toHaveDisplayValue("9.00");
  expect(await screen.findByLabelText("Stock of Koi Stream")).toHaveDisplayValue("1");
  // Neither emptied field may lead to a request: both have gone back to the stored figures, and no
  // PUT was sent at all.
  expect(sent(/^PUT/)).toEqual([]);

  // Only the next matching request fails. The one after it is answered as usual, which lets the
  // retry below succeed.
  service.next("PUT /api/shop/admin/products/", { status: 500 });
  const field = await edit(label, "12,50");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(field).toHaveDisplayValue("12,50");

  // Nothing is typed again here. The text that was kept after the failure is sent by a mere focus
  // and blur, and the comma counts as a decimal point: 12,50 ends as 1,250 pence.
  await fireEvent(field, "focus");
  await fireEvent(field, "blur");
  await waitFor(() => expect(field).toHaveDisplayValue("12.50"));
  const koi = shopOf(service.world).products.find(({ slug }) => slug === "koi");
  expect(koi).toMatchObject({ price_pence: 1_250, stock: 1, name: "Koi Stream" });

  // The price moves to 1,400 pence without a refetch, so the screen still believes in 12.50. The
  // 13 must be refused with the present figure, and the stored price must stay.
  Object.assign(koi ?? {}, { price_pence: 1_400 });
  await edit(label, "13");
  expect(await screen.findByText("It is 14.00 by now.")).toBeOnTheScreen();
  expect(koi?.price_pence).toBe(1_400);
});

test("a stock that is typed over another one isn’t saved over what was sold meanwhile", async () => {
  await open();
  const card = shopOf(service.world).products.find(({ slug }) => slug === "panels");
  const field = await screen.findByLabelText("Stock of First Step");
  await fireEvent.changeText(field, "9");
  Object.assign(card ?? {}, { stock: 2 });
  // The refetch brings the 2 to the app while the field still holds the typed 9. The blur must
  // object all the same, because the 9 was typed over an older figure.
  await act(() => queryClient.refetchQueries());
  await fireEvent(field, "blur");
  expect(await screen.findByText("It is 2 by now.")).toBeOnTheScreen();
  expect(card?.stock).toBe(2);
  // Leaving the field a second time, after the message has named the present stock, counts as
  // meaning it, and the 9 is stored.
  await fireEvent(field, "focus");
  await fireEvent(field, "blur");
  await waitFor(() => expect(card?.stock).toBe(9));
});

test("what is typed for a card stays when a colleague deletes the card", async () => {
  await open();
  await press("Edit First Step");
  await type("What makes this card special", "Long and hard to write again");
  const { products } = shopOf(service.world);
  // The row is cut out of the world's own list, so the refetch below no longer finds the card
  // while its form is still open.
  products.splice(
    products.findIndex(({ slug }) => slug === "panels"),
    1,
  );
  await act(() => queryClient.refetchQueries());
  await press("Save");
  expect(await screen.findByText(/^This has been deleted meanwhile/)).toBeOnTheScreen();
  expect(screen.getByDisplayValue(/Long and hard to write again$/)).toBeOnTheScreen();
});

test("a new card whose answer was lost isn't made twice", async () => {
  await open();
  await press("Add a card to the shop");
  await type("The Apocalypse", "Tide");
  // With "afterwards" the service carries the request out and only then answers 502. The card
  // exists although the app is told of a failure, so sending it again blindly would make a second
  // Tide.
  service.next("POST /api/shop/admin/products", { status: 502, afterwards: true });
  await press("Save");
  expect(await screen.findByLabelText("Price of Tide in pounds")).toHaveDisplayValue("0.00");
  expect(shopOf(service.world).products.filter(({ name }) => name === "Tide")).toHaveLength(1);
});

test("a card that is edited keeps what was sold and changed meanwhile", async () => {
  await open();
  await press("Edit First Step");
  const card = shopOf(service.world).products.find(({ slug }) => slug === "panels");
  // These three change after the form was opened with the older values. Saving a new name must not
  // write the older ones back.
  const now = { stock: 4, price_pence: 700, active: false };
  Object.assign(card ?? {}, now);
  await fireEvent.changeText(await screen.findByDisplayValue("First Step"), "The First Step");
  await press("Save");
  expect(await screen.findByLabelText("Price of The First Step in pounds")).toBeOnTheScreen();
  expect(card).toMatchObject({ name: "The First Step", ...now });
});

test("a change whose answer was lost isn’t told as a failure", async () => {
  await open();
  const lost = { status: 502, afterwards: true };
  service.next("PUT /api/shop/admin/products/", lost);
  const field = await edit("Price of Koi Stream in pounds", "12");
  await waitFor(() => expect(field).toHaveDisplayValue("12.00"));
  service.next("PUT /api/shop/admin/products/", lost);
  await press("Edit Koi Stream");
  await fireEvent.press(await screen.findByRole("switch", { name: "Holographic" }));
  await press("Save");
  // The Prism Heart says so, too.
  await waitFor(() => expect(screen.getAllByText("Season One · holo")).toHaveLength(2));
  expect(screen.queryByText("Planned failure 502")).toBeNull();
});

test("a hidden card isn't for sale, not even to administrators", async () => {
  await openApp("/shop", "admin");
  // Waiting for a visible card first makes sure that the list is there. Otherwise the absence of
  // the hidden one would prove nothing.
  expect(await screen.findByText("First Step")).toBeOnTheScreen();
  expect(screen.queryByText("Night Comet")).toBeNull();
});

test("a parcel is marked with its tracking reference, which its buyer sees", async () => {
  await open();
  await press(/^Orders/, "tab");
  // The shop doesn't post there any more.
  expect(await screen.findByText(/Galway H91 AB12 Ireland$/)).toBeOnTheScreen();
  const [field, next] = await screen.findAllByPlaceholderText("Tracking ref (optional)");
  await fireEvent.changeText(field as never, "TV 1");
  // The request hangs until lose() is called, which gives time to see that only the parcel being
  // sent is locked. It is then carried out and answered with 502, and still has to be shown as
  // posted.
  const lose = service.hold("PUT /api/shop/admin/orders/", { status: 502, afterwards: true });
  const [button] = screen.getAllByRole("button", { name: /^Mark posted/ });
  await fireEvent.press(button as never);
  await waitFor(() => expect(field).toBeDisabled());
  expect(next).toBeEnabled();
  await act(async () => lose());
  expect(await screen.findByText("✓ Posted · TV 1")).toBeOnTheScreen();
  expect(shopOf(service.world).orders).toContainEqual(
    expect.objectContaining({ status: "fulfilled", tracking_ref: "TV 1" }),
  );
});
