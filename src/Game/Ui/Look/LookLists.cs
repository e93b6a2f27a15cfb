using System.Numerics;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.Templated;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Look;

/// <summary>Builds long lists that recycle their rows.</summary>
public static class LookLists
{
    /// <summary>The room around the card of a row, which takes its shadow and keeps neighbours apart.</summary>
    private const float CardMargin = 8;

    /// <summary>A row that changes its place grows only into its margin, or the list would cut off its ends.</summary>
    private const float LiftedRowScale = 1.02f;

    /// <summary>
    /// A vertical list of models, with its <see cref="LoopScrollAnimaionController"/>. Give it row templates with
    /// <see cref="ListRow{TRow}(UiBuilder, LoopScroll, string, float, Action{TRow, SceneObject}, bool)"/>.
    /// </summary>
    public static LoopScroll LoopList(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        SceneObject list = ui.Object(parent, name, size, at);
        (UiRect view, UiRect content) = AddView(ui, list, size);
        LoopScroll scroll = list.Add<LoopScroll>(added => (added.viewRect, added.content) = (view, content));
        list.Add<LoopScrollAnimaionController>(static animations => animations.Settings.scaleTransformUp = LiftedRowScale);
        return scroll;
    }

    /// <summary>A row template with a card, kept inactive in the list. Store it in a field and name it in the entries.</summary>
    /// <param name="build">Fills the card; places count from its middle.</param>
    /// <param name="isOwn">Gives the card the colour of the player's own row.</param>
    public static TRow ListRow<TRow>(
        this UiBuilder ui, LoopScroll list, string name, float height, Action<TRow, SceneObject> build, bool isOwn = false)
        where TRow : LoopScrollListItem, new()
    {
        var size = new Vector2(((UiRect)list.Transform).SizeDelta.X, height);
        TRow row = AddRow<TRow>(ui, list.SceneObject, name, size, isOwn, out SceneObject card);
        row._scalingRoot = card.Transform;
        list.WheelStep = height;
        build(row, card);
        return row;
    }

    /// <summary>Lets one entry stay in sight at the edges of the list; pin it with <c>SetTargetListItemsIndex</c>.</summary>
    public static LoopScrollSnappedItemVisibilitySwitcher PinnedRow(
        this UiBuilder ui, LoopScroll list, LoopScrollListItem template)
    {
        return list.SceneObject.Add<LoopScrollSnappedItemVisibilitySwitcher>(switcher =>
        {
            switcher._listItemTemplate = template.SceneObject;
            switcher._topSnappedItemRoot = AddMarker("TopPin", anchorY: 1, y: 0);
            switcher._bottomSnappedItemRoot = AddMarker("BottomPin", anchorY: 0, template.listItemSize);
        });

        UiRect AddMarker(string name, float anchorY, float y)
        {
            var marker = (UiRect)ui.Object(list.SceneObject, name, Vector2.Zero).Transform;
            (marker.AnchorMin, marker.AnchorMax) = (new Vector2(0, anchorY), new Vector2(1, anchorY));
            marker.AnchoredPosition = new Vector2(0, y);
            return marker;
        }
    }

    /// <summary>
    /// A vertical list of indexes with its default row. Set <c>totalCount</c>, bind the rows in <c>OnNextItemInit</c> and call
    /// <c>RefillCells</c>.
    /// </summary>
    /// <param name="build">Fills the card of the row template; places count from its middle.</param>
    /// <param name="columns">More than one makes a grid.</param>
    public static RecyclingVerticalScrollListAdvanced TemplatedList<TRow>(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        Vector2 size,
        float rowHeight,
        Action<TRow, SceneObject> build,
        Vector2? at = null,
        int columns = 1)
        where TRow : Component, IScrollable, new()
    {
        SceneObject list = ui.Object(parent, name, size, at);
        (UiRect view, UiRect content) = AddView(ui, list, size);
        var cell = new Vector2(size.X / columns, rowHeight);
        SceneObject rows = content.SceneObject;
        if (columns > 1)
            rows.Add<UiGrid>(grid => (grid.CellSize, grid.Limit, grid.LimitCount) = (cell, GridLimit.Columns, columns));
        else
            rows.Add<UiColumn>(static column => column.SetsWidths = column.SetsHeights = false);

        rows.Add<UiFitContent>(static fit => fit.Height = FitMode.Preferred);
        TRow row = AddRow<TRow>(ui, list, "Row", cell, isOwn: false, out SceneObject card);
        build(row, card);
        return list.Add<RecyclingVerticalScrollListAdvanced>(scroll =>
        {
            (scroll.Viewport, scroll.Content, scroll.WheelStep) = (view, content, rowHeight);
            scroll.TemplatesList.Add(new SrollItemData(row.SceneObject));
        });
    }

    private static (UiRect View, UiRect Content) AddView(UiBuilder ui, SceneObject list, Vector2 size)
    {
        SceneObject view = ui.Object(list, "View");
        view.Add<Touchable>();
        view.Add<UiClip>();
        var content = (UiRect)ui.Object(view, "Content", size with { Y = 0 }).Transform;
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 1);
        return ((UiRect)view.Transform, content);
    }

    private static TRow AddRow<TRow>(UiBuilder ui, SceneObject list, string name, Vector2 size, bool isOwn, out SceneObject card)
        where TRow : Component, new()
    {
        SceneObject row = ui.Object(list, name, size);
        row.SetActive(false);
        card = ui.Piece(row, "Card", isOwn ? "row-own" : "row", size - new Vector2(2 * CardMargin)).SceneObject;
        return row.Add<TRow>();
    }
}
