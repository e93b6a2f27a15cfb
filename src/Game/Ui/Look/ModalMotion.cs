using System.Numerics;
using Engine.Motion;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Look;

/// <summary>How modals open and close: the panel springs up, its ribbon and rows follow.</summary>
/// <remarks>The panel opens once its textures are loaded, or after a second without them.</remarks>
public sealed class ModalMotion : Component, IModalsAnimation
{
    private const double DimSeconds = 0.2;
    private const double OpenSeconds = 0.35;
    private const double CloseSeconds = 0.18;
    private const double RibbonDelay = 0.08;
    private const double RowDelay = 0.04;
    private const int MostRowsInTurn = 8;
    private const float RibbonHeight = 40;
    private const double LongestTextureWait = 1;

    /// <summary>Invisible, but drawn, which is what loads textures.</summary>
    private const float LoadingAlpha = 0.001f;

    [Authored]
    internal UiGraphic? _dimmer;

    [Authored]
    internal UiGroup? _panel;

    [Authored]
    internal UiRect? _ribbon;

    private Action? _hidden;
    private Vector2 _ribbonPlace;
    private bool _isHiding;

    /// <summary>Counts the calls that show or hide, each of which ends the wait of the one before.</summary>
    private int _calls;

    public void Show()
    {
        _calls++;
        this.StopTweens(finish: true);
        if (_dimmer.OrNull() is { } dimmer)
        {
            // The tween begins in the next frame.
            dimmer.Alpha = 0;
            Run(Tweens.Value(0, 1, DimSeconds, share => dimmer.Alpha = share, this));
        }

        if (_panel.OrNull() is not { } panel)
            return;

        // The second tap on what opened the modal must not press a button of it, nor close it again.
        SetInteractable(panel, false);
        Func<bool> isDrawn = GameScreen.ExpectCompletePicture(LongestTextureWait);
        if (isDrawn())
            Open(panel);
        else
            OpenWhen(isDrawn, panel).Forget();
    }

    private async Task OpenWhen(Func<bool> isDrawn, UiGroup panel)
    {
        int call = _calls;
        panel.Alpha = LoadingAlpha;
        panel.Transform.LocalScale = Vector3.One;
        await Frames.Until(isDrawn);
        if (call == _calls && panel.IsAlive())
            Open(panel);
    }

    private void Open(UiGroup panel)
    {
        Run(Tweens.Delay(OpenSeconds, () => SetInteractable(panel, true), this));
        panel.Alpha = 0;
        Run(Tweens.Value(0, 1, DimSeconds / 2, share => panel.Alpha = share, this));
        panel.Transform.LocalScale = new Vector3(0.8f);
        Run(panel.Transform.ScaleTo(1, OpenSeconds).WithEase(Ease.OutBack));
        DropRibbon();
        EnterRows(panel.SceneObject);
    }

    /// <summary>Hides the modal. Calls during the animation are ignored.</summary>
    public void Hide(Action? onComplete)
    {
        if (_isHiding)
            return;

        _calls++;
        this.StopTweens(finish: true);
        _isHiding = true;
        _hidden = onComplete;
        if (_panel.OrNull() is { } panel)
        {
            panel.Interactable = false;
            Run(panel.Transform.ScaleTo(0.9f, CloseSeconds).WithEase(Ease.InBack));
            Run(Tweens.Value(panel.Alpha, 0, CloseSeconds, share => panel.Alpha = share, this));
        }

        if (_dimmer.OrNull() is { } dimmer)
            Run(Tweens.Value(1, 0, CloseSeconds, share => dimmer.Alpha = share, this));

        Run(Tweens.Delay(CloseSeconds, EndHide, this));
    }

    private void SetInteractable(UiGroup panel, bool isInteractable)
    {
        panel.Interactable = isInteractable;

        // Some modals close when the player taps beside them.
        if (_dimmer.OrNull()?.SceneObject.Get<UiButton>() is { } beside)
            beside.Enabled = isInteractable;
    }

    private void EndHide()
    {
        Action? hidden = _hidden;
        _hidden = null;
        _isHiding = false;
        hidden?.Invoke();
    }

    private void DropRibbon()
    {
        if (_ribbon.OrNull() is not { } ribbon)
            return;

        _ribbonPlace = ribbon.AnchoredPosition;
        ribbon.AnchoredPosition += new Vector2(0, RibbonHeight);
        Run(ribbon.AnchoredMoveTo(_ribbonPlace, OpenSeconds).WithEase(Ease.OutBack).After(RibbonDelay));
    }

    private static void EnterRows(SceneObject panel)
    {
        int row = 1;
        foreach (RowEntrance entrance in panel.GetAllInChildren<RowEntrance>(includeInactive: false))
            entrance.Enter(Math.Min(row++, MostRowsInTurn) * RowDelay);
    }

    private void Run(Tween tween) => tween.OwnedBy(this).Unscaled();
}
