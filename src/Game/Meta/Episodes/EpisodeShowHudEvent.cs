using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent by a scene's intro when the HUD may show again.</summary>
[PooledMessage]
public sealed class EpisodeShowHudEvent : Message;
