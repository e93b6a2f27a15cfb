using Tilewind.Core.Containers;

namespace Tilewind.Core.Ticks;

/// <summary>Ticks everything registered once a frame, in the order of registration. It ends with the scene.</summary>
public sealed class UpdateTickSystem : ITickSystem
{
    private readonly LazyList<ITickable> _tickables = new();
    private bool _paused;

    public UpdateTickSystem() => new SceneObject("UpdateTickSystem").Add<FrameTicker>().Ticked = Tick;

    public void Pause() => _paused = true;

    public void Resume() => _paused = false;

    public void Add(ITickable tickable) => _tickables.Add(tickable);

    public void Remove(ITickable tickable) => _tickables.Remove(tickable);

    public void RemoveAll() => _tickables.Clear();

    private void Tick()
    {
        if (_paused)
            return;

        // Items added during this loop get their first tick in the next frame.
        List<ITickable> tickables = _tickables.Get();
        int count = tickables.Count;
        for (int i = 0; i < count; i++)
        {
            try
            {
                tickables[i].Tick();
            }
            catch (Exception failure)
            {
                // Continue with the others, because one broken screen must not block the messages of the whole game.
                EngineLog.Exception(failure, tickables[i]);
            }
        }
    }
}
