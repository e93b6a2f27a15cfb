using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.DevTools.Debugging.Kit;

/// <summary>A column or a line of plain controls, from which every debug panel is built.</summary>
/// <remarks>The object of a control is named after its text.</remarks>
internal sealed class DebugRows
{
    private const float RowHeight = 84;
    private const float Spacing = 12;
    private const float Margin = 20;
    private const float WindowWidth = 760;

    private static readonly UiBuilder s_ui = new();

    private DebugRows(SceneObject sceneObject) => SceneObject = sceneObject;

    /// <summary>The parent of the rows.</summary>
    public SceneObject SceneObject { get; }

    /// <summary>Creates a column that fills its parent and scrolls.</summary>
    public static DebugRows Scrolling(SceneObject parent)
    {
        SceneObject content = s_ui.ScrollList(parent, "Rows", spacing: Spacing).Content!.SceneObject;
        content.Get<UiColumn>()!.Padding = new Edges(Margin, Margin, Margin, Margin);
        return new DebugRows(content);
    }

    /// <summary>Creates a column on a ground of its own, as high as its rows, around a point of its parent.</summary>
    public static DebugRows Window(SceneObject parent, string name, float width = WindowWidth, Vector2? at = null)
    {
        SceneObject window = DebugLayout.Plate(parent, name, DebugLayout.Ground, new Vector2(width, 0), at).SceneObject;
        window.Add<UiFitContent>(static fit => fit.Height = FitMode.Preferred);
        return Arrange<UiColumn>(window, Margin);
    }

    /// <summary>Adds a line whose controls share its width.</summary>
    public DebugRows Line()
    {
        DebugRows line = Arrange<UiRow>(s_ui.Object(SceneObject, "Line"), margin: 0);
        line.SceneObject.Get<UiRow>()!.Alignment = Alignment.MiddleLeft;
        return line;
    }

    /// <summary>Adds a column whose rows can be hidden or replaced together.</summary>
    public DebugRows List(string name) => Arrange<UiColumn>(s_ui.Object(SceneObject, name), margin: 0);

    /// <summary>Adds a column on a lighter ground, for one entry of a list.</summary>
    public DebugRows Card(string name) =>
        Arrange<UiColumn>(DebugLayout.Plate(SceneObject, name, DebugLayout.Card).SceneObject, Spacing);

    /// <summary>Adds an empty area for content that the caller lays out.</summary>
    public SceneObject Area(string name, float height) => Fit(s_ui.Object(SceneObject, name), height);

    public UiText Label(string text = "")
    {
        UiText label = s_ui.Text(SceneObject, "Label", text, DebugLayout.FontSize);
        (label.Alignment, label.Color) = (TextAlignment.MiddleLeft, DebugLayout.FieldFace);
        (label.Wraps, label.IsRich) = (true, false);
        Fit(label.SceneObject, height: -1);
        return label;
    }

    public void Heading(string text) => Label(text).Color = DebugLayout.Accent;

    public UiButton Button(string text, Action onClick)
    {
        UiButton button = s_ui.PlainButton(SceneObject, text, text);
        button.Clicked.Add(onClick);
        return Dress(button, DebugLayout.ButtonFace);
    }

    public UiInputField Input(string hint, string text = "")
    {
        UiInputField field = s_ui.PlainInputField(SceneObject, hint, hint);
        field.SetQuietly(text);
        return Dress(field, DebugLayout.FieldFace);
    }

    /// <summary>Adds a line with an input and the button that acts on it.</summary>
    public UiInputField Command(string hint, string buttonText, Action<UiInputField> onClick, string text = "")
    {
        DebugRows line = Line();
        UiInputField field = line.Input(hint, text);
        line.Button(buttonText, () => onClick(field));
        return field;
    }

    public UiToggle Toggle(string text, bool isOn = false, Action<bool>? onChanged = null)
    {
        DebugRows line = Line();
        UiToggle toggle = Dress(s_ui.PlainToggle(line.SceneObject, text + " switch"), DebugLayout.FieldFace);
        UiLayoutItem box = toggle.SceneObject.Get<UiLayoutItem>()!;
        (box.MinWidth, box.FlexibleWidth) = (RowHeight, 0);
        line.SceneObject.Get<UiRow>()!.ExpandsWidths = false;
        line.Label(text);
        toggle.SetQuietly(isOn);
        if (onChanged is not null)
            toggle.Changed.Add(onChanged);

        return toggle;
    }

    public UiDropDown Choice(string name, IEnumerable<string> options, Action<int>? onChanged = null)
    {
        UiDropDown choice = s_ui.PlainDropDown(SceneObject, name, new Vector2(0, RowHeight));
        var list = (UiRect)choice.List!.Transform;
        (list.AnchorMin, list.AnchorMax) = (list.AnchorMin with { X = 0 }, list.AnchorMax with { X = 1 });
        choice.SetOptions(options);
        if (onChanged is not null)
            choice.Changed.Add(onChanged);

        return Dress(choice, DebugLayout.FieldFace);
    }

    public void Clear()
    {
        foreach (Transform row in SceneObject.Transform.Children.ToArray())
        {
            row.SceneObject.SetActive(false);
            row.SceneObject.Destroy();
        }
    }

    private static DebugRows Arrange<TLine>(SceneObject owner, float margin)
        where TLine : UiLine, new()
    {
        owner.Add<TLine>(line =>
            (line.Spacing, line.ExpandsWidths, line.Padding) = (Spacing, true, new Edges(margin, margin, margin, margin)));
        return new DebugRows(Fit(owner, height: -1));
    }

    private static T Dress<T>(T control, Tint face)
        where T : UiControl
    {
        control.Face!.Color = face;
        Fit(control.SceneObject, RowHeight);
        return control;
    }

    /// <summary>Gives a row an equal share of the width. Below 0, its content decides the height.</summary>
    private static SceneObject Fit(SceneObject row, float height)
    {
        row.Add<UiLayoutItem>(item =>
            (item.MinWidth, item.PreferredWidth, item.FlexibleWidth, item.PreferredHeight) = (0, 0, 1, height));
        return row;
    }
}
