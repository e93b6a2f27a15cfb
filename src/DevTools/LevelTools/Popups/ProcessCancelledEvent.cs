using Tilewind.App.Messages;

namespace Tilewind.DevTools.LevelTools.Popups;

/// <summary>Sent in the frame after the cancel button of a <see cref="M3EditorProgressPopup"/> was pressed.</summary>
public sealed class ProcessCancelledEvent : Message;
