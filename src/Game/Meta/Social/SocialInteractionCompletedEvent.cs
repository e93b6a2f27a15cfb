using Tilewind.App.Messages;

namespace Tilewind.Meta.Social;

/// <summary>Says that the player has interacted with a friend.</summary>
/// <remarks>The game does not send it.</remarks>
public sealed class SocialInteractionCompletedEvent : Message;
