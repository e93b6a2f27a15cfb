using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Brings the HUD back before a scene's intro ends.</summary>
[PooledMessage]
public sealed class EpisodeShowHudEvent : Message;
