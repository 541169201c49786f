/** The chat widget ends the discussion, unless it has. */
export function endDiscussion() {
  const messages = document.getElementById('coworkers-chat-container')?.textContent
  if (!messages?.includes('Používateľ ukončil diskusiu.')) window.dispatchEvent(new Event('ew-end-discussion'))
}
