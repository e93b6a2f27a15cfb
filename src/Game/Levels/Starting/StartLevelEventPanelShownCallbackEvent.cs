using Tilewind.App.Messages;

namespace Tilewind.Levels.Starting;

/// <summary>A panel asks the window that starts a level to close.</summary>
public sealed class StartLevelEventPanelShownCallbackEvent : Message;
