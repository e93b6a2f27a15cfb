using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when the player taps the scene's progress bar.</summary>
[PooledMessage]
public sealed class EpisodicProgressBarClickEvent : Message;
