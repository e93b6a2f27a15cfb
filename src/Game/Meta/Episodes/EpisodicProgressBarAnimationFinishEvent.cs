using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when the fill animation of the scene's progress bar has ended.</summary>
[PooledMessage]
public sealed class EpisodicProgressBarAnimationFinishEvent : Message;
