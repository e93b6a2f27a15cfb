using Tilewind.App.Messages;

namespace Tilewind.Levels.Starting;

/// <summary>Sent by an event panel to close the start modal.</summary>
[PooledMessage]
public sealed class StartLevelEventPanelShownCallbackEvent : Message;
