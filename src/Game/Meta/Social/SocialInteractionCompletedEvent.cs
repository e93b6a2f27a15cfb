using Tilewind.App.Messages;

namespace Tilewind.Meta.Social;

/// <summary>The player has done something with a friend.</summary>
public sealed class SocialInteractionCompletedEvent : Message;
