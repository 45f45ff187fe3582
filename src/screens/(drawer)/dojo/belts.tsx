export { DojoBeltsPage as default } from "@/features/dojo/belts/DojoBeltsPage";
