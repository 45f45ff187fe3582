/** A camera's note that says nothing but how the picture is turned, which is its byte 29. */
const orientationNote = [
  0xff, 0xe1, 0, 34, 0x45, 0x78, 0x69, 0x66, 0, 0, 0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1, 1, 0x12, 0,
  3, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0,
];

/** From 1, for a picture that lies right, to 8, or 0 if the note doesn't tell. Never reads beyond a broken one. */
function orientationIn(note: DataView) {
  if (note.byteLength < orientationNote.length || note.getUint32(4) !== 0x45786966) return 0;
  const isLittle = note.getUint16(10) === 0x4949;
  const list = 10 + note.getUint32(14, isLittle);
  const count = list + 2 > note.byteLength ? 0 : note.getUint16(list, isLittle);
  const end = Math.min(list + 2 + count * 12, note.byteLength - 11);
  for (let at = list + 2; at < end; at += 12) {
    if (note.getUint16(at, isLittle) === 0x112) return note.getUint16(at + 8, isLittle);
  }
  return 0;
}

/**
 * A photo without the notes that cameras leave in it, such as the place where it was taken. How it is turned stays: what
 * comes straight from a camera would lie on its side. Reuses the bytes.
 */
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
    const end = at + size;
    if (isNote) {
      const note = new DataView(photo.buffer, photo.byteOffset + at, Math.min(size, length - at));
      const orientation = orientationIn(note);
      if (orientation > 1 && orientation < 9) {
        photo.set(orientationNote, at);
        photo[at + 29] = orientation;
        at += orientationNote.length;
      }
      photo.copyWithin(at, end, length);
      length = Math.max(at, length - (end - at));
    } else at = end;
  }
  return photo.slice(0, length);
}
