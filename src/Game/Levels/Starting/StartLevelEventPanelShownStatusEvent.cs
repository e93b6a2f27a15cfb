using Tilewind.App.Messages;

namespace Tilewind.Levels.Starting;

/// <summary>Sent when an event panel starts or stops covering the start modal. <c>Arg0</c> is true while it covers it.</summary>
[PooledMessage]
public sealed class StartLevelEventPanelShownStatusEvent : Message<bool>;
