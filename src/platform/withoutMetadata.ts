/** A photo without the notes that cameras leave in it, such as the place where it was taken. Reuses the bytes. */
export function withoutMetadata(photo: Uint8Array<ArrayBuffer>) {
  const view = new DataView(photo.buffer, photo.byteOffset, photo.byteLength);
  const isPng = photo[0] === 0x89 && photo[1] === 0x50;
  const isJpeg = photo[0] === 0xff && photo[1] === 0xd8;
  if (!isPng && !isJpeg) return photo;
  let { length } = photo;
  let at = isPng ? 8 : 2;
  // A JPEG's picture follows its "start of scan".
  while (at + 12 <= length && (isPng || (photo[at] === 0xff && photo[at + 1] !== 0xda))) {
    const size = isPng ? view.getUint32(at) + 12 : view.getUint16(at + 2) + 2;
    const isNote = isPng ? view.getUint32(at + 4) === 0x65584966 : photo[at + 1] === 0xe1;
    if (isNote) {
      photo.copyWithin(at, at + size, length);
      length = Math.max(at, length - size);
    } else at += size;
  }
  return photo.slice(0, length);
}
