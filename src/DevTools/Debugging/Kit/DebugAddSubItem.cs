namespace Tilewind.DevTools.Debugging.Kit;

/// <summary>A line with a name, a value, and buttons that raise and lower the value.</summary>
internal sealed class DebugAddSubItem
{
    private readonly UiText _itemValue;
    private readonly Func<object> _getValue;

    public DebugAddSubItem(DebugRows rows, string name, Func<object> getValue, Action onAdd, Action onSub)
    {
        _getValue = getValue;
        DebugRows line = rows.Line();
        line.Label(name);
        _itemValue = line.Label();
        line.Button("-", onSub + Refresh);
        line.Button("+", onAdd + Refresh);
        Refresh();
    }

    public void Refresh() => _itemValue.Text = $"{_getValue()}";
}
