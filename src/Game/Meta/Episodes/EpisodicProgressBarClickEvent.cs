using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The player tapped the bar of stars on the map.</summary>
[PooledMessage]
public sealed class EpisodicProgressBarClickEvent : Message;
