/** What is written on a record, by the names of its fields. */
export type Texts = Readonly<Record<string, string>>;

/** A record as a phone shows it. */
export interface Shown {
  uuid: string;
  texts: Texts;
}

interface Edit {
  uuid: string;
  texts: Texts;
  isThere: boolean;
  /** The edits that whoever made this one had seen. */
  seen: ReadonlySet<Edit>;
}

/**
 * What has been written on several phones, to tell what may be left of it: whatever nobody has replaced who had seen it.
 * Of texts that were written at the same time either may stay.
 */
export class Edits<Phone> {
  private readonly all: Edit[] = [];
  private readonly seen = new Map<Phone, Set<Edit>>();
  private readonly shown = new Map<Phone, Map<string, Texts>>();

  get count(): number {
    return this.all.length;
  }

  /** To be called with all records of a phone before each edit there, as the user sees what there is. */
  look(phone: Phone, records: readonly Shown[]): void {
    const before = this.shown.get(phone);
    const now = new Map(records.map(({ uuid, texts }) => [uuid, texts]));
    this.shown.set(phone, now);
    for (const [uuid, texts] of now) {
      for (const [name, text] of Object.entries(texts)) {
        if (before?.get(uuid)?.[name] === text) continue;
        const seen = [...this.seenBy(phone)].filter((edit) => edit.uuid === uuid && name in edit.texts);
        // Several may have emptied a text, of whom one is enough.
        if (latestOf(seen).some((edit) => edit.texts[name] === text)) continue;
        this.see(phone, uuid, (edit) => edit.texts[name] === text);
      }
    }
    for (const uuid of before?.keys() ?? []) {
      if (!now.has(uuid)) this.see(phone, uuid, ({ isThere }) => !isThere);
    }
  }

  /** Without texts the record was deleted. */
  note(phone: Phone, uuid: string, texts?: Texts): void {
    const seen = this.seenBy(phone);
    const edit = { uuid, texts: texts ?? {}, isThere: !!texts, seen: new Set(seen) };
    this.all.push(edit);
    seen.add(edit);
    // Of a text that was there before, others must not pass for the authors.
    const shown = this.shown.get(phone);
    if (texts) shown?.set(uuid, { ...shown.get(uuid), ...texts });
    else shown?.delete(uuid);
  }

  /** What is wrong with the records that are left in the end. */
  findFaults(records: readonly Shown[]): string[] {
    const left = new Map(records.map(({ uuid, texts }) => [uuid, texts]));
    return [...new Set(this.all.map(({ uuid }) => uuid))].flatMap((uuid) => {
      const edits = this.all.filter((edit) => edit.uuid === uuid);
      const texts = left.get(uuid);
      const mayBe = latestOf(edits).map(({ isThere }) => isThere);
      if (!mayBe.includes(!!texts)) return [`${uuid} ${texts ? 'has returned' : 'is lost'}`];
      return Object.entries(texts ?? {}).flatMap(([name, text]) => {
        const possible = latestOf(edits.filter((edit) => name in edit.texts)).map((edit) => edit.texts[name]);
        const isPossible = possible.length === 0 || possible.includes(text);
        return isPossible ? [] : [`${uuid} ${name}: "${text}" in the place of "${possible.join('" or "')}"`];
      });
    });
  }

  private seenBy(phone: Phone): Set<Edit> {
    const seen = this.seen.get(phone) ?? new Set();
    this.seen.set(phone, seen);
    return seen;
  }

  private see(phone: Phone, uuid: string, isShown: (edit: Edit) => boolean): void {
    const seen = this.seenBy(phone);
    const edit = this.all.find((each) => each.uuid === uuid && isShown(each) && !seen.has(each));
    if (!edit) return;
    // Other records may come later.
    for (const each of [edit, ...edit.seen]) if (each.uuid === uuid) seen.add(each);
  }
}

const latestOf = (edits: readonly Edit[]) =>
  edits.filter((edit) => !edits.some(({ seen }) => seen.has(edit)));
