/** For the view around a drawing: screen readers of phones don't find the texts in it, so they get its content here. */
export const pictureOf = (content: readonly (string | false | null | undefined)[]) =>
  ({
    accessible: true,
    accessibilityRole: 'image',
    accessibilityLabel: content.filter(Boolean).join(', '),
  }) as const;
