/*
 * Sets up a stage with a scrolling list for the list benchmarks, which drive it through Frames and
 * Scroll. All entries share one row template, and disposing of the list disposes of the stage.
 */
using System.Numerics;
using Engine.Templating;
using Engine.Ui;
using Tilewind.Benchmarks.Engine;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;

namespace Tilewind.Benchmarks.Screens;

/// <summary>A list of 1,000 entries whose pool is warm.</summary>
internal sealed class LongList : IDisposable
{
    private const int EntryCount = 1000;

    public LongList()
    {
        var ui = new UiBuilder();
        Scroll = ui.LoopList(Frames.Stage.Canvas, "List", new Vector2(900, 1400));
        var row = ui.ListRow<LoopScrollListItem>(
            Scroll, "Row", 128, (_, card) => ui.Value(card, "Name", "", TextStyle.Name));
        // Attached before SetEntries, so that rows spawned by that call get their text too.
        Scroll.onItemSpawnedEvent += static (spawned, model, _) => spawned.sceneObject.GetInChildren<UiText>()!.Text = $"{model}";
        SimpleGOPool.Instance.PreWarmPool(row.SceneObject, 20);
        Scroll.SetEntries(Enumerable.Range(0, EntryCount).Select(number => new ListItemData($"Player {number}", row)));
    }

    public FrameStage Frames { get; } = new();

    public LoopScroll Scroll { get; }

    public void Dispose() => Frames.Dispose();
}
