import type { SongList } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { withChanged, withList } from "@/kit/lists/changes";
import { useShowLists } from "@/kit/lists/queries";
import { useWrite } from "@/ui/useWrite";

/** Names and copies of lists. The dialog that asks for the name keeps it when this fails. */
export function useCreateList() {
  const show = useShowLists();
  return useWrite({
    name: "create-list",
    mutationFn: (name: string) => songsApi.createList(name),
    onSuccess: (created, name) =>
      show((lists) => (created?.id ? withList(lists, { ...created, name }) : lists)),
  });
}

export function useRenameList({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "rename-list",
    item: id,
    mutationFn: (name: string) => songsApi.renameList(id, name),
    onSuccess: (_, name) => show((lists) => withChanged(lists, id, (list) => ({ ...list, name }))),
  });
}

export function useCloneList({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "clone-list",
    item: id,
    mutationFn: (name: string) => songsApi.cloneList(id, name),
    onSuccess: () => show(),
  });
}

export function useDeleteList() {
  const show = useShowLists();
  return useWrite({
    name: "delete-list",
    item: ({ id }: SongList) => id,
    mutationFn: ({ id }: SongList) => songsApi.deleteList(id),
    onSuccess: (_, { id }) => show((lists) => lists.filter((list) => list.id !== id)),
  });
}
