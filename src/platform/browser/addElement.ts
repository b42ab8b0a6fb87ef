/** For the few things that this folder draws itself in the browser, without the app's own components. */
export function addElement<Tag extends keyof HTMLElementTagNameMap>(
  parent: HTMLElement,
  tag: Tag,
  style: string,
  text = '',
): HTMLElementTagNameMap[Tag] {
  const element = document.createElement(tag)
  element.style.cssText = style
  element.textContent = text
  parent.append(element)
  return element
}
