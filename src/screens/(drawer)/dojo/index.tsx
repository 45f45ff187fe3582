export { DojoIndex as default } from "@/features/dojo/section/DojoIndex";
