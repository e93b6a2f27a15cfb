/*
 * Opens an overlay with a scale-up and closes it either at once or by a fade. Its state lives in
 * two places: the active flag of the scene object says whether it is shown, and BlocksPointer says
 * whether it is closing. HideWithAnimation clears the latter and ends in Hide, so an override of
 * Hide runs on both ways out.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>An overlay inside the team screen, built by <see cref="TeamLook.Sheet"/>.</summary>
public abstract class TeamSheet : ContextedUiBehaviour
{
    private const float OpeningScale = 0.85f;
    private const double OpeningSeconds = 0.3;
    private const double ClosingSeconds = 0.15;
    private const double DissolveSeconds = 0.12;

    [Authored]
    internal SceneObject _panel = null!;

    [Authored]
    internal UiButton _closeButton = null!;

    [Authored]
    internal UiGroup _group = null!;

    public bool IsShown => SceneObject.ActiveSelf;

    /// <summary>The sheet is fading out, and lets touches through.</summary>
    public bool IsClosing => !_group.BlocksPointer;

    public void Show()
    {
        if (IsShown && !IsClosing)
            return;

        UiFocus.Set(null);
        GameScreen.Dissolve(DissolveSeconds);
        SceneObject.SetActive(true);
        // Stops a fade that is still running, which would otherwise go on lowering the alpha and
        // then hide the reopened sheet.
        _panel.StopTweens();
        (_group.Alpha, _group.BlocksPointer) = (1, true);
        Tweens.Value(OpeningScale, 1, OpeningSeconds, scale => _panel.Transform.LocalScale = new Vector3(scale), _panel)
            .WithEase(Ease.OutBack);
    }

    /// <summary>Closes the sheet at once; only its picture fades out.</summary>
    public virtual void Hide()
    {
        // At the end of the fade IsClosing is already true, so no second dissolve follows.
        if (IsShown && !IsClosing)
            GameScreen.Dissolve(DissolveSeconds);

        SceneObject.SetActive(false);
    }

    public void HideWithAnimation()
    {
        if (IsClosing)
            return;

        // Also makes IsClosing true, so a second tap on close starts no second fade.
        _group.BlocksPointer = false;
        Tweens.Value(1, 0, ClosingSeconds, alpha => _group.Alpha = alpha, _panel).WhenDone(Hide);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _closeButton.ReplaceOnClick(Close);
    }

    protected override void InitWithContextInternal(IContext context)
    {
    }

    /// <summary>Answers the close button and the back key.</summary>
    protected virtual void Close() => HideWithAnimation();
}
