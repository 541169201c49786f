import { onScopeDispose } from 'vue'

/** Events between screens, frame and header, with their payloads. */
export interface Events {
  deleteAllNotifications: void
  deleteSplit: void
  /** Closes the open category of the financial analysis, or the screen if no category is open. */
  goBack: void
  /** @deprecated Nothing listens to it: see `onSignOut`. The firm wants to keep it. */
  handleLogout: void
  /** The tag of an item that was seen: "notification_7". */
  hideNewTag: string
  /** A payment or an account in the coach was changed. */
  moneyChanged: void
  openBiometryPrompt: void
  openDeleteRuleModal: void
  openQuickDepositTutorial: void
  openTransactionsFilterModal: void
  openWithdrawQuestionnaireModal: void
  /** A time in the text of an episode was tapped: "12:30". */
  podcastTimeChanged: { time: string; podcastId: string }
  refreshBadges: void
  /** The open screen must load its data again: after another app, the PIN or a lost connection, or because of a push. */
  refreshScreen: void
  /** The phone's control centre has closed: what has failed to load must load again. */
  retryFailed: void
}
type Handler<Event extends keyof Events> = (payload: Events[Event]) => unknown
type Payload<Event extends keyof Events> = Events[Event] extends void ? [] : [payload: Events[Event]]

class Bus {
  private readonly handlers = new Map<keyof Events, Handler<any>[]>()

  on<Event extends keyof Events>(event: Event, handler: Handler<Event>) {
    this.handlers.set(event, [...(this.handlers.get(event) ?? []), handler])
  }

  /** Removes one handler, or all handlers of the event if none is given. */
  off<Event extends keyof Events>(event: Event, handler?: Handler<Event>) {
    const left = [...(handler ? (this.handlers.get(event) ?? []) : [])]
    if (handler && left.includes(handler)) left.splice(left.indexOf(handler), 1)
    this.handlers.set(event, left)
  }

  emit<Event extends keyof Events>(event: Event, ...[payload]: Payload<Event>) {
    for (const handler of [...(this.handlers.get(event) ?? [])]) handler(payload)
  }
}

export const WEmitter = { eventBus: new Bus() }

/** For a component's setup: runs the handler at each event until the component is unmounted. */
export function onEvent<Event extends keyof Events>(event: Event, handler: Handler<Event>) {
  WEmitter.eventBus.on(event, handler)
  onScopeDispose(() => WEmitter.eventBus.off(event, handler))
}
