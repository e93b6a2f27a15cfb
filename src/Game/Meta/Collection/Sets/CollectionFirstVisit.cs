using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The overlay that points a first visitor to the info button and then to the first set. It takes all taps.</summary>
/// <remarks>It waits for the list to scroll, points, pauses while the info page is open, points again, and ends.</remarks>
public sealed class CollectionFirstVisit : QzvComponent
{
    private const float NudgeHeight = 28;
    private const double NudgeSeconds = 0.45;

    [Authored]
    internal UiButton _tapArea = null!;

    /// <summary>The holder of the hand and the text, placed on the control to tap.</summary>
    [Authored]
    internal Transform _pointerHolder = null!;

    [Authored]
    internal Transform _hand = null!;

    [Authored]
    internal LocalizedTextPro _text = null!;

    [Authored]
    internal SceneObject _textHolder = null!;

    private Action? _onInfoTapped;
    private Action? _onFirstSetTapped;
    private bool _isTapped;
    private bool _isTutorialPaused;

    public void Init(Action onInfoTapped, Action onFirstSetTapped)
    {
        (_onInfoTapped, _onFirstSetTapped) = (onInfoTapped, onFirstSetTapped);
        _tapArea.ReplaceOnClick(() => _isTapped = true);
    }

    /// <param name="scrollSeconds">How long the list scrolls before the first step.</param>
    /// <param name="infoButton">The target of the first step.</param>
    /// <param name="findFirstSet">Returns the target of the second step; null ends the tutorial.</param>
    public void Play(float scrollSeconds, Transform infoButton, Func<Transform?> findFirstSet)
    {
        Stop();
        SceneObject.SetActive(true);
        StartRoutine(Run(scrollSeconds, infoButton, findFirstSet));
    }

    public void Resume() => _isTutorialPaused = false;

    public void Stop() => SceneObject.SetActive(false);

    private IEnumerator Run(float scrollSeconds, Transform infoButton, Func<Transform?> findFirstSet)
    {
        ShowPointer(false);
        yield return Wait.Seconds(scrollSeconds);
        yield return PointAt(infoButton, "COLLECTION_TUTORIAL_INFO_STEP");
        _isTutorialPaused = true;
        _onInfoTapped?.Invoke();
        yield return Wait.Until(() => !_isTutorialPaused);
        if (findFirstSet() is { } firstSet)
        {
            yield return PointAt(firstSet, "COLLECTION_TUTORIAL_SET_STEP");
            _onFirstSetTapped?.Invoke();
        }

        Stop();
    }

    private IEnumerator PointAt(Transform target, string textId)
    {
        _pointerHolder.Position = target.Position;
        _text.SetTextId(textId);
        ShowPointer(true);
        _hand.StopTweens();
        _hand.LocalPosition = Vector3.Zero;
        _hand.LocalMoveBy(new Vector3(0, -NudgeHeight, 0), NudgeSeconds)
            .WithEase(Ease.InOutSine).Repeat(-1, LoopKind.BackAndForth);
        _isTapped = false;
        yield return Wait.Until(() => _isTapped);
        ShowPointer(false);
    }

    private void ShowPointer(bool isShown)
    {
        _pointerHolder.SceneObject.SetActive(isShown);
        _textHolder.SetActive(isShown);
    }
}
