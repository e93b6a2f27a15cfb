/*
 * Moves the cards with tweens that a coroutine starts a short delay apart, and reports through
 * callbacks. Starting either animation stops the routine that is running, whose onComplete then
 * does not run. The intro ends by giving the cards back to the scroll view and the page view; the
 * outro leaves both off, so it takes another intro to make them work again.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Rewards;

/// <summary>Slides the cards of a horizontal scroll view in and out one after another. Scrolling is off meanwhile.</summary>
public sealed class HorizontalScrollCardsAnimator : QzvComponent
{
    /// <summary>The distance between two cards, as a share of the scroll view's width.</summary>
    private const float CardSpacing = 0.65f;

    [Authored]
    internal IntroAnimParameters _introAnimParameters = new(0.2f, 0.1f, 1200, 0.4f, Curve.Smooth);

    /// <summary>
    /// The offset is negative, so by default the cards leave to the left.
    /// </summary>
    [Authored]
    internal OutroAnimParameters _outroAnimParameters = new(0.1f, -2400, 0.4f, Curve.Smooth);

    [Authored]
    internal Transform _itemsRoot = null!;

    [Authored]
    internal UiScrollView _itemScrollRect = null!;

    [Authored]
    internal UiPageView? _horizontalScrollSnap;

    [Authored]
    internal Transform _itemsScrollViewport = null!;

    /// <param name="onCardShown">Receives the index of each card that has arrived.</param>
    public void ShowIntroAnimation(Action? onComplete, Action<int>? onCardShown)
    {
        StopRoutines();
        StartRoutine(PlayIntro(onComplete, onCardShown));
    }

    public void ShowOutroAnimation(Action? onComplete)
    {
        StopRoutines();
        StartRoutine(PlayOutro(onComplete));
    }

    private IEnumerator PlayIntro(Action? onComplete, Action<int>? onCardShown)
    {
        IntroAnimParameters intro = _introAnimParameters;
        // Hidden while the cards are put at their starting places, so that the jump is not seen.
        _itemsRoot.SceneObject.SetActive(false);
        _itemScrollRect.Enabled = false;
        float width = ((UiRect)_itemScrollRect.Transform).Size.X;
        // The viewport's x in the cards' own coordinates, where the first card comes to rest. At a
        // width of 1000 the cards stop 0, 650 and 1300 to the right of it.
        float start = _itemsRoot.ToLocal(_itemsScrollViewport.Position).X;
        UiRect[] cards = [.. _itemsRoot.Children.OfType<UiRect>()];
        foreach ((int index, UiRect card) in cards.Index())
        {
            card.Pivot = new Vector2(0.5f, 1);
            // By default the cards wait 1200, 2400 and 3600 to the right of the start.
            card.LocalPosition = new Vector3(start + (intro.StartOffset * (index + 1)), 0, 0);
        }

        yield return Wait.Seconds(intro.DelayBeforeStart);
        _itemsRoot.SceneObject.SetActive(true);
        AudioProxy.PlaySound("Quests_Settle_In");
        Tween? last = null;
        foreach ((int index, UiRect card) in cards.Index())
        {
            last = card.LocalMoveTo(new Vector3(start + (width * index * CardSpacing), 0, 0), intro.Time)
                .WithEase(intro.Ease)
                .WhenDone(() => onCardShown?.Invoke(index));
            yield return Wait.Seconds(intro.DelayBetweenCards);
        }

        // The tweens last equally long, so the last one started is the last to end. Without cards
        // there is no tween to wait for, and onComplete still runs.
        yield return last?.WaitForEnd();
        _itemScrollRect.Enabled = true;
        _horizontalScrollSnap?.Enabled = true;
        _horizontalScrollSnap?.JumpTo(0);
        onComplete?.Invoke();
    }

    private IEnumerator PlayOutro(Action? onComplete)
    {
        OutroAnimParameters outro = _outroAnimParameters;
        _horizontalScrollSnap?.Enabled = false;
        _itemScrollRect.Enabled = false;
        AudioProxy.PlaySound("Quests_Settle_Out");
        Tween? last = null;
        foreach (Transform card in _itemsRoot.Children.ToArray())
        {
            last = card.LocalMoveBy(new Vector3(outro.EndOffset, 0, 0), outro.Time).WithEase(outro.Ease);
            yield return Wait.Seconds(outro.DelayBetweenCards);
        }

        yield return last?.WaitForEnd();
        onComplete?.Invoke();
    }
}
