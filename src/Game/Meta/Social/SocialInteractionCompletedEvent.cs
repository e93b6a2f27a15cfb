using Tilewind.App.Messages;

namespace Tilewind.Meta.Social;

/// <summary>Sent when the player has interacted with a friend.</summary>
public sealed class SocialInteractionCompletedEvent : Message;
