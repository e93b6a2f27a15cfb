using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>What another player has sent, and what the player can do about it.</summary>
public sealed record InboxItem(PlayerComEventBase EventData, UserActionType UserAction)
{
    public string Title => EventData.Title;

    public string Message => EventData.Message;

    /// <summary>The sender's player id.</summary>
    public string Uid => EventData.FromPlayerId;

    public string Name => EventData.FromName;

    public string Avatar => EventData.FromAvatar;

    public string Country => EventData.FromCountry;
}
