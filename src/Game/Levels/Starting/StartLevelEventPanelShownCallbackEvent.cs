using Tilewind.App.Messages;

namespace Tilewind.Levels.Starting;

/// <summary>A panel asks the window that starts a level to close.</summary>
[PooledMessage]
public sealed class StartLevelEventPanelShownCallbackEvent : Message;
