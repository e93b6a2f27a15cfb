namespace Engine.Desktop.Input;

/// <summary>The kinds of window events. The values are those of SDL.</summary>
internal enum WindowChange
{
    Shown = 1,
    Minimized = 7,
    Maximized = 8,
    Restored = 9,
    FocusLost = 13,
}
