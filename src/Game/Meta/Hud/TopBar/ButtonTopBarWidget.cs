/*
 * Passes the clicks of its button on through OnClicked, which is read at click time so that later
 * subscribers count too; the balance methods do nothing.
 */
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>A plain button of the top bar.</summary>
public class ButtonTopBarWidget : TopBarWidget
{
    [Authored]
    internal UiButton _button = null!;

    public event Action? OnClicked;

    public override void ShowBalance()
    {
    }

    public override void HideBalance()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _button.ReplaceOnClick(() => OnClicked?.Invoke());
    }
}
