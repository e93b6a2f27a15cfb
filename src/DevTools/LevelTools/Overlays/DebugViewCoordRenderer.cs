using Tilewind.Core.Components;

namespace Tilewind.DevTools.LevelTools.Overlays;

/// <summary>Shows the number of a row or column at the board's edge.</summary>
public sealed class DebugViewCoordRenderer : QzvComponent
{
    [Authored]
    internal UiText _text = null!;

    public void Init(int coordinate, TextAlignment alignment)
    {
        _text.Text = $"{coordinate}";
        _text.Alignment = alignment;
    }
}
