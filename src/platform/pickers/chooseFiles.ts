/** The browser's file dialog; no files when it is cancelled. */
export const chooseFiles = ({ accept = '', multiple = false }): Promise<File[]> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.multiple = multiple;
    input.style.display = 'none';
    const end = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    // Some browsers open the dialog only for an input on the page.
    document.body.append(input);
    input.click();
  });
