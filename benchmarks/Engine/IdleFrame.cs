using System.Numerics;
using Engine.Scene;
using Engine.Ui;
using Engine.Ui.Controls;

namespace Tilewind.Benchmarks.Engine;

/// <summary>One frame of a screen of 3,000 components on which nothing happens.</summary>
public sealed class IdleFrame : IBenchmark
{
    private const int ButtonCount = 1_000;

    public string Name => "idle-frame-ms";

    public double Measure(bool isShort)
    {
        using var stage = new FrameStage();
        for (int i = 0; i < ButtonCount; i++)
            AddButton(stage.Stage.Canvas.Transform, i);

        return stage.Measure(Name, isShort);
    }

    /// <summary>Adds one row made of an image, a button and a label.</summary>
    private static void AddButton(Transform parent, int number)
    {
        var button = new SceneObject("button", parent);
        var rect = (UiRect)button.Transform;
        rect.SizeDelta = new Vector2(100, 40);
        rect.AnchoredPosition = new Vector2((number % 10 * 105) - 500, (number / 10 * 18) - 900);
        button.Add<UiImage>();
        button.Add<UiButton>();

        var label = new SceneObject("label", rect);
        ((UiRect)label.Transform).Fill();
        label.Add<UiText>().Text = "Button";
    }
}
