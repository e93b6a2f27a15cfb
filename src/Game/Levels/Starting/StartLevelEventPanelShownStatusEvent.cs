using Tilewind.App.Messages;

namespace Tilewind.Levels.Starting;

/// <summary>A panel of an event covers the window that starts a level, or no longer does.</summary>
[PooledMessage]
public sealed class StartLevelEventPanelShownStatusEvent : Message<bool>;
