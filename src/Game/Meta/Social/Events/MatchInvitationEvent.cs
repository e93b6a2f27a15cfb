namespace Tilewind.Meta.Social.Events;

/// <summary>Another player invites to a match. Nothing handles it.</summary>
public sealed class MatchInvitationEvent : PlayerComEventBase
{
    public override PlayerComEventType EventType => PlayerComEventType.MatchInvitation;
}
