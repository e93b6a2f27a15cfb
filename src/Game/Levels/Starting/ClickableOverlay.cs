using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

/// <summary>Covers a part of the screen while it waits for a tap.</summary>
public sealed class ClickableOverlay
{
    private readonly SceneObject _overlay;
    private Action? _clicked;

    public ClickableOverlay(SceneObject overlay, UiButton button)
    {
        _overlay = overlay;
        button.ReplaceOnClick(() => _clicked?.Invoke());
    }

    public void Enable(Action clicked)
    {
        _clicked = clicked;
        _overlay.SetActive(true);
    }

    public void Disable()
    {
        _clicked = null;
        _overlay.SetActive(false);
    }
}
