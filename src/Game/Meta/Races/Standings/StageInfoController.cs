using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Races.Standings;

/// <summary>Opens and closes an animated bubble that explains a reward. A button and the hide clip call it.</summary>
public sealed class StageInfoController : QzvComponent
{
    private const string ShowTrigger = "Show";
    private const string HideTrigger = "Hide";

    [Authored]
    internal Animator _rewardInfoAnimator = null!;

    [Authored]
    internal LocalizedTextPro _localizedTextPro = null!;

    private bool _speechBubbleShown;
    private Action? _onHiddenCallback;

    public void ShowHideRewardButtonPressed(string textId, params object[] args)
    {
        if (!_speechBubbleShown)
            _localizedTextPro.SetTextId(textId, args);

        SetShown(!_speechBubbleShown);
        AudioProxy.PlaySound("GenericButtonTap");
    }

    /// <param name="onHidden">Runs when the bubble has gone; never if it was not shown.</param>
    public void HideRewardInfo(Action? onHidden)
    {
        if (!_speechBubbleShown)
            return;

        _onHiddenCallback = onHidden;
        SetShown(false);
    }

    public void OnHidden() => _onHiddenCallback?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _onHiddenCallback = null;
    }

    private void SetShown(bool isShown)
    {
        _speechBubbleShown = isShown;
        _rewardInfoAnimator.SetTrigger(isShown ? ShowTrigger : HideTrigger);
    }
}
