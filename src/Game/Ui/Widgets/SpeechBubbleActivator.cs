using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets;

/// <summary>A bubble that shows a text at a point. A second request from the same source, or a tap, closes it.</summary>
/// <remarks>A show clip that closes the bubble by itself calls <see cref="HideAnimationStarted"/> when it does.</remarks>
public sealed class SpeechBubbleActivator : QzvComponent
{
    private const string DoNotAutoCloseSwitch = "DoNotAutoClose";
    private const float SamePlaceSquaredDistance = 1e-4f;

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal string _showAnimState = "Show";

    [Authored]
    internal string _hideAnimState = "Hide";

    /// <summary>Takes the key as a text id. Without it, <see cref="_rawText"/> shows the key as it is.</summary>
    [Authored]
    internal LocalizedTextPro? _locText;

    [Authored]
    internal UiText? _rawText;

    [Authored]
    internal bool _doNotAutoClose;

    public bool IsShown { get; private set; }

    public void ShowWithText(string textLocKey, Vector3 position)
    {
        Vector3 before = Transform.Position;
        Transform.Position = position;
        bool hasMoved = Vector3.DistanceSquared(before, Transform.Position) >= SamePlaceSquaredDistance;
        ShowWithText(textLocKey, forceDifferentSource: hasMoved);
    }

    public void ShowWithText(string textLocKey, bool forceDifferentSource)
    {
        SceneObject.SetActive(true);
        if (IsShown && !forceDifferentSource && (_locText?.TextId ?? _rawText?.Text ?? textLocKey) == textLocKey)
        {
            Hide();
            return;
        }

        if (_locText is not null)
            _locText.SetTextId(textLocKey);
        else
            _rawText?.Text = textLocKey;

        Show();
    }

    public void Show()
    {
        this.StopTweens();
        SceneObject.SetActive(true);
        _animator.Play(_showAnimState);
        _animator.SetSwitch(DoNotAutoCloseSwitch, _doNotAutoClose);
        IsShown = true;
    }

    public void Hide()
    {
        if (!IsShown)
            return;

        HideAnimationStarted();
        _animator.Play(_hideAnimState);
        Tweens.Delay(_animator.LengthOf(_hideAnimState), DisableObject, this);
    }

    public void HideAnimationStarted() => IsShown = false;

    public void DisableObject()
    {
        IsShown = false;
        SceneObject.SetActive(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Get<UiButton>()?.Clicked.Add(Hide);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsShown = false;
    }
}
