/*
 * Gathers the board elements that can fade in and reveals them at the start of a level. Refresh
 * collects them from the perimeter renderer and the cell controller, and has to run before Reveal,
 * which works on the list as it stands. Reveal starts a coroutine on the game controller that
 * announces the start, locks input, begins the fades together, waits for them, unlocks input and
 * calls onDone.
 */
using System.Collections;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Levels;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Render.Board;

/// <summary>Fades in the floor and the frame when a level starts.</summary>
public sealed class BoardRevealer(IContext context)
{
    private const float BoardRevealTime = 0.5f;

    private static readonly Comparer<IRevealableBoardElement> s_sorting =
        Comparer<IRevealableBoardElement>.Create(static (a, b) => a.GetPosition().X.CompareTo(b.GetPosition().X));

    private readonly List<IRevealableBoardElement> _revealables = [];

    public void Refresh()
    {
        _revealables.Clear();
        Insert(context.Resolve<IPerimeterRenderer>());
        Insert(context.Resolve<ICellController>());
        _revealables.TimSort(s_sorting);
    }

    public void Reveal(Action? onDone)
    {
        // Without elements onDone runs at once, inside this call, with no sound, message or input
        // lock.
        if (_revealables.Count == 0)
            onDone?.Invoke();
        else
            context.Resolve<GameController>().StartCoroutine(RevealAll(onDone));
    }

    private void Insert(object service)
    {
        // The interfaces by which the services are resolved need not include the container one, so
        // it is checked here, at run time.
        if (service is not IRevealablesContainer container)
            throw new InvalidCastException($"{service.GetType().Name} is not implementing {nameof(IRevealablesContainer)}");

        container.InsertRevealablesInto(_revealables);
    }

    private IEnumerator RevealAll(Action? onDone)
    {
        IEventDispatcher dispatcher = context.Resolve<IEventDispatcher>();
        dispatcher.TriggerEventNextFrame(dispatcher.GetMessage<BoardRevealStarted>());
        AudioProxy.PlaySound("BoardRevealStart");
        IGameController gameController = context.Resolve<IGameController>();
        gameController.LockInput(true);
        foreach (IRevealableBoardElement element in _revealables)
        {
            // Hiding comes first, because an element that is already opaque would have nothing to
            // fade.
            element.Hide();
            element.Reveal(BoardRevealTime);
        }

        // The wait equals the fade time, so input returns when the board is fully visible.
        yield return Wait.Seconds(BoardRevealTime);
        gameController.LockInput(false);
        onDone?.Invoke();
    }
}
