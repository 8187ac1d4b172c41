/** Fails with the given error when the operation takes longer. The operation itself goes on. */
export function withDeadline<Result>(
  operation: Promise<Result>,
  ms: number,
  error: unknown,
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const deadline = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, ms, error);
  });
  return Promise.race([operation, deadline]).finally(() => clearTimeout(timer));
}
