/** Ends the discussion in the chat widget, unless it has already ended. */
export function endDiscussion() {
  const messages = document.getElementById('coworkers-chat-container')?.textContent
  if (!messages?.includes('Používateľ ukončil diskusiu.')) window.dispatchEvent(new Event('ew-end-discussion'))
}
