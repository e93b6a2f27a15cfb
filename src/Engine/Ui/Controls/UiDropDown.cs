using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Engine.Templating;
using Engine.Values;

namespace Engine.Ui.Controls;

/// <summary>Shows one of several texts and, when touched, a list to pick another one from.</summary>
public sealed class UiDropDown : UiControl, IClicked
{
    /// <summary>The sorting order of the open list, above anything that a screen puts into the overlay layer.</summary>
    private const int ListOrder = 30000;

    [Authored]
    private List<string> _options = [];

    [Authored]
    private int _value;

    [Authored]
    private UiText? _caption;

    [Authored]
    private SceneObject? _list;

    [Authored]
    private UiToggle? _item;

    private SceneObject? _shownList;
    private SceneObject? _blocker;

    /// <summary>Raised with the index of the option that was picked.</summary>
    public Listeners<int> Changed { get; } = new();

    public IReadOnlyList<string> Options => _options;

    public int Value
    {
        get => _value;
        set
        {
            if (SetQuietly(value))
                Changed.Raise(_value);
        }
    }

    public bool IsOpen => _shownList.IsAlive();

    /// <summary>Shows the chosen option.</summary>
    public UiText? Caption
    {
        get => _caption;
        set
        {
            _caption = value;
            ShowCaption();
        }
    }

    /// <summary>The pattern of the list, switched off.</summary>
    public SceneObject? List
    {
        get => _list;
        set => _list = value;
    }

    /// <summary>The pattern of a row, inside the list.</summary>
    public UiToggle? Item
    {
        get => _item;
        set => _item = value;
    }

    public void SetOptions(IEnumerable<string> options)
    {
        _options = [.. options];
        SetQuietly(_value);
        ShowCaption();
    }

    /// <summary>Selects an option without notifying listeners. Returns whether the selection changed.</summary>
    public bool SetQuietly(int value)
    {
        value = Math.Clamp(value, 0, Math.Max(_options.Count - 1, 0));
        bool isNew = value != _value;
        _value = value;
        ShowCaption();
        return isNew;
    }

    public void OnClicked(PointerEvent e)
    {
        if (!AnswersTouches)
            return;

        if (IsOpen)
            Close();
        else
            Open();
    }

    public void Open()
    {
        if (IsOpen || !_list.IsAlive() || !_item.IsAlive())
            return;

        _blocker = MakeBlocker();

        // The copy holds a copy of the row's pattern, found by its place in the list.
        _shownList = Templates.Copy(_list, _list.Transform.Parent, active: true);
        PutAbove(_shownList, ListOrder);
        UiToggle pattern = _shownList.GetAllInChildren<UiToggle>(includeInactive: true)[
            _list.GetAllInChildren<UiToggle>(includeInactive: true).IndexOf(_item)];
        for (int i = 0; i < _options.Count; i++)
            AddRow(pattern, i);

        pattern.SceneObject.DestroyNow();
    }

    public void Close()
    {
        _shownList.OrNull()?.Destroy();
        _blocker.OrNull()?.Destroy();
        _shownList = null;
        _blocker = null;
    }

    protected override void OnEnabled() => ShowCaption();

    protected override void OnDisabled() => Close();

    private static void PutAbove(SceneObject part, int order)
    {
        UiCanvas canvas = part.GetOrAdd<UiCanvas>();
        canvas.OverridesOrder = true;
        canvas.Layer = OrderLayer.Overlay;
        canvas.Order = order;
    }

    /// <summary>Catches the touch beside the list, which closes it.</summary>
    private SceneObject MakeBlocker()
    {
        UiRect? root = null;
        for (Transform? place = Transform; place is UiRect rect; place = place.Parent)
            root = rect;

        var blocker = new SceneObject("Blocker", root);
        ((UiRect)blocker.Transform).Fill();
        PutAbove(blocker, ListOrder - 1);
        blocker.Add<UiImage>(image => image.Color = Tint.Clear);
        blocker.Add<UiButton>().Clicked.Add(Close);
        return blocker;
    }

    private void AddRow(UiToggle pattern, int option)
    {
        UiToggle row = Templates.Copy(pattern, pattern.Transform.Parent, active: true);
        if (row.SceneObject.GetInChildren<UiText>(includeInactive: true) is { } label)
            label.Text = _options[option];

        row.SetQuietly(option == _value);
        row.Changed.Add(_ =>
        {
            Value = option;
            Close();
        });
    }

    private void ShowCaption()
    {
        if (_caption.IsAlive())
            _caption.Text = _value < _options.Count ? _options[_value] : "";
    }
}
