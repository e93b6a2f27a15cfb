using System.Collections;
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Covers the screen while a reward flies, and reports taps on it.</summary>
public sealed class WalletScrim : QzvComponent
{
    internal const string HideTrigger = "Hide";
    internal const float HideSeconds = 0.5f;

    // On a map the scrim lies below the HUD, so that the counters stay bright and its buttons can be tapped.
    private const int OrderOnMaps = 0;
    private const int OrderElsewhere = 145;

    [Authored]
    internal SceneObject _scrim = null!;

    [Authored]
    internal Animator _scrimAnimator = null!;

    [Authored]
    internal UiButton _scrimButton = null!;

    [Authored]
    internal UiCanvas _scrimCanvas = null!;

    private Routine? _scrimHidingRoutine;

    public void Init(Action onClicked) => _scrimButton.ReplaceOnClick(onClicked);

    public void SortFor(ScreenType screen) =>
        _scrimCanvas.Order = screen is ScreenType.EpisodeScreen or ScreenType.SideMapScreen ? OrderOnMaps : OrderElsewhere;

    public void Show()
    {
        _scrimHidingRoutine?.Stop();
        _scrimHidingRoutine = null;

        // A map's canvas has the same order, so the later root object lies on top.
        Transform.Root.MoveToFront();
        _scrim.SetActive(true);
        _scrimAnimator.Rebind();
    }

    public void Hide(float delaySeconds)
    {
        if (_scrim.ActiveSelf)
            _scrimHidingRoutine ??= StartRoutine(FadeOut(delaySeconds));
    }

    private IEnumerator FadeOut(float delaySeconds)
    {
        if (delaySeconds > 0)
            yield return Wait.Seconds(delaySeconds);

        _scrimAnimator.SetTrigger(HideTrigger);
        yield return Wait.Seconds(HideSeconds);
        _scrim.SetActive(false);
        _scrimHidingRoutine = null;
    }
}
