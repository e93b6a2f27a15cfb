using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>What another player has sent, and what the player can do about it. The profile is the sender's.</summary>
public interface IInboxProfile : IProfile
{
    PlayerComEventBase EventData { get; set; }

    UserActionType UserAction { get; set; }

    string Title { get; set; }

    string Message { get; set; }
}
