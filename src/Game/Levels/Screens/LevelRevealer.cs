/*
 * Moves the panels of the level screen with their tweeners and controls when the titles appear.
 * HideInstant puts everything out of view, Reveal tells the observers and slides the panels in,
 * and the titles fade in only when TileRevealJustFinishedEvent arrives. InitializeByContext
 * subscribes to that event and ReleaseByContext ends the subscription. The lower panel can also be
 * moved alone.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Screens;

/// <summary>Slides the panels around the board out of view and back in.</summary>
public sealed class LevelRevealer : QzvComponent, ILevelRevealer, IContextInitializable, IContextReleasable
{
    [Authored]
    internal UITargetRectTweener? _bottomPanelTweener;

    [Authored]
    internal UITargetRectTweener[] _tweeners = [];

    /// <summary>Holds the level's name, which stays hidden until the tiles that fall in front of it have landed.</summary>
    [Authored]
    internal UiGroup? _titles;

    [Authored]
    internal float _titleFadeSeconds = 0.25f;

    private readonly List<ILevelRevealObserver> _observers = [];
    private IEventDispatcher? _eventDispatcher;

    public void InitializeByContext(IContext context)
    {
        // Releasing first keeps a repeated initialization from leaving two listeners. It also
        // clears the observers, so they must be added after this call.
        ReleaseByContext(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.AddListener<TileRevealJustFinishedEvent>(OnTilesRevealed);
    }

    public void ReleaseByContext(IContext context)
    {
        _observers.Clear();
        _eventDispatcher?.RemoveListener<TileRevealJustFinishedEvent>(OnTilesRevealed);
    }

    public void AddObserver(ILevelRevealObserver observer) => _observers.Add(observer);

    public void HideInstant()
    {
        foreach (UITargetRectTweener tweener in _tweeners)
            tweener.MoveBackInstant();

        // A fade still running would raise the alpha again after it is set to 0, so it is stopped
        // first.
        _titles.OrNull()?.StopTweens();
        _titles.OrNull()?.Alpha = 0;
    }

    public void Hide(Action? onDone)
    {
        // With no panel to wait for, the callback runs at once, so the caller isn't left waiting.
        if (_tweeners.Length == 0)
        {
            onDone?.Invoke();
            return;
        }

        // Only the first tweener reports the end, so the callback isn't repeated for each panel.
        // It is attached before the movement starts.
        _tweeners[0].OnBackEnd(onDone);
        foreach (UITargetRectTweener tweener in _tweeners)
            tweener.MoveBack();
    }

    public void Reveal(Action? onDone)
    {
        // Without panels this returns before the observers are told, so OnLevelRevealStart isn't
        // called then.
        if (_tweeners.Length == 0)
        {
            onDone?.Invoke();
            return;
        }

        _tweeners[0].OnForthEnd(onDone);
        foreach (ILevelRevealObserver observer in _observers)
            observer.OnLevelRevealStart();

        foreach (UITargetRectTweener tweener in _tweeners)
            tweener.MoveForth();
    }

    public void HideBottomPanel() => _bottomPanelTweener.OrNull()?.MoveBack();

    public void RevealBottomPanel() => _bottomPanelTweener.OrNull()?.MoveForth();

    private void OnTilesRevealed(TileRevealJustFinishedEvent message)
    {
        // Starts from the present alpha, so titles that are partly visible don't jump. After
        // HideInstant it runs from 0 to 1, in 0.25 seconds by default.
        if (_titles.OrNull() is { } titles)
            Tweens.Value(titles.Alpha, 1, _titleFadeSeconds, alpha => titles.Alpha = alpha, titles);
    }
}
