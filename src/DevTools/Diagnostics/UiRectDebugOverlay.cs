using Tilewind.Core.Components;
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Diagnostics;

/// <summary>Covers its rectangle with a labelled box of a random colour, to show where a layout has put it.</summary>
public sealed class UiRectDebugOverlay : QzvComponent
{
    private const float FontSize = 24;

    [Authored]
    internal string _text = "";

    [Authored]
    internal float _alpha = 0.5f;

    protected override void OnCreated()
    {
        base.OnCreated();
        var ui = new UiBuilder();
        UiImage box = ui.Image(SceneObject, nameof(UiRectDebugOverlay), null);
        box.Color = new Tint(ShowRandom.Next(), ShowRandom.Next(), ShowRandom.Next(), _alpha);
        box.CatchesPointer = false;
        ui.Value(box.SceneObject, "Text", _text, new TextStyle(FontSize, Tint.Black), alignment: TextAlignment.TopLeft);
    }
}
