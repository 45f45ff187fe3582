/*
 * Types the form that the wizard's steps share: a VenueDraft, saved as an Id.
 */
import type { Id } from "@/api/address";
import type { useForm } from "@/shell/useForm";
import type { VenueDraft } from "./draft";

export type VenueForm = ReturnType<typeof useForm<VenueDraft, Id>>;
