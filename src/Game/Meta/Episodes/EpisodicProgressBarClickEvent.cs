using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The player tapped the bar of stars on the map.</summary>
public sealed class EpisodicProgressBarClickEvent : Message;
