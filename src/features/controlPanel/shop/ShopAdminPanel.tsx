/*
 * Switches between the three parts of the shop's administration and puts counts on their tabs. The
 * products are read whichever tab is open, since the first label counts them and Orders takes its
 * countries from them.
 */
import { useState } from "react";
import { Segments } from "@/ui/Segments";
import { usePageQuery } from "@/ui/usePageQuery";
import { Inventory } from "./Inventory";
import { Orders } from "./Orders";
import { Postage } from "./Postage";
import { ordersQuery, productsQuery } from "./queries";

type Tab = "inventory" | "orders" | "postage";

/** The cards on sale, the orders to pack, and what posting costs. */
export function ShopAdminPanel() {
  const [tab, setTab] = useState<Tab>("inventory");
  const products = usePageQuery(productsQuery);
  // Orders are first read when their tab is opened, so the label has no count before that.
  const orders = usePageQuery({ ...ordersQuery, enabled: tab === "orders" });
  // Undefined before the orders are there; like 0, it leaves the plain label "Orders".
  const due = orders.data?.rows.filter(({ status }) => status === "paid").length;
  const cards = products.data?.rows.length;
  return (
    <>
      <Segments<Tab>
        scroll
        look="underline"
        options={[
          { value: "inventory", label: cards === undefined ? "Inventory" : `Inventory · ${cards}` },
          { value: "orders", label: due ? `Orders · ${due} to pack` : "Orders" },
          { value: "postage", label: "Postage" },
        ]}
        value={tab}
        onChange={setTab}
      />
      {tab === "inventory" && <Inventory query={products} />}
      {tab === "orders" && <Orders query={orders} shop={products.data} />}
      {tab === "postage" && <Postage />}
    </>
  );
}
