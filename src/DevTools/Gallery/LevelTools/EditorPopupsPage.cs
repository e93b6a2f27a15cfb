/*
 * Lays out the popups, the table and the overlays of the level tools in five panels and fills them
 * with sample data. Build first makes a template, where each Add method puts a component on its
 * panel and hands it the controls it needs. The template is then copied to the sheet, and Fill
 * works on the copy alone: it gives the popups a context and afterwards calls them as an editor
 * would. Controls that serve as patterns for others are switched off in the template.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.DevTools.LevelTools.Overlays;
using Tilewind.DevTools.LevelTools.Popups;
using Tilewind.DevTools.LevelTools.Tables;
using Tilewind.Match3.Model.Boards;
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Gallery.LevelTools;

/// <summary>The popups, the table and the cell overlays of the level tools, one below the other.</summary>
internal static class EditorPopupsPage
{
    private static readonly Vector2 s_buttonSize = new(200, 70);

    [GalleryPage("editor-popups")]
    public static void Build(GallerySheet sheet)
    {
        var ui = new UiBuilder();
        SceneObject template = ui.Root("EditorPopups");
        ui.Image(template, "Ground", null).Color = LookColors.Ink;
        // The heights and places leave 30 units between neighbours: this panel ends at 820 - 100 =
        // 720 and the next begins at 570 + 120 = 690. A change to one height means moving the
        // panels below it.
        AddError(ui, AddPanel(ui, template, "Error", height: 200, y: 820));
        AddSelection(ui, AddPanel(ui, template, "Selection", height: 240, y: 570));
        AddProgress(ui, AddPanel(ui, template, "Progress", height: 400, y: 220));
        AddTable(ui, AddPanel(ui, template, "Table", height: 560, y: -290));
        AddOverlays(ui, AddPanel(ui, template, "Overlays", height: 260, y: -730));
        Fill(Templates.Copy(template, sheet.Root.Transform, active: true));
    }

    /// <summary>
    /// The order matters: the dispatcher is registered before the context, and the popups get that
    /// context before any of them is shown.
    /// </summary>
    private static void Fill(SceneObject page)
    {
        var context = new EngineContext();
        context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        context.RegisterContext(null);
        foreach (IContextInitializable popup in page.GetAllInChildren<IContextInitializable>())
            popup.InitializeByContext(context);

        M3EditorExceptionPopup error = page.GetInChildren<M3EditorExceptionPopup>()!;
        error.Show("The level has no goals");
        // The callback is the error popup's Show, so choosing a level makes its outcome visible in
        // the panel above.
        page.GetInChildren<M3EditorLevelSelectionPopup>()!.ShowLevelSelection(["level1", "level2", "level3"], error.Show);

        M3EditorProgressPopup progress = page.GetInChildren<M3EditorProgressPopup>()!;
        progress.SetProcessTitle("Testing levels");
        // The text and the share are separate values and have to agree by hand: 3 of 10 is 0.3,
        // and 80 of 100 below is 0.8.
        progress.ShowFirstBar("Level 3 of 10", 0.3f);
        progress.ShowSecondBar("Pass 80 of 100", 0.8f);
        // Skip has no process to act on here, so it just hides the popup.
        progress.SetSkipCallback(progress.Hide);

        // The second row has no "Count", which shows the table with a value missing from its data.
        page.GetInChildren<TableLayout>()!.SetData([new() { ["Goal"] = "Red", ["Count"] = "30" }, new() { ["Goal"] = "Ivy" }]);
        // The flags are combined, so two of the four walls are asked for at once.
        page.GetInChildren<DebugInvisibleWallRenderer>()!.UpdateWalls(CardinalDirections.N | CardinalDirections.W);
        page.GetInChildren<DebugSpawnerRenderer>()!.SetSpawnerView(2);
        page.GetInChildren<DebugViewCoordRenderer>()!.Init(8, TextAlignment.MiddleRight);
    }

    /// <summary>
    /// Returns the object of the panel, since the callers put their component on it and their
    /// controls inside it.
    /// </summary>
    private static SceneObject AddPanel(UiBuilder ui, SceneObject page, string name, float height, float y)
    {
        UiImage panel = ui.Image(page, name, null, new(1000, height), new(0, y));
        panel.Color = LookColors.SecondLine;
        return panel.SceneObject;
    }

    private static void AddError(UiBuilder ui, SceneObject panel) => panel.Add<M3EditorExceptionPopup>(popup =>
    {
        // The panel itself becomes a button, so a press on its ground reaches the popup as well as
        // one on Close.
        popup._closeBgButton = panel.Add<UiButton>();
        popup._exceptionText = ui.Text(panel, "Text", "", 36, new(700, 160), new(-120, 0));
        popup._closeButton = ui.PlainButton(panel, "Close", "Close", s_buttonSize, new(380, 0));
    });

    private static void AddSelection(UiBuilder ui, SceneObject panel) => panel.Add<M3EditorLevelSelectionPopup>(popup =>
    {
        popup._buttonTemplate = ui.PlainButton(AddRow(ui, panel, "Levels", y: 50), "Level", "", s_buttonSize);
        // The button is a pattern with an empty text, so it is switched off and does not stand in
        // the row itself.
        popup._buttonTemplate.SceneObject.SetActive(false);
        popup._closeButton = ui.PlainButton(panel, "Close", "Close", s_buttonSize, new(380, -60));
    });

    private static void AddProgress(UiBuilder ui, SceneObject panel) => panel.Add<M3EditorProgressPopup>(popup =>
    {
        popup._mainTitle = ui.Text(panel, "Title", "", 40, new(900, 60), new(0, 150));
        (popup._firstBarProgressImage, popup._firstBarTitle) = AddBar(ui, panel, y: 60);
        (popup._secondBarProgressImage, popup._secondBarTitle) = AddBar(ui, panel, y: -30);
        popup._skipButton = ui.PlainButton(panel, "Skip", "Skip", s_buttonSize, new(160, -140));
        popup._cancelButton = ui.PlainButton(panel, "Cancel", "Cancel", s_buttonSize, new(380, -140));
    });

    /// <summary>
    /// The title is a child of the bar and so moves with it. Bars are 70 high; at 60 and -30 they
    /// leave 20 units between them.
    /// </summary>
    private static (UiImage Bar, UiText Title) AddBar(UiBuilder ui, SceneObject panel, float y)
    {
        UiImage bar = ui.Image(panel, "Bar", null, new(900, 70), new(0, y));
        (bar.Color, bar.Mode, bar.Fill) = (LookColors.Amount, ImageMode.Filled, ImageFill.LeftToRight);
        return (bar, ui.Text(bar.SceneObject, "Title", "", 32));
    }

    /// <summary>
    /// Names and default values belong together by position: "Goal" goes with "Green" and "Count"
    /// with "10". A new column needs an entry in both.
    /// </summary>
    private static void AddTable(UiBuilder ui, SceneObject panel) => panel.Add<TableLayout>(table =>
    {
        (table._columnNames, table._defaultValues) = (["Goal", "Count"], ["Green", "10"]);
        SceneObject header = AddRow(ui, panel, "Header", y: 230);
        SceneObject rows = ui.Object(panel, "Rows", new(1000, 360), new(0, 0));
        // Rows keep their own height of 70 with 8 between them, so four take 304 of the 360 units
        // and a fifth would reach 382.
        rows.Add<UiColumn>(static column => (column.Spacing, column.SetsHeights) = (8, false));
        SceneObject row = AddRow(ui, rows, "Row", y: 0);
        table._headerHolder = (UiRect)header.Transform;
        table._rowsHolder = (UiRect)rows.Transform;
        table._headerTextTemplate = ui.Text(header, "Name", "", 36, s_buttonSize);
        // Two cells of 490 and a gap of 8 make 988, which just fits the row of 1000; a third
        // column needs narrower cells.
        table._rowTemplate = row.Add<TableLayoutElement>(element =>
            element._rowInputTemplate = ui.PlainInputField(row, "Cell", "", new(490, 70)));
        table._addButton = ui.PlainButton(panel, "Add", "Add", s_buttonSize, new(160, -230));
        table._removeButton = ui.PlainButton(panel, "Remove", "Remove", s_buttonSize, new(380, -230));

        // Heading, cell and row are patterns. They are switched off once all references are set,
        // so that no empty ones show beside the data.
        table._headerTextTemplate.SceneObject.SetActive(false);
        table._rowTemplate._rowInputTemplate.SceneObject.SetActive(false);
        row.SetActive(false);
    });

    /// <summary>
    /// The three renderers sit on the panel, while the spawner's number and the walls are children
    /// of the cell, so they are placed from its middle.
    /// </summary>
    private static void AddOverlays(UiBuilder ui, SceneObject panel)
    {
        UiImage cell = ui.Image(panel, "Cell", null, new(180, 180), new(0, 0));
        cell.Color = LookColors.Ink;
        panel.Add<DebugSpawnerRenderer>()._debugIndexText = ui.Text(cell.SceneObject, "Spawner", "", 64);
        panel.Add<DebugViewCoordRenderer>()._text = ui.Text(panel, "Row", "", 48, new(120, 180), new(-180, 0));
        panel.Add<DebugInvisibleWallRenderer>(walls =>
        {
            // The cell is 180 wide, so its edges lie 90 from the middle. A wall of 12 is centred
            // on the edge, half inside and half outside.
            walls._northImage = AddWall(new(180, 12), new(0, 90));
            walls._eastImage = AddWall(new(12, 180), new(90, 0));
            walls._southImage = AddWall(new(180, 12), new(0, -90));
            walls._westImage = AddWall(new(12, 180), new(-90, 0));
        });

        SceneObject AddWall(Vector2 size, Vector2 at) => ui.Image(cell.SceneObject, "Wall", null, size, at).SceneObject;
    }

    /// <summary>
    /// The layout sets neither width nor height, so children keep the size they were made with and
    /// are only lined up, 8 units apart.
    /// </summary>
    private static SceneObject AddRow(UiBuilder ui, SceneObject parent, string name, float y)
    {
        SceneObject row = ui.Object(parent, name, new(1000, 70), new(0, y));
        row.Add<UiRow>(static layout =>
        {
            (layout.Spacing, layout.Alignment) = (8, Alignment.MiddleCenter);
            (layout.SetsWidths, layout.SetsHeights) = (false, false);
        });
        return row;
    }
}
