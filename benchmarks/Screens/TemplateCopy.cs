/*
 * Builds a screen of 150 buttons once as the template, then times copying it under the stage's
 * canvas together with one frame. The local function Copy keeps its latest result in a captured
 * variable for the next pass.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;

namespace Tilewind.Benchmarks.Screens;

/// <summary>Copies and activates a screen of 300 objects, each with a button, an image or a label.</summary>
public sealed class TemplateCopy : IBenchmark
{
    private const int ButtonCount = 150;

    public string Name => "template-copy-ms";

    public double Measure(bool isShort)
    {
        using var stage = new TestStage();
        var ui = new UiBuilder();
        SceneObject screen = ui.Root();
        for (int i = 0; i < ButtonCount; i++)
            ui.PlainButton(screen, "Button", "Go", new Vector2(100, 50), new Vector2(i, i));

        SceneObject? copy = null;
        return Fastest.Microseconds(Copy, isShort) / 1000;

        void Copy()
        {
            // Null only in the first pass. Later the former copy goes first, so copies don't pile
            // up under the canvas, and its removal is part of the time.
            copy?.DestroyNow();
            copy = Templates.Copy(screen, stage.Canvas.Transform);
            stage.Step();
        }
    }
}
