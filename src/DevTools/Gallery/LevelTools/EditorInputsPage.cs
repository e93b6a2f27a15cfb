/*
 * Builds a page of buttons with input fields beside them, one row for each kind of tile parameter.
 * AddRows wires the fields on a template, Build copies that template to the sheet and then changes
 * the clicks on the copy, so that a button writes its action and number on its own label. The
 * helpers share _y as a cursor: whatever they add lands on the current row, and the cursor moves
 * down only when that row is complete.
 */
using Tilewind.DevTools.LevelTools.Inputs;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Gallery.LevelTools;

/// <summary>The inputs for tile parameters. Each button shows the number that it would hand to an editor.</summary>
internal sealed class EditorInputsPage
{
    private const float RowStep = 120;

    private readonly UiBuilder _ui = new();
    private readonly SceneObject _page;
    /// <summary>
    /// Middle of the current row. Eight rows of actions take it from 840 down to -120, where the
    /// colour buttons stand, and the last panel is at -240.
    /// </summary>
    private float _y = 840;

    private EditorInputsPage()
    {
        _page = _ui.Root("EditorInputs");
        _ui.Image(_page, "Ground", null).Color = LookColors.Ink;
    }

    [GalleryPage("editor-inputs")]
    public static void Build(GallerySheet sheet)
    {
        var builder = new EditorInputsPage();
        builder.AddRows();
        SceneObject page = Templates.Copy(builder._page, sheet.Root.Transform, active: true);
        foreach (M3EditorUIActionButton action in page.GetAllInChildren<M3EditorUIActionButton>())
        {
            // The action comes from the object's name, so the names given in AddRows, such as
            // "IceBar", matter beyond their look.
            action.DebugSetToolActionFromObjectName();
            UiText label = action.SceneObject.GetInChildren<UiText>()!;
            // The action and number are read at the click, so later changes in the fields are
            // shown too.
            action.GetButton()!.ReplaceOnClick(() => label.Text = $"{action.ToolAction} {action.ParameterNumber}");
        }

        // Blue is left out, so the three colour buttons do not all stand for a used colour.
        var level = new Level { UsedKinds = [TileKinds.Green, TileKinds.Red] };
        foreach (M3EditorRefreshableButton button in page.GetAllInChildren<M3EditorRefreshableButton>())
            button.RefreshState(level);
    }

    private void AddRows()
    {
        AddSizes<M3IceBarSizeInputField>("IceBar", field => field._isSingle = AddToggle(0));
        AddSizes<M3MetalBarSizeInputField>("MetalBar", field => field._isSingle = AddToggle(0));
        AddSizes<M3SquidSizeInputField>("Squid", field => field._isSingle = AddToggle(0));
        AddSizes<M3TukTukInputField>("TukTuk", field => field._isMirror = AddToggle(0));
        AddSizes<M3TntSizeInputField>("Tnt", addMore: null);
        // One input of 440 units at -280 spans -500 to -60, just as X, Y and Count do together in
        // the other rows.
        AddAction<M3SodaColorInputField>("Soda", field => field._colorInput = AddInput("Colours, as in 1,2,4", -280, 440));
        AddAction<M3DynamiteBoxColorInputField>("Dynamite", field => field._colorInput = AddInput("Colours", -280, 440));
        AddAction<M3ShelfInputField>("Shelf", setUp: null);

        foreach ((int index, TileKinds color) in new[] { TileKinds.Green, TileKinds.Blue, TileKinds.Red }.Index())
        {
            _ui.PlainButton(_page, $"{color}", $"{color}", new(220, 80), new(-390 + (index * 240), _y))
                .SceneObject.Add<M3EditorAddTileButtonActiveState>(state => state._color = color);
        }

        // The colour buttons are not made by AddAction, so the step to the next row is taken here.
        _y -= RowStep;
        _page.Add<M3EditorTestLevelsLimitPanel>(panel =>
        {
            panel._passesLimitInput = AddInput("Passes", -390, 220);
            panel._toggle = AddToggle(-200);
            panel._onlyDropItemLevels = AddToggle(-100);
            panel._dropDownStatisticsType = _ui.PlainDropDown(_page, "Logic", new(420, 80), new(290, _y));
        });
    }

    /// <summary>
    /// Adds the three inputs that all sizes share, then whatever addMore brings; null adds nothing
    /// more.
    /// </summary>
    private void AddSizes<T>(string name, Action<T>? addMore)
        where T : SizeInputField, new() => AddAction<T>(name, field =>
    {
        field._sizeXInput = AddInput("X", -430);
        field._sizeYInput = AddInput("Y", -280);
        field._countInput = AddInput("Count", -130);
        addMore?.Invoke(field);
    });

    /// <summary>
    /// The field sits on the same object as its button. Its setUp reads _y, so the step down has to
    /// come last.
    /// </summary>
    private void AddAction<T>(string name, Action<T>? setUp)
        where T : CustomInputField, new()
    {
        SceneObject button = _ui.PlainButton(_page, name, name, new(420, 80), new(290, _y)).SceneObject;
        button.Add<M3EditorUIActionButton>(action => action._customInputField = button.Add(setUp));
        _y -= RowStep;
    }

    private UiInputField AddInput(string hint, float x, float width = 140) =>
        _ui.PlainInputField(_page, hint, hint, new(width, 80), new(x, _y));

    private UiToggle AddToggle(float x) => _ui.PlainToggle(_page, "Flag", new(80, 80), new(x, _y));
}
