using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Render;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Screens;

/// <summary>Slides the panels around the board out of view and back in.</summary>
public sealed class LevelRevealer : QzvComponent, ILevelRevealer, IContextInitializable, IContextReleasable
{
    [Authored]
    internal UITargetRectTweener? _bottomPanelTweener;

    [Authored]
    internal UITargetRectTweener[] _tweeners = [];

    private readonly List<ILevelRevealObserver> _observers = [];

    public void InitializeByContext(IContext context) => _observers.Clear();

    public void ReleaseByContext(IContext context) => _observers.Clear();

    public void AddObserver(ILevelRevealObserver observer) => _observers.Add(observer);

    public void HideInstant()
    {
        foreach (UITargetRectTweener tweener in _tweeners)
            tweener.MoveBackInstant();
    }

    public void Hide(Action? onDone)
    {
        if (_tweeners.Length == 0)
        {
            onDone?.Invoke();
            return;
        }

        _tweeners[0].OnBackEnd(onDone);
        foreach (UITargetRectTweener tweener in _tweeners)
            tweener.MoveBack();
    }

    public void Reveal(Action? onDone)
    {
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
}
