using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>A message from another player, with the action that answers it.</summary>
public sealed record InboxData(UserActionType ActionType, PlayerComEventBase InboxEvent);
