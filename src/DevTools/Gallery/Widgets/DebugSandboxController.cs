/*
 * Exercises the list widgets by hand. OnStarted either fills the templated list or replaces it
 * with a LoopScroll, then fills the main list and sets up its pinned row. From then on OnFrame
 * reads the keyboard and the slider state, and Act passes the chosen rows to a ListBench on the
 * main list. Rows of the first template come before those of the second, so an index counts
 * through both groups. The keys and the slider reach only Scroll, not the list that ConvertOldList
 * creates.
 */
using System.Numerics;
using Tilewind.DevTools.Debugging.Benches;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.Templated;

namespace Tilewind.DevTools.Gallery.Widgets;

/// <summary>Fills both kinds of recycling list with test rows and drives the row animations from the keyboard.</summary>
/// <remarks>
/// The digits 1 to 9 select a source and then a target row. Held with them, X removes, M moves, S moves with a highlight and F
/// focuses. Space refills the list.
/// </remarks>
internal sealed class DebugSandboxController : Component
{
    /// <summary>
    /// Row indices start at 0, so "none" needs a value outside their range.
    /// </summary>
    private const int NoKey = -1;
    private const int DigitCount = 9;

    [Authored]
    internal LoopScroll Scroll = null!;

    [Authored]
    internal RecyclingVerticalScrollListAdvanced OldScrollList = null!;

    /// <summary>Turns the templated list into a <see cref="LoopScroll"/> at the start.</summary>
    [Authored]
    internal bool _replaceOldScrollList = true;

    [Authored]
    internal LoopScrollSnappedItemVisibilitySwitcher _snapController = null!;

    [Authored]
    internal int Template1Count;

    /// <summary>
    /// Used only when the templated list is filled as it is. The LoopScroll entries carry no such
    /// number.
    /// </summary>
    [Authored]
    internal int Template1Prewarm;

    [Authored]
    internal SceneObject Template1 = null!;

    [Authored]
    internal int Template2Count;

    [Authored]
    internal int Template2Prewarm;

    [Authored]
    internal SceneObject Template2 = null!;

    /// <summary>
    /// Counts through both groups of rows and is expected to lie in the second one, as the label
    /// made in OnStarted shows.
    /// </summary>
    [Authored]
    internal int targetSnapItemIndex = 5;

    [Authored]
    internal bool allowSnapTop;

    [Authored]
    internal bool allowSnapBottom;

    /// <summary>
    /// Zero-based index of the chosen source row, so digit 1 stands for row 0. It stays set when
    /// the digits are released, which lets the next different digit act as the target.
    /// </summary>
    private int _key0 = NoKey;

    /// <summary>While set, the list is held at <see cref="NormPosSlider"/>.</summary>
    public bool IsActiveNormPosSlider { get; set; }

    public float NormPosSlider { get; set; }

    protected override void OnStarted()
    {
        if (_replaceOldScrollList)
            ConvertOldList();
        else
            FillOldList();

        // Subscribed before Fill, so that rows spawned during the filling get their text too.
        Scroll.onItemSpawnedEvent += LoopScrollInitItem;
        Fill(Scroll);
        _snapController.SetTargetListItemsIndex(targetSnapItemIndex, allowSnapTop, allowSnapBottom);
        // The pinned copies are initialised by hand with the index and label of the row that they
        // repeat. With 100 rows in the first group, target 100 becomes "p2_i0". A copy that is
        // missing or has no list item is skipped.
        foreach (SceneObject? copy in new[] { _snapController.TopSnappedItemInstance, _snapController.BottomSnappedItemInstance })
        {
            if (copy?.Get<ILoopScrollListItem>() is not { } row)
                continue;

            string model = $"p2_i{targetSnapItemIndex - Template1Count}";
            row.OnInit(targetSnapItemIndex, model);
            LoopScrollInitItem(row, model, targetSnapItemIndex);
        }
    }

    protected override void OnFrame()
    {
        ReadDigits();
        if (Keyboard.WentDown(Key.Space))
            Fill(Scroll);

        if (IsActiveNormPosSlider)
            Scroll.SetContentNormalizedPosition(NormPosSlider);
    }

    private static void LoopScrollInitItem(ILoopScrollListItem row, object? model, int index)
    {
        EngineLog.Info($"Init LoopScrollItem: Index: {index} name={row.sceneObject.Name}", row);
        // A null model gives an empty text, and a row without a text is left as it is.
        row.sceneObject.GetInChildren<UiText>(includeInactive: true)?.Text = $"{model}";
    }

    private static void OldListInitItem(IScrollable row, int index)
    {
        SceneObject rowObject = ((Component)row).SceneObject;
        EngineLog.Info($"Index: {index} name={rowObject.Name}", row);
        rowObject.GetInChildren<UiText>()?.Text = $"{index}";
    }

