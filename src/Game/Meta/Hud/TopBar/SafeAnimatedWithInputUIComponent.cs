using Tilewind.Core.Components;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>A panel that moves in and out, and takes taps only while it is shown.</summary>
public class SafeAnimatedWithInputUIComponent : QzvComponent
{
    [Authored]
    internal HudMotion _motion = null!;

    /// <summary>Lets taps through while the panel is hidden.</summary>
    [Authored]
    internal UiGroup _graphicRaycaster = null!;

    public bool IsShown { get; protected set; }

    /// <summary>Run and cleared by the next <see cref="Show"/>.</summary>
    protected Action? OnNextShow { get; set; }

    protected bool TakesTaps
    {
        get => _graphicRaycaster.BlocksPointer;
        set => _graphicRaycaster.BlocksPointer = value;
    }

    public virtual void Show()
    {
        if (IsShown)
            return;

        PlayShowAnimation();
        IsShown = TakesTaps = true;
        OnShow();
        Action? callback = OnNextShow;
        OnNextShow = null;
        callback?.Invoke();
    }

    public virtual void Hide()
    {
        if (!IsShown)
            return;

        PlayHideAnimation();
        IsShown = TakesTaps = false;
        OnHide();
    }

    protected override void OnCreated() => TakesTaps = IsShown;

    protected virtual void OnShow()
    {
    }

    protected virtual void OnHide()
    {
    }

    protected virtual void PlayShowAnimation() => _motion.Show();

    protected virtual void PlayHideAnimation() => _motion.Hide();
}
