/*
 * Copies the sender and the texts out of an event when it is created, so that the inbox can treat
 * it as a profile. The copies don't follow later changes to EventData.
 */
using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>An entry of the inbox. Messages don't name their sender's networks, so those start empty.</summary>
public sealed class InboxItem(PlayerComEventBase sent, UserActionType action) : IInboxProfile
{
    public PlayerComEventBase EventData { get; set; } = sent;

    public UserActionType UserAction { get; set; } = action;

    public string Title { get; set; } = sent.Title;

    public string Message { get; set; } = sent.Message;

    /// <summary>
    /// InboxManager compares this and UserAction to recognize a repeat, so changing either lets the
    /// same message in again.
    /// </summary>
    public string Uid { get; set; } = sent.FromPlayerId;

    public string Name { get; set; } = sent.FromName;

    public string Avatar { get; set; } = sent.FromAvatar;

    public string Country { get; set; } = sent.FromCountry;

    public string? FacebookName { get; set; }

    public string? GcId { get; set; }

    public string? GoogleId { get; set; }

    public string? LineId { get; set; }

    public string? FacebookId { get; set; }

    public string? InstagramId { get; set; }

    public string? WhatsappId { get; set; }

    public bool IsProfileSetup { get; set; }
}
