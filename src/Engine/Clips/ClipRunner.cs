/*
 * Keeps one list of stepped objects per game loop and steps it from the loop's motion phase.
 * Remove only empties a slot, and Step drops the empty slots after its pass, so indexes stay valid
 * when a clip switches objects on or off.
 */
using Engine.Loop;
using Engine.Motion;

namespace Engine.Clips;

/// <summary>Steps all animators and skeletons once a frame, in the order in which they were switched on.</summary>
internal sealed class ClipRunner
{
    private static readonly ProcessValue<ClipRunner?> s_current = new(null);

    private readonly GameLoop _loop;
    private readonly List<IClipStepped?> _running = [];

    private ClipRunner(GameLoop loop)
    {
        _loop = loop;
        loop.Motion.Add(MotionOrder.Clips, (delta, _) => Step(delta));
    }

    public static ClipRunner Current
    {
        get
        {
            GameLoop loop = GameLoop.Current;
            // A new game loop gets a new runner with an empty list.
            if (s_current.Value is not { } runner || runner._loop != loop)
                s_current.Value = runner = new ClipRunner(loop);

            return runner;
        }
    }

    public void Add(IClipStepped stepped) => _running.Add(stepped);

    public void Remove(IClipStepped stepped)
    {
        int place = _running.LastIndexOf(stepped);
        if (place >= 0)
            _running[place] = null;
    }

    private void Step(float delta)
    {
        // The count is fixed first, so objects added during the pass wait for the next frame.
        int count = _running.Count;
        for (int i = 0; i < count; i++)
        {
            // Caught per object, so that one failure doesn't stop the others.
            try
            {
                _running[i]?.StepClips(delta);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, _running[i]);
            }
        }

        _running.RemoveAll(static stepped => stepped is null);
    }
}
