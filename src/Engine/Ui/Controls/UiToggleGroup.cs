using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>Lets at most one of its toggles be on.</summary>
public sealed class UiToggleGroup : Component
{
    private readonly List<UiToggle> _toggles = [];

    [Authored]
    private bool _allowsNone;

    /// <summary>The toggle that is on can be switched off, so that none is.</summary>
    public bool AllowsNone
    {
        get => _allowsNone;
        set => _allowsNone = value;
    }

    /// <summary>The toggle that is on.</summary>
    public UiToggle? Chosen => _toggles.Find(static toggle => toggle.IsOn);

    internal void Join(UiToggle toggle)
    {
        if (toggle.IsOn)
            SwitchOthersOff(toggle, tells: true);

        _toggles.Add(toggle);
    }

    internal void Leave(UiToggle toggle) => _toggles.Remove(toggle);

    /// <summary>True for the toggle that has to stay on because no other is.</summary>
    internal bool Holds(UiToggle toggle) =>
        !_allowsNone && !_toggles.Exists(other => other.IsOn && !ReferenceEquals(other, toggle));

    internal void SwitchOthersOff(UiToggle chosen, bool tells)
    {
        foreach (UiToggle toggle in _toggles.ToArray())
        {
            if (ReferenceEquals(toggle, chosen))
                continue;

            if (tells)
                toggle.IsOn = false;
            else
                toggle.SetQuietly(false);
        }
    }

    protected override void OnStarted()
    {
        if (!_allowsNone && Chosen is null && _toggles.Count > 0)
            _toggles[0].IsOn = true;
    }
}
