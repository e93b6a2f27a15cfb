using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The introduction of an episode begins.</summary>
public sealed class EpisodeIntroEvent : Message;