    /// <summary>
    /// The number starts again at 0 in each group, so the prefix tells the groups apart. All
    /// entries of a group share the item of their template.
    /// </summary>
    private static IEnumerable<ListItemData> EntriesOf(SceneObject template, string prefix, int count) =>
        Enumerable.Range(0, count).Select(number => new ListItemData(prefix + number, template.Get<ILoopScrollListItem>()));

    private void Fill(LoopScroll list) =>
        list.SetEntries([.. EntriesOf(Template1, "p1_i", Template1Count), .. EntriesOf(Template2, "p2_i", Template2Count)]);

    /// <summary>
    /// The handler and the templates are set before RefreshCells, which comes last.
    /// </summary>
    private void FillOldList()
    {
        OldScrollList.totalCount = Template1Count + Template2Count;
        OldScrollList.OnNextItemInit += OldListInitItem;
        // The second range starts where the first ends: with 100 rows in each group, the templates
        // cover 0 to 99 and 100 to 199.
        OldScrollList.TemplatesList =
        [
            new SrollItemData(Template1, [.. Enumerable.Range(0, Template1Count)], Template1Prewarm),
            new SrollItemData(Template2, [.. Enumerable.Range(Template1Count, Template2Count)], Template2Prewarm),
        ];
        OldScrollList.RefreshCells();
    }

    /// <summary>
    /// Moves the content and the viewport of the old list to a new LoopScroll on the same object.
    /// Whatever is needed from the old component has to be read before DestroyNow.
    /// </summary>
    private void ConvertOldList()
    {
        RecyclingVerticalScrollListAdvanced old = OldScrollList;
        UiRect content = old.Content!;
        // Without a viewport of its own, the old list is taken to scroll inside the parent of its
        // content.
        UiRect view = old.Viewport ?? (UiRect)content.Parent!;
        view.Pivot = new Vector2(0.5f);
        // A disabled image is switched on but made fully transparent, so it takes part again
        // without being seen. An image that is already enabled keeps its colour.
        if (view.SceneObject.Get<UiImage>() is { Enabled: false } image)
            (image.Color, image.Enabled) = (Tint.White.WithAlpha(0), true);

        LoopScroll list = old.SceneObject.Add<LoopScroll>(added =>
            (added.content, added.viewRect, added.ScrollStateObject) = (content, view, old.ScrollState));
        // The settings go through their serialised form, so the new controller gets an object of
        // its own before the old list is destroyed.
        old.SceneObject.Add<LoopScrollAnimaionController>().Settings =
            ScrollListAnimationSettings.DeserializeIntoNew(old.AnimationsSettings.Serialize());
        old.ClearCells();
        old.DestroyNow();
        // The column and the fitting belong to the old layout. They are removed so that they don't
        // arrange the content that the new list now uses.
        content.SceneObject.Get<UiColumn>()?.DestroyNow();
        content.SceneObject.Get<UiFitContent>()?.DestroyNow();

        list.onItemSpawnedEvent += LoopScrollInitItem;
        list.onItemReleasedEvent += static row => EngineLog.Info($"#LOOPSCROLL# Release: {row.listIndex}");
        Fill(list);
    }

    /// <summary>The last target becomes the next source.</summary>
    private void ReadDigits()
    {
        // Tests which keys are held, not which went down, so this runs in every frame of a press.
        // The result is in rising order.
        int[] pressedKeys = [.. Enumerable.Range(0, DigitCount).Where(static index => Keyboard.IsHeld(Key.Digit1 + index))];
        if (pressedKeys.Length == 0)
            return;

        if (_key0 == NoKey)
        {
            // The first digit has no target yet, so of the actions only removal can happen here.
            _key0 = pressedKeys[0];
            Act(_key0, target: null);
        }
        else if (pressedKeys.FirstOrDefault(index => index != _key0, NoKey) is not NoKey and var key1)
        {
            Act(_key0, key1);
            _key0 = key1;
        }
    }

    private void Act(int source, int? target)
    {
        // The modifiers are tested in the order X, F, S, M, and the first one held wins. With none
        // held, the digits only change the selection.
        var bench = new ListBench(Scroll);
        if (Keyboard.IsHeld(Key.X))
        {
            EngineLog.Info($"Debug remove item at {source}");
            // With two digits the target row is removed, with one the source row.
            bench.Remove(target ?? source);
            return;
        }

        // Focus and both kinds of move need a second row, so a lone digit ends here.
        if (target is not { } index)
            return;

        if (Keyboard.IsHeld(Key.F))
        {
            bench.Focus(index);
        }
        else if (Keyboard.IsHeld(Key.S))
        {
            EngineLog.Info($"Debug move with autofocus item from {source} to {index}");
            bench.Lift(source, index);
        }
        else if (Keyboard.IsHeld(Key.M))
        {
            EngineLog.Info($"Debug move item from {source} to {index}");
            bench.Move(source, index);
        }
    }
}
