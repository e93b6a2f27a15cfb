using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The bar of stars is filled.</summary>
[PooledMessage]
public sealed class EpisodicProgressBarAnimationFinishEvent : Message;
