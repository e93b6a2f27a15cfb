using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>What another player has sent, and what the player can do about it.</summary>
public sealed record InboxItem(PlayerComEventBase EventData, UserActionType UserAction);
