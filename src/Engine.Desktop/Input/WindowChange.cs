namespace Engine.Desktop.Input;

/// <summary>What can happen to the window, by the window library's own numbers.</summary>
internal enum WindowChange
{
    Shown = 1,
    Minimized = 7,
    Maximized = 8,
    Restored = 9,
    FocusLost = 13,
}
