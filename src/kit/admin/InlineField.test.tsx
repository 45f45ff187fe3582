/*
 * Checks that InlineField sends a value that equals the stored one if the write before it got no
 * answer. A plain object plays the service: it takes the price and then throws, as if only the
 * answer were lost.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { useState } from "react";
import { renderFor } from "../../../test/renderFor";
import { InlineField } from "./InlineField";

const service = { price: "4.50", answers: false };

function Price() {
  const [stored, setStored] = useState(service.price);
  return (
    <InlineField
      label="Price"
      name="price"
      item={1}
      stored={stored}
      present={async () => service.price}
      read={(text) => text}
      save={async (value) => {
        service.price = value;
        if (!service.answers) throw new Error("No answer");
      }}
      onSaved={setStored}
    />
  );
}

test("the old price counts again, although nobody knows whether the new one has arrived", async () => {
  await renderFor("admin", <Price />);
  const write = async (price: string) => {
    const field = screen.getByLabelText("Price");
    await fireEvent.changeText(field, price);
    await fireEvent(field, "submitEditing");
  };
  await write("5.00");
  await screen.findByText("No answer");
  service.answers = true;
  // The field still has 4.50 as stored, as onSaved hasn't run. Were this skipped as unchanged, the
  // service would keep 5.00.
  await write("4.50");
  expect(service.price).toBe("4.50");
});
