using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The episode screen may show its buttons again.</summary>
public sealed class EpisodeShowHudEvent : Message;
